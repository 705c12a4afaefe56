import { errorCode, having, returnCode, showing, success, when, type Rule } from './client/rules';
import { courier, openCrm, openTickets, openTransport } from './client/services';

type KeyLogin = {
  ClientKey: 'mobileapp';
  AndroidKey: string;
  AppName: string;
  BuildNumber: string;
  DeviceName: string;
  Imei: string;
};

/** `partnerID` may hold "-1", "-2" or "-3": the key is missing, in use already, or could not be stored. */
export type KeyOwner = {
  partnerID: string;
  partnerValue?: string | number;
  PartnerName?: string;
  partnerName?: string;
  PostCode?: string;
  OrgCode?: string;
  ErpUserID?: string | number;
};

const keyLogin = showing(errorCode, 'errorMessage', 'ReturnMessage');
const knownKey: Rule = {
  ...having(keyLogin, 'data', { partnerID: '1000123', PartnerName: 'Nguyễn Văn An', PostCode: 'HCM01' }),
  refusal: (reply) =>
    reply.errorMessage === 'Invalid AndroidKey' ? 'Thông tin đăng nhập không chính xác' : keyLogin.refusal(reply),
};

/** The login of couriers and warehouse staff. It also enters the phone for approval. */
export const LoginApi = courier<
  [KeyLogin],
  { data: KeyOwner; datarole?: { roleID: number; roleName: string; partnerName?: string }[] }
>('LoginApi', knownKey);

/** Whether this phone is approved for the key: "Y". An empty list leaves it open. */
export const ImeiAppORVICheck = courier<
  [{ ClientKey: 'mobileapp'; AndroidKey: string; Imei: string }],
  { Data?: { Imei: string }[] }
>(
  'ImeiAppORVICheck',
  when({ ReturnCode: '200', Data: [{ Imei: 'Y' }] }, returnCode().accepts, 'ReturnMessage', 'ErrorMessage'),
);

/** What opens voice and video calls for the courier. */
export const createTokenStringee = courier<[{ userId: string }], { data?: { token?: string } }>(
  'createTokenStringee',
  success,
);

const session = { token: 'token', uuid: 'uuid', userData: {}, user: {} };

export type CrmLogin = {
  token: string;
  uuid: string;
  menu: { funct_name: string; children: { funct_name: string; mobile_path: string; route: string }[] }[];
  userData: {
    email: string;
    phone: string;
    avatar: string;
    role: string;
    role_name: string;
    role_code: string;
    user_erp_code: string;
    full_name: string;
    org_id: string | number;
    org_name: string;
    user_id: string | number;
    user_type: string;
  };
};

export const LoginApiCRM = openCrm<[{ account: string; password: string }], { data: CrmLogin }>(
  'LoginApiCRM',
  when({ statusCode: 200, data: session }, ({ statusCode }) => statusCode === 200, 'message'),
);

export type DriverLogin = {
  token: string;
  uuid: string;
  /** Codes of what the user may do. */
  features: string[];
  menu: unknown;
  email: string;
  phone: string;
  fullName: string;
  userCode: string;
  userId: number;
  userTypeId: number;
  roleId: number;
  roleName: string;
  roleCode: string;
  orgCode: string;
  orgName: string;
};

export const LoginApiDriverV2QOV = openTransport<
  [{ email: string; username: string; password: string; appId: string }],
  { data: DriverLogin }
>('LoginApiDriverV2QOV', having(success, 'data', session));

export const LoginApiTicketQOV = openTickets<
  [{ username: string; password: string; appId: string }],
  { data: { token: string; user: object } }
>('LoginApiTicketQOV', having(success, 'data', session));

export const changePassword = openTickets<[{ email: string; password: string; newPassword: string }]>('changePassword');

/** Sends a new password to the address. */
export const forgotPassword = openTickets<[{ email: string }]>('forgotPassword');
