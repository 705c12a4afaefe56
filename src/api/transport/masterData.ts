import { transport } from '../client/services';
import type { Rows } from './lists';

/** A branch of the company. Its `value` is its code. */
export type Org = { value: string; name: string };
export type EnumItem = { id: string | number; name: string; color?: string };
/** One of the lists of values that the service sends together. */
export type EnumList = { key: string; data: EnumItem[] };
export type RepairPartner = { id: number; repair_partner_code: string; repair_partner_name: string };

export const getOrgs = transport<[query: { isAll?: true }], { data?: Org[] }>('GET v1/erp/orgs');
export const getConstants = transport<[query: object], { data?: EnumList[] }>('GET v1/enum');
export const getRepairPartnerAPI = transport<[query: object], Rows<RepairPartner>>('GET v1/repair-partners');
