import { making } from '../client/engine';
import { errorCode, returnCode, saying, showing, success, when } from '../client/rules';
import { courier, courierAs, express, openTickets } from '../client/services';

/** Why a pickup or a delivery failed. */
export type DelayCaseItem = {
  id: number | string;
  name: string;
  /** Sent as `RespondStatus`; "20" asks for an amount. */
  value: string;
  /** Asks for another appointment. */
  isOther?: boolean;
};

/** Mind the types: "02" asks for the reasons of a pickup, "01" for those of a delivery. */
export const getDelayCase = courier<[{ is_app: true; is_type: '01' | '02' }], { data?: DelayCaseItem[] }>(
  'getDelayCase',
  success,
);

/** "01" is a pickup, "02" a delivery. */
export type DoStatus = '01' | '02';

/** Reports an incident. Its photos go under the `recordID`. */
export const postReportGet = making(
  courier<
    [
      {
        AndroidKey: string;
        C_BPartner_ID: string;
        DoStatus: DoStatus;
        Bill?: string;
        Note: '';
        RespondStatus: string;
        IsReDelivery: boolean;
        DelayCase_ID: number | string;
        Appointment_Date?: number;
        ReceiveAmt: string | 0;
      },
    ],
    { recordID?: number | string }
  >('postReportGet', showing(errorCode, 'errorMessage', 'ReturnMessage')),
);

/** An issue that somebody has reported on a bill. */
export type StuckIssueRecord = {
  description?: string;
  created_at?: string;
  report_emp?: string;
  report_emp_name?: string;
  /** 0 or nothing when no appointment was made. */
  date_appointment?: string | number;
};

export const fetchListIssueQOV = courier<[{ do_code: string; report_type: DoStatus[] }], { data?: StuckIssueRecord[] }>(
  'fetchListIssueQOV',
  showing(success, 'ErrorMessage'),
);

/** What a receiver may complain about when a bill is delivered. */
export type ComplaintType = { typeID?: number | string; id?: number | string; name: string };

/** The code "0" stands in lower case here. */
const complaintTypes = saying(when({ returnCode: '0' }, ({ returnCode: code }) => String(code) === '0'));

type ComplaintTypes = { data?: { listType?: ComplaintType[] } };

export const fetchListComplain = courier<[{ AndroidKey: string }], ComplaintTypes>('fetchListComplain', complaintTypes);
export const fetchListComplainQOX = express<[{ AndroidKey: string }], ComplaintTypes>(
  'fetchListComplainQOX',
  complaintTypes,
);

export type ComplaintTypeItem = { id: number | string; name: string; value: string };

/** The lists behind the record of abnormal goods: "01" kinds of complaints, "02" kinds of goods. */
export const getDataBBSuco = courier<[{ Type: '01' | '02' }], { data?: ComplaintTypeItem[] }>(
  'getDataBBSuco',
  saying(returnCode('99')),
);

/** What customer service has raised about a bill of the courier. */
export type CsIncidentRecord = {
  bill: string;
  ticket_id: string | number;
  /** A type of `SUCO_VANHANH`. */
  loaisuco: string;
  nguoitao?: string;
  chinhanh?: string;
  sdt?: string;
  /** A status of `STATUS_VANHANH`. */
  ttxuly: string;
  /** The number 1, not the text: the courier may answer. */
  ttempcode?: number | string;
  /** What has been done so far, the latest first. */
  note?: { ngaytao?: string; note?: string; log?: string; nv?: string }[];
};

export const GetCSTicketData = openTickets<
  [{ fromDate: string; toDate: string; empCode: string; ttxuly: string }],
  { data?: CsIncidentRecord[] }
>('GetCSTicketData', showing(success, 'ReturnMessage', 'ErrorMessage', 'errorMessage'));

/** Operations' answer to an incident that customer service has raised. */
export const UpdateKVBillPartnerRespond = making(
  courierAs('api')<
    [
      {
        bill: string;
        note: string;
        OpsUpCode: string;
        Type: string;
        RespondStatus: 'CS02' | 'CS04' | 'CS05';
        CusContactTel: string;
        TicketId: string | number;
        responddate: number;
      },
    ]
  >('UpdateKVBillPartnerRespond', returnCode()),
);
