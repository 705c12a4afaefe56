import type { Amount } from '@/utils/numbers';
import { changing, making, type Fields, type Id } from '../client/engine';
import { saying, success, when } from '../client/rules';
import { bareCourier, openCrm } from '../client/services';
import type { LeadRecord } from './leads';

/** A customer whom a courier has referred. */
export type RefCustomerRecord = LeadRecord & {
  status_name?: string;
  /** The customer code, once there is one. */
  account_code?: string;
  lead_source_description?: string;
  /** Shares of the commission, in per cent. */
  discount_info_performer?: { ratio?: Amount }[];
};

export type RefStatusCounts = {
  count_total?: number;
  count_new?: number;
  count_waiting?: number;
  count_in_Process?: number;
  count_IsSync?: number;
  count_converted?: number;
  count_reject?: number;
  count_customerReject?: number;
};

export const getRefCustomerByTicket = openCrm<
  [
    {
      utm_source_user: string;
      fromDate: string;
      toDate: string;
      utm_source: 'APP_ORVI';
      search: string;
      status?: string;
    },
  ],
  { data?: { leads?: RefCustomerRecord[]; paging?: { count_details?: RefStatusCounts } } }
>('getRefCustomerByTicket', saying(when({ statusCode: 200 }, ({ statusCode }) => statusCode === 200)));

/** What a referred customer has brought in. */
export type RefRevenueRecord = {
  value: string;
  name?: string;
  phone?: string;
  timeCreated?: string;
  tienks?: Amount;
  /** Before tax, and in per cent. */
  commission?: Amount;
  rate?: Amount;
};

export const getCustomerRenue = openCrm<
  [{ value: string; month: string; name?: string; phone?: string }],
  {
    data?: {
      detail?: RefRevenueRecord[];
      totalCustomer?: Amount;
      totalCommission?: Amount;
      /** Changes since the month before, in per cent. */
      rateCus?: Amount;
      rateTienks?: Amount;
    };
  }
>('getCustomerRenue', saying(success));

export const getRefCustomerId = openCrm<[id: Id], { message?: string; data: { lead: RefCustomerRecord } }>(
  'getRefCustomerId',
  when(
    { data: { lead: { id: 1, last_name: 'Nguyễn Thị Lan' } } },
    ({ data }) => Boolean((data as Fields | null)?.lead),
    'message',
  ),
);

export type CargoContent = { id: number; cargo_content: string };
export type DeliveryArea = { id: number; delivery_area: string };
export type SurveyOption = { id: number; value: string };

export const fetchCargoContent = openCrm<[], { data?: CargoContent[] }>('fetchCargoContent');
export const fetchDeliveryArea = openCrm<[], { data?: DeliveryArea[] }>('fetchDeliveryArea');

/** The options of five questions, one question after the other. The last one of each takes a text: 8, 15, 24, 29, 36. */
export const fetchLeadCollect = openCrm<[], { data?: (SurveyOption | SurveyOption[])[] }>('fetchLeadCollect');

/** What the courier knows of a customer. */
export type ReferralLeadRecord = {
  last_name: string;
  account_name?: string;
  phone_mobile: string;
  primary_address_street: string;
  utm_source_user: string;
  org_code: string;
  lead_source_description?: string;
  utm_source: 'APP_ORVI';
  cargo_value: CargoContent[];
  return_area: DeliveryArea[];
  customer_expectations: SurveyOption[];
  customer_sending_unit: SurveyOption[];
  customer_common_errors: SurveyOption[];
  customer_favorite_services: SurveyOption[];
  customer_expected_revenue: SurveyOption[];
  primary_address_city: Id;
  primary_address_city_name: string;
  primary_address_district_id: Id;
  primary_address_district_name: string;
  primary_address_ward_id: Id;
  primary_address_ward_name: string;
  utm_source_username: string;
};

/** A new customer goes to the upload service. */
export const referCustomer = making(
  bareCourier<[{ section: 'qov_billonline_collect_lead'; data: ReferralLeadRecord }], { message?: string }>(
    'UploadImageBill',
    success,
    { adds: 'sectionKey' },
  ),
);

/** Accepts a phone number that no lead has yet. */
export const checkPhoneExit = openCrm<[{ phone_mobile: string }]>('checkPhoneExit');
export const updateRefCustomerId = changing(openCrm<[ReferralLeadRecord, id: Id]>('updateRefCustomerId'));
