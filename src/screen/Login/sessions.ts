import { unmended } from '@/api/client/mend';
import type { CrmLogin, DriverLogin, HrmLogin, KeyLoginReply, TicketLogin } from '@/api/common/logins';
import { dataActiveQLTS, dataGN } from '@/constants/menus';
import {
  APPSCAN_USER_DATA_KEY,
  CRM_AUTH,
  CRM_MENU,
  CRM_USER_DATA_KEY,
  DRIVER_AUTH,
  DRIVER_FEATURES,
  DRIVER_MENU,
  DRIVER_USER_DATA_KEY,
  HRM_AUTH,
  HRM_PERMISSION,
  HRM_USER_DATA_KEY,
  HRM_UUID,
  ROZER_MENU,
  ROZER_USER_DATA_KEY,
  TICKET_TOKEN_KEY,
  TICKET_USER_DATA_KEY,
} from '@/constants/storageKeys';
import type { CourierUserRecord } from '@/store/useCourier';
import type { CrmUserRecord, DriverUserRecord, HrmUserRecord, ScanUserRecord } from '@/store/users';

// What each login leaves on the phone, by the key under which it stands. What a reply lacks is missing there too.

const rolesText = ({ datarole }: KeyLoginReply) => (datarole?.length ? JSON.stringify(unmended(datarole)) : '');

const assetManager = 1000055;

export function courierSession(androidKey: string, reply: KeyLoginReply) {
  const { data = {}, datarole } = reply;
  const managesAssets = datarole?.some(({ roleID }) => roleID === assetManager);

  return {
    [ROZER_USER_DATA_KEY]: {
      androidKey,
      ErpUserID: data.ErpUserID,
      partnerId: data.partnerID ?? '',
      cbPartnerID: data.partnerValue,
      PartnerName: data.PartnerName || data.partnerName,
      PostCode: data.PostCode,
      OrgCode: data.OrgCode,
      datarole: rolesText(reply),
      type: 'QOV',
    } satisfies CourierUserRecord,
    [ROZER_MENU]: {
      androidKey,
      dataActive: JSON.stringify(managesAssets ? dataActiveQLTS : dataGN),
      dataDeActive: '[]',
    },
  };
}

export function scanSession(AndroidKey: string, reply: KeyLoginReply) {
  const { data = {} } = reply;
  return {
    [APPSCAN_USER_DATA_KEY]: {
      AndroidKey,
      partner_id: data.partnerID,
      partnerValue: data.partnerValue,
      partner_name: data.PartnerName || data.partnerName,
      PostCode: data.PostCode,
      OrgCode: data.OrgCode,
      data: JSON.stringify(unmended(data)),
      datarole: rolesText(reply),
      type: 'QOV',
    } satisfies ScanUserRecord,
  };
}

export const driverSession = ({ token, uuid, features, menu, ...user }: DriverLogin) => ({
  [DRIVER_USER_DATA_KEY]: {
    email: user.email,
    phone: user.phone,
    avatar: user.phone,
    roleId: user.roleId,
    roleName: user.roleName,
    roleCode: user.roleCode,
    userCode: user.userCode,
    full_name: user.fullName,
    org_code: user.orgCode,
    org_name: user.orgName,
    user_id: user.userId,
    user_type_id: user.userTypeId,
  } satisfies DriverUserRecord,
  [DRIVER_FEATURES]: features ?? [],
  [DRIVER_MENU]: menu ?? [],
  [DRIVER_AUTH]: { authorization: token, uuid },
});

export const hrmSession = ({ token, permission, approve_info, emp_info }: HrmLogin) => ({
  [HRM_USER_DATA_KEY]: {
    email: emp_info.email,
    phone: emp_info.phone,
    partner_id: emp_info.id,
    department_id: emp_info.department_id,
    leader_of_direct_01: emp_info.leader_of_direct_01,
    leader_of_direct_id_01: emp_info.leader_of_direct_id_01,
    leader_of_direct_code_01: emp_info.leader_of_direct_code_01,
    leader_of_direct: emp_info.leader_of_direct,
    leader_of_direct_id: emp_info.leader_of_direct_id,
    leader_of_direct_code: emp_info.leader_of_direct_code,
    emp_code: emp_info.emp_code,
    full_name: emp_info.full_name,
    sub_department_id: emp_info.sub_department_id,
    permission: permission.join(','),
    date_of_entry: emp_info.date_of_entry,
    approve_info,
    uuid: emp_info.uuid,
  } satisfies HrmUserRecord,
  [HRM_PERMISSION]: permission,
  [HRM_UUID]: { uuid: emp_info.uuid },
  [HRM_AUTH]: { authorization: token },
});

export const crmSession = ({ token, uuid, menu, userData }: CrmLogin) => ({
  [CRM_USER_DATA_KEY]: {
    email: userData.email,
    phone: userData.phone,
    avatar: userData.avatar,
    roleId: userData.role,
    roleName: userData.role_name,
    roleCode: userData.role_code,
    userCode: userData.user_erp_code,
    full_name: userData.full_name,
    org_code: userData.org_id,
    org_name: userData.org_name,
    user_id: userData.user_id,
    user_type_id: userData.user_type,
  } satisfies CrmUserRecord,
  [CRM_MENU]: menu ?? [],
  [CRM_AUTH]: { authorization: token, uuid },
});

export const ticketSession = ({ token, user }: TicketLogin) => ({
  [TICKET_USER_DATA_KEY]: user,
  [TICKET_TOKEN_KEY]: token,
});
