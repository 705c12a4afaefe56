import { fetchDistrict, fetchProvince, fetchWards } from '@/api/common/places';
import { quietlyOnce, useLoad } from '@/components/data/useLoad';
import type { Places } from '@/components/fields/PlaceFields';

/** The `lists` of `PlaceFields` as the couriers' service knows them, and the loads that bring them. */
export function usePlaceLists({ province, district }: Places) {
  const provinces = useLoad(fetchProvince, [], quietlyOnce);
  const districts = useLoad(fetchDistrict, province && [{ province_id: province.id }], quietlyOnce);
  const wards = useLoad(fetchWards, district && [{ district_id: district.id }], quietlyOnce);

  return {
    loads: [provinces, districts, wards],
    lists: {
      province: provinces.data?.data?.map(({ id, province_name }) => ({ id, name: province_name })) ?? [],
      district: districts.data?.data?.map(({ id, district_name }) => ({ id, name: district_name })) ?? [],
      ward: wards.data?.data?.map(({ id, ward_name }) => ({ id, name: ward_name })) ?? [],
    },
  };
}
