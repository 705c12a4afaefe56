import type { Id } from '../client/engine';
import { errorCode, quoted, returnCode, showing, success, when } from '../client/rules';
import { bareCourier, courier, hr, openCrm, openHr, openTickets, openTransport } from '../client/services';

export type KeyLogin = {
  AndroidKey: string;
  AppName: string;
  BuildNumber: string;
  DeviceName: string;
  Imei: string;
};

export type KeyLoginReply = {
  data?: {
    /** "-1", "-2" and "-3" stand for a key that is missing, in use already, or could not be stored. */
    partnerID?: string;
    partnerValue?: Id;
    PartnerName?: string;
    partnerName?: string;
    PostCode?: string;
    OrgCode?: string;
    ErpUserID?: Id;
  };
  datarole?: { roleID: number; roleName: string; partnerName?: string }[];
};

const keyLogin = showing(errorCode, 'errorMessage', 'ReturnMessage');

/** The login of couriers and warehouse staff. It also enters the phone for approval. */
export const LoginApi = courier<[KeyLogin], KeyLoginReply>('LoginApi', {
  ...keyLogin,
  refusal: (reply) =>
    reply.errorMessage === 'Invalid AndroidKey' ? 'Thông tin đăng nhập không chính xác' : keyLogin.refusal(reply),
});

/** Whether this phone is approved for the key: "Y". An empty list leaves it open. */
export const ImeiAppORVICheck = courier<[{ AndroidKey: string; Imei: string }], { Data?: { Imei: string }[] }>(
  'ImeiAppORVICheck',
  when({ ReturnCode: '200', Data: [{ Imei: 'Y' }] }, returnCode().accepts, 'ReturnMessage', 'ErrorMessage'),
);

/** What opens voice and video calls for the courier. */
export const createTokenStringee = bareCourier<[{ userId: string }], { data?: { token?: string } }>(
  'createTokenStringee',
  success,
);

export type CrmLogin = {
  token: string;
  uuid: string;
  menu: { funct_name: string; children: { funct_name: string; mobile_path: string; route: string }[] }[];
  userData: {
    email?: string;
    phone?: string;
    avatar?: string;
    role?: Id;
    role_name?: string;
    role_code?: string;
    user_erp_code?: string;
    full_name?: string;
    org_id?: Id;
    org_name?: string;
    user_id?: Id;
    user_type?: Id;
  };
};

export const LoginApiCRM = openCrm<[{ account: string; password: string }], { data?: CrmLogin }>(
  'LoginApiCRM',
  quoted(when({ statusCode: 200 }, ({ statusCode }) => statusCode === 200)),
);

export type DriverLogin = {
  token: string;
  uuid: string;
  /** Codes of what the user may do. */
  features?: string[];
  menu?: unknown;
  email?: string;
  phone?: string;
  fullName?: string;
  userCode?: string;
  userId: Id;
  userTypeId?: Id;
  roleId?: Id;
  roleName?: string;
  roleCode?: string;
  orgCode?: string;
  orgName?: string;
};

export const LoginApiDriverV2QOV = openTransport<
  [{ email: string; username: string; password: string; appId: string }],
  { data?: DriverLogin }
>('LoginApiDriverV2QOV', quoted(success));

export type HrmLogin = {
  token: string;
  /** Codes of what the user may do. */
  permission: string[];
  approve_info?: { code_level_01?: string; name_level_01?: string };
  emp_info: {
    id: Id;
    uuid?: string;
    emp_code?: string;
    full_name?: string;
    email?: string;
    phone?: string;
    department_id?: Id;
    sub_department_id?: Id;
    date_of_entry?: string;
    leader_of_direct?: string;
    leader_of_direct_id?: Id;
    leader_of_direct_code?: string;
    leader_of_direct_01?: string;
    leader_of_direct_id_01?: Id;
    leader_of_direct_code_01?: string;
  };
};

export const loginHRM = openHr<[{ username: string; password: string }], { data?: HrmLogin }>(
  'loginHRM',
  quoted(success),
);

export const changePassHRM =
  hr<[{ empCode?: string; oldPass: string; newPass: string; rePass: string }]>('POST v1/auth/change-pass');

export type TicketLogin = {
  token: string;
  user: {
    id: number;
    /** Its place among those who approve. */
    position_id?: number;
    user_erp_code?: string;
    full_name?: string;
    company_id?: number;
    email?: string;
  };
};

export const LoginApiTicketQOV = openTickets<
  [{ username: string; password: string; appId: string }],
  { data?: TicketLogin }
>('LoginApiTicketQOV');

export const changePassword = openTickets<[{ email: string; password: string; newPassword: string }]>('changePassword');

/** Sends a new password to the address. */
export const forgotPassword = openTickets<[{ email: string }]>('forgotPassword');
