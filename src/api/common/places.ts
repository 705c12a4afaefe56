import type { Id } from '../client/engine';
import { success } from '../client/rules';
import { bareCourier, crm } from '../client/services';

export type District = { id: Id; district_name: string };
export type Ward = { id: Id; ward_name: string };

/** A province as the CRM knows it. Its districts are asked for by its `value`. */
export type CrmProvince = { id: Id; name: string; value: Id };

export const getProvincesByCRM = crm<[], { data?: { cities?: CrmProvince[] } }>('GET v1/provinces');
export const getDistrictsByCRM = crm<[query: { province_id: Id }], { data?: District[] }>('GET v1/districts');
export const getWardsByCRM = crm<[query: { district_id: Id }], { data?: Ward[] }>('GET v1/wards');

/** A province for the staff shop and for customers whom couriers refer. */
export type Province = { id: Id; province_name: string };

export const fetchProvince = bareCourier<[], { data?: Province[] }>('fetchProvince', success);
export const fetchDistrict = bareCourier<[{ province_id: Id }], { data?: District[] }>('fetchDistrict', success);
export const fetchWards = bareCourier<[{ district_id: Id }], { data?: Ward[] }>('fetchWards', success);
