/*
 * Offers three pickers for the address of a lead and hands what was picked to the form as a set of
 * changes. The chosen province decides which districts are asked for, and the chosen district
 * which wards. The component holds no choice of its own: it reads the form, calls onChoose, and
 * shows the result when the form comes back changed.
 */
import type { Id } from '@/api/client/engine';
import { getDistrictsByCRM, getProvincesByCRM, getWardsByCRM } from '@/api/common/places';
import { useOptions, type Options } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';
import { isSameId } from '@/utils/ids';
import type { LeadChanges, LeadForm } from './leadForm';

type Props = {
  form: LeadForm;
  /** Marks what is still missing. */
  isTried: boolean;
  /**
   * One search text for the three pickers; the owner has to clear it after a choice.
   */
  searchState: [string, (text: string) => void];
  onChoose: (changes: LeadChanges) => void;
};

/**
 * Called without arguments, ward and district give blank fields. That is how a level clears the
 * ones below: district(3, 'A') sets the district and blanks the ward, while province blanks both.
 */
const ward = (id: Id = '', name = '') => ({ primary_address_ward_id: id, primary_address_ward_name: name });
const district = (id: Id = '', name = '') => ({
  primary_address_district_id: id,
  primary_address_district_name: name,
  ...ward(),
});
const province = (id: Id, name: string, value: Id) => ({
  primary_address_city: id,
  primary_address_city_name: name,
  primary_address_city_value: value,
  ...district(),
});

/** All that is shown of the area: a ward goes out with the district and the province that it was chosen in. */
const areaOf = (form: LeadForm): LeadChanges =>
  Object.fromEntries(Object.keys(province('', '', '')).map((name) => [name, form[name as keyof LeadForm]]));

/** Province, district and ward as the CRM knows them. Each falls with the one above it. */
export function AddressFields({ form, isTried, searchState, onChoose }: Props) {
  const provinces = useOptions(getProvincesByCRM, [], ({ data }) => data?.cities);
  // Districts are asked for by the value of a province, not by its id. A lead may hold just the
  // id, so the value is then looked up in the loaded provinces. Until they are there it is
  // undefined, and so are the arguments for the districts.
  const province_id =
    form.primary_address_city_value || provinces.items.find(({ id }) => isSameId(id, form.primary_address_city))?.value;
  const district_id = form.primary_address_district_id;
  const districts = useOptions(getDistrictsByCRM, province_id ? [{ province_id }] : undefined, ({ data }) => data);
  const wards = useOptions(getWardsByCRM, district_id ? [{ district_id }] : undefined, ({ data }) => data);

  const field = <Place extends { id: Id }>(
    options: Options<Place>,
    chosen: Id | undefined,
    changesOf: (place: Place) => LeadChanges,
  ) => ({
    search: 'Nhập để tìm kiếm',
    searchState,
    options,
    isError: isTried && !chosen,
    isChosen: (place: Place) => isSameId(place.id, chosen),
    // Picking the same place again changes nothing, or it would blank the levels below. Otherwise
    // the new fields must be spread last: for another ward, areaOf supplies the current province
    // and district, and ward() then overwrites the two ward fields.
    onPick: (place: Place) => onChoose(isSameId(place.id, chosen) ? {} : { ...areaOf(form), ...changesOf(place) }),
  });

  return (
    <>
      <PickField
        label="Tỉnh thành"
        title="Chọn tỉnh thành"
        value={form.primary_address_city_name}
        textOf={({ name }) => name}
        {...field(provinces, form.primary_address_city, ({ id, name, value }) => province(id, name, value))}
      />
      <PickField
        label="Quận huyện"
        title="Chọn quận huyện"
        value={form.primary_address_district_name}
        textOf={({ district_name }) => district_name}
        {...field(districts, district_id, ({ id, district_name }) => district(id, district_name))}
      />
      <PickField
        label="Phường xã"
        title="Chọn phường xã"
        value={form.primary_address_ward_name}
        textOf={({ ward_name }) => ward_name}
        {...field(wards, form.primary_address_ward_id, ({ id, ward_name }) => ward(id, ward_name))}
      />
    </>
  );
}
