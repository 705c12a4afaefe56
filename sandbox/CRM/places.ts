/*
 * Supplies provinces, districts and wards, both as answers to requests and as ready-made address
 * fields for the sample leads. The lists are computed when the module loads, from the app's own
 * place constants. Two families of requests get the same places in different shapes, one with a
 * statusCode and one with a success flag.
 */
import {
  fetchDistrict,
  fetchProvince,
  fetchWards,
  getDistrictsByCRM,
  getProvincesByCRM,
  getWardsByCRM,
} from '../../src/api/common/places';
import { districtsOf, wardsOf } from '../../src/constants/places/lookup';
import { ProvinceAreaCodes } from '../../src/constants/places/ProvinceAreaCodes';
import type { Answers } from '../frame';

/**
 * A province has two keys: a numeric id, stored in a lead's city field, and the area code as
 * value, by which districts are looked up. Leading digits and a dash are cut from the name.
 */
export const provinces = ProvinceAreaCodes.map(({ shiperprovince_id, areacode, name }) => ({
  id: Number(shiperprovince_id),
  name: name.replace(/^\d+ - /, ''),
  value: areacode,
}));

/** Places where customers are, in the fields of a lead. */
export const addresses = ['50', '29', '50', '43', '50', '61', '50'].map((areacode, index) => {
  const province = provinces.find(({ value }) => value === areacode)!;
  // The index also chooses the district, so the repeated code "50" yields districts 0, 2, 4 and 6
  // of one province. A province with too few districts would make district.id throw on loading.
  const district = districtsOf(areacode)[index]!;
  // A district without wards is allowed for; the ward fields are then undefined.
  const ward = wardsOf(district.id)[0];
  return {
    primary_address_city: province.id,
    primary_address_city_name: province.name,
    primary_address_city_value: province.value,
    primary_address_district_id: district.id,
    primary_address_district_name: district.name,
    primary_address_ward_id: ward?.ward_id,
    primary_address_ward_name: ward?.name,
  };
});

export const districts = (province: unknown) =>
  districtsOf(String(province)).map(({ id, name }) => ({ id, district_name: name }));
export const wards = (district: unknown) =>
  wardsOf(String(district)).map(({ ward_id, name }) => ({ id: ward_id, ward_name: name }));

export function answerPlaces({ answer }: Answers) {
  answer(getProvincesByCRM, () => ({ statusCode: 200, data: { cities: provinces } }));
  answer(getDistrictsByCRM, ({ province_id }) => ({ statusCode: 200, data: districts(province_id) }));
  answer(getWardsByCRM, ({ district_id }) => ({ statusCode: 200, data: wards(district_id) }));

  // Here the area code itself is sent as the id, which makes it the key that fetchDistrict can
  // look up.
  answer(fetchProvince, () => ({
    success: true,
    data: provinces.map(({ value, name }) => ({ id: value, province_name: name })),
  }));
  answer(fetchDistrict, ({ province_id }) => ({ success: true, data: districts(province_id) }));
  answer(fetchWards, ({ district_id }) => ({ success: true, data: wards(district_id) }));
}
