import type { EnteredPlace } from '@/api/transport/bookingDrafts';

/** A stop while it is entered. */
export type PlaceForm = Omit<EnteredPlace, 'sequen_no'>;

export type PlaceKind = 'warehouse' | 'address';

export const noWarehouse = { to_wh_id: undefined, to_wh_name: '', wh_to_name: '' };
export const noWard = { ward_id: undefined, ward_name: '' };
export const noDistrict = { district_id: undefined, district_name: '' };
export const noProvince = { province_id: undefined, province_name: '' };
export const noAddress = { ...noProvince, ...noDistrict, ...noWard, address: undefined };

export const areaText = ({ ward_name, district_name, province_name }: PlaceForm) =>
  [ward_name, district_name, province_name].join(', ');

/** The stop, or nothing while its place is not known. An address is named by all its parts. */
export function placeOf(form: PlaceForm, kind: PlaceKind): PlaceForm | undefined {
  if (kind === 'warehouse') return form.to_wh_id ? { ...form, ...noAddress } : undefined;
  if (!form.province_id || !form.district_id || !form.ward_id) return;
  return { ...form, ...noWarehouse, to_wh_name: `${form.address ?? ''}, ${areaText(form)}` };
}

/** A stop takes goods on or puts them down. Only at the warehouse that reports them it may do both. */
export const withOneWeight = (form: PlaceForm, weight: 'weight_pickup' | 'weight_ship'): PlaceForm => ({
  ...form,
  weight_pickup: 0,
  weight_ship: 0,
  [weight]: form[weight],
});
