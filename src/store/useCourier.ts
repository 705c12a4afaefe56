import { md5 } from 'js-md5';

import { EXEMPT_ANDROID_KEY } from '@/constants/settings';
import { parseList } from '@/utils/json';
import { useUser } from './users';

/** The courier who is logged in, as the login has stored them. */
export type CourierUserRecord = {
  /** The courier's own login key, which most courier requests carry. */
  androidKey: string;
  /** The user in the ERP. */
  ErpUserID?: number | string;
  /** The employee code. */
  partnerId: string;
  /** The business partner in the ERP. */
  cbPartnerID?: number | string;
  PartnerName?: string;
  /** Older logins have stored the name here. */
  partner_name?: string;
  PostCode?: string;
  OrgCode?: string;
  /** The list of roles, as JSON text. */
  datarole: string;
  type: 'QOV' | 'QOX';
};

export type CourierRole = { roleID: number; roleName: string; partnerName?: string };

export const useCourier = () => useUser('QOV');

/** One key may be used on any phone and with any version. A build, which anybody can read, holds its digest alone. */
export const isExempt = (androidKey: string) => !!EXEMPT_ANDROID_KEY && md5(androidKey) === EXEMPT_ANDROID_KEY;

export const rolesOf = (courier?: CourierUserRecord) =>
  parseList<CourierRole | null>(courier?.datarole).filter((role) => role !== null);

/** Whether the courier holds one of the roles of a table in constants/roles.ts. */
export const holdsRole = (courier: CourierUserRecord | undefined, roles: { id: number }[]) =>
  rolesOf(courier).some(({ roleID }) => roles.some(({ id }) => id === roleID));
