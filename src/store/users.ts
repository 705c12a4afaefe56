import { useMemo } from 'react';

import type { TicketLogin } from '@/api/common/logins';
import { subApps } from '@/constants/subApps';
import { storage, useStoredObject } from '@/platform/keyValue';
import { textOf } from '@/utils/texts';
import type { CourierUserRecord } from './useCourier';

type Id = number | string;

export type DriverUserRecord = {
  email?: string;
  phone?: string;
  /** In transport this holds the phone number, not a picture. */
  avatar?: string;
  roleId?: Id;
  roleName?: string;
  /** Set in transport: "A", "R001" to "R005" or "R008". */
  roleCode?: string;
  /** The employee code. */
  userCode?: string;
  full_name?: string;
  org_code?: string;
  org_name?: string;
  user_id?: Id;
  user_type_id?: Id;
};

export type HrmUserRecord = {
  email?: string;
  phone?: string;
  /** The employee in the HR service. */
  partner_id?: Id;
  department_id?: Id;
  leader_of_direct_01?: string;
  leader_of_direct_id_01?: Id;
  leader_of_direct_code_01?: string;
  leader_of_direct?: string;
  leader_of_direct_id?: Id;
  leader_of_direct_code?: string;
  emp_code?: string;
  full_name?: string;
  sub_department_id?: Id;
  /** Codes, with a comma between them. */
  permission: string;
  date_of_entry?: string;
  approve_info?: { code_level_01?: string; name_level_01?: string };
  uuid?: string;
};

export type CrmUserRecord = Omit<DriverUserRecord, 'org_code'> & { org_code?: Id };

/** As the ticket service sends it. */
export type TicketUserRecord = TicketLogin['user'];

export type ScanUserRecord = {
  /** The login key, which the warehouse requests carry. */
  AndroidKey: string;
  partner_id?: string;
  partnerValue?: Id;
  partner_name?: string;
  PostCode?: string;
  OrgCode?: string;
  /** All that the service says about the employee, as JSON text. */
  data: string;
  /** The list of roles, as JSON text. */
  datarole: string;
  type: 'QOV';
};

type Users = {
  QOV: CourierUserRecord;
  QOX: CourierUserRecord;
  /** The copy of the courier's record that outlasts an express courier's logout. */
  Ecom: CourierUserRecord;
  Driver: DriverUserRecord;
  HRM: HrmUserRecord;
  CRM: CrmUserRecord;
  Ticket: TicketUserRecord;
  Scan: ScanUserRecord;
};

type TextField<User> = {
  [Field in keyof User]-?: [NonNullable<User[Field]>, string] extends [string, NonNullable<User[Field]>]
    ? Field
    : never;
}[keyof User];

/** The fields that hold a text, and what stands there when they hold none. */
type Texts<User> = Record<TextField<User>, '' | null>;

const courier: Texts<CourierUserRecord> = {
  androidKey: '',
  partnerId: '',
  PartnerName: null,
  partner_name: null,
  PostCode: null,
  OrgCode: null,
  datarole: '',
};

const office = {
  email: null,
  phone: null,
  avatar: null,
  roleName: null,
  roleCode: null,
  userCode: null,
  full_name: null,
  org_name: null,
};

const texts: { [SubApp in keyof Users]: Texts<Users[SubApp]> } = {
  QOV: courier,
  QOX: courier,
  Ecom: courier,
  Driver: { ...office, org_code: null },
  HRM: {
    email: null,
    phone: null,
    leader_of_direct_01: null,
    leader_of_direct_code_01: null,
    leader_of_direct: null,
    leader_of_direct_code: null,
    emp_code: null,
    full_name: null,
    permission: '',
    date_of_entry: null,
    uuid: null,
  },
  CRM: office,
  Ticket: { user_erp_code: null, full_name: null, email: null },
  Scan: {
    AndroidKey: '',
    partner_id: null,
    partner_name: null,
    PostCode: null,
    OrgCode: null,
    data: '',
    datarole: '',
  },
};

/** Earlier versions have stored what the service had sent, such as a number for an employee's code. */
function mended<SubApp extends keyof Users>(subApp: SubApp, user: Users[SubApp] | undefined) {
  if (!user) return undefined;
  const own = Object.entries(texts[subApp]).map(([field, missing]) => {
    const value = user[field as keyof typeof user] as unknown;
    return [field, typeof value === 'string' ? value : textOf(value) || (missing ?? undefined)];
  });
  return { ...user, ...Object.fromEntries(own) } as Users[SubApp];
}

/** Who is logged in to a sub-app, as its login has stored them. */
export const storedUser = <SubApp extends keyof Users>(subApp: SubApp) =>
  mended(subApp, storage.getObject<Users[SubApp]>(subApps[subApp].record));

/** `storedUser` for a component, which follows every change. For couriers see useCourier. */
export function useUser<SubApp extends keyof Users>(subApp: SubApp) {
  const [user] = useStoredObject<Users[SubApp]>(subApps[subApp].record);
  return useMemo(() => mended(subApp, user), [subApp, user]);
}
