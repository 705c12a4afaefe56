import type { Id } from '@/api/client/engine';
import {
  getDistrictsByCRM,
  getProvincesByCRM,
  getWardsByCRM,
  type CrmProvince,
  type District,
  type Ward,
} from '@/api/common/places';
import { RetryButton } from '@/components/buttons/RetryButton';
import { quietlyOnce, useLoad } from '@/components/data/useLoad';
import { PickField } from '@/components/sheets/PickField';
import { isSameId } from '@/utils/ids';
import type { LeadChanges, LeadForm } from './leadForm';

type Props = {
  form: LeadForm;
  /** Marks what is still missing. */
  isTried: boolean;
  searchState: [string, (text: string) => void];
  onChoose: (changes: LeadChanges) => void;
};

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

/** Province, district and ward as the CRM knows them. Each falls with the one above it. */
export function AddressFields({ form, isTried, searchState, onChoose }: Props) {
  const provinces = useLoad(getProvincesByCRM, [], quietlyOnce);
  const cities = provinces.data?.data?.cities ?? [];
  const province_id =
    form.primary_address_city_value || cities.find(({ id }) => isSameId(id, form.primary_address_city))?.value;
  const district_id = form.primary_address_district_id;
  const districts = useLoad(getDistrictsByCRM, province_id ? [{ province_id }] : undefined, quietlyOnce);
  const wards = useLoad(getWardsByCRM, district_id ? [{ district_id }] : undefined, quietlyOnce);

  const field = <Place extends { id: Id }>(
    list: { isLoading: boolean; error: Error | null; reload: () => void },
    chosen: Id | undefined,
    changesOf: (place: Place) => LeadChanges,
  ) => ({
    search: 'Nhập để tìm kiếm',
    searchState,
    isLoading: list.isLoading,
    footer: list.error && <RetryButton onPress={list.reload} />,
    isError: isTried && !chosen,
    isChosen: (place: Place) => isSameId(place.id, chosen),
    onPick: (place: Place) => onChoose(isSameId(place.id, chosen) ? {} : changesOf(place)),
  });

  return (
    <>
      <PickField
        label="Tỉnh thành"
        title="Chọn tỉnh thành"
        value={form.primary_address_city_name}
        options={cities}
        textOf={({ name }) => name}
        {...field<CrmProvince>(provinces, form.primary_address_city, ({ id, name, value }) =>
          province(id, name, value),
        )}
      />
      <PickField
        label="Quận huyện"
        title="Chọn quận huyện"
        value={form.primary_address_district_name}
        options={districts.data?.data ?? []}
        textOf={({ district_name }) => district_name}
        {...field<District>(districts, district_id, ({ id, district_name }) => district(id, district_name))}
      />
      <PickField
        label="Phường xã"
        title="Chọn phường xã"
        value={form.primary_address_ward_name}
        options={wards.data?.data ?? []}
        textOf={({ ward_name }) => ward_name}
        {...field<Ward>(wards, form.primary_address_ward_id, ({ id, ward_name }) => ward(id, ward_name))}
      />
    </>
  );
}
