import { fetchDistrict, fetchProvince, fetchWards } from '@/api/common/places';
import { useOptions } from '@/components/data/useOptions';
import type { PlaceLists, Places } from '@/components/fields/PlaceFields';

/** The `lists` of `PlaceFields` as the couriers' service knows them. */
export const usePlaceLists = ({ province, district }: Places): PlaceLists => ({
  province: useOptions(fetchProvince, [], ({ data }) =>
    data?.map(({ id, province_name }) => ({ id, name: province_name })),
  ),
  district: useOptions(fetchDistrict, province && [{ province_id: province.id }], ({ data }) =>
    data?.map(({ id, district_name }) => ({ id, name: district_name })),
  ),
  ward: useOptions(fetchWards, district && [{ district_id: district.id }], ({ data }) =>
    data?.map(({ id, ward_name }) => ({ id, name: ward_name })),
  ),
});
