import type { TicketLogin } from '@/api/common/logins';
import { subApps } from '@/constants/subApps';
import { useStoredObject } from '@/platform/keyValue';

type Id = number | string;

export type DriverUserRecord = {
  email?: string;
  phone?: string;
  /** In transport the phone number again, not a picture. */
  avatar?: string;
  roleId?: Id;
  roleName?: string;
  /** In transport "A", "R001" to "R005" or "R008". */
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
  Driver: DriverUserRecord;
  HRM: HrmUserRecord;
  CRM: CrmUserRecord;
  Ticket: TicketUserRecord;
  Scan: ScanUserRecord;
};

/** Who is logged in to a sub-app, as its login has stored them. For couriers see useCourier. */
export function useUser<SubApp extends keyof Users>(subApp: SubApp) {
  const [user] = useStoredObject<Users[SubApp]>(subApps[subApp].record);
  return user;
}
