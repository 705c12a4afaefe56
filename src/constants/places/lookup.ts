import { DistrictCodes } from './DistrictCodes';
import { ProvinceAreaCodes } from './ProvinceAreaCodes';
import { WardCodes } from './WardCodes';

// Districts and wards are read when they are first asked for (see inlineRequires in metro.config.js).

export const districtsOf = (areacode: string) => DistrictCodes.filter((district) => district.province_id === areacode);

/** Some districts, mostly islands, have none. */
export const wardsOf = (districtId: string) => WardCodes.filter((ward) => ward.district_id === districtId);

export const isAreaCode = (code: string) => ProvinceAreaCodes.some((province) => province.areacode === code);

export const provinceName = (areacode: string) =>
  ProvinceAreaCodes.find((province) => province.areacode === areacode)?.name;

export const districtName = (id: string) => DistrictCodes.find((district) => district.id === id)?.name;

export const provinceOf = (districtId: string) => DistrictCodes.find(({ id }) => id === districtId)?.province_id;

export const wardName = (postCode: string) => WardCodes.find((ward) => ward.post_code === postCode)?.name;
