import { making } from '../client/engine';
import { anything, errorCode, saying, showing, success, when } from '../client/rules';
import { bareExpress, express, expressAs } from '../client/services';
import type { DoStatus } from './incidents';

/** Why a pickup or a delivery failed. */
export type DelayReasonRecord = {
  id: number | string;
  name: string;
  /** Sent as `RespondStatus`. */
  value: string;
  /** Takes an appointment. */
  is_Other?: boolean;
};

/** "02" asks for the reasons of a pickup, "01" for those of a delivery. */
export const getDelayListQOX = express<[{ Type: '01' | '02'; iscontinuecod?: 'Y' }], { data?: DelayReasonRecord[] }>(
  'getDelayListQOX',
  showing(errorCode, 'ErrorMessage'),
);

export const postReportGetQOX = making(
  express<
    [
      {
        AndroidKey: string;
        C_BPartner_ID: string;
        DoStatus: DoStatus;
        Bill: string;
        Note: string;
        RespondStatus: string;
        DelayCase_ID: number | string;
        IsReDelivery?: boolean;
        ReceiveAmt?: string | 0;
        Appointment_Date?: number;
      },
    ]
  >('postReportGetQOX', showing(errorCode, 'errorMessage', 'message')),
);

/** Whether a bill has reached the back end, without which nothing can be reported on it. */
export const checkBill = expressAs('api')<[{ Bill: string }]>(
  'checkBill',
  saying(
    when({ Success: true }, ({ Success }) => Success === true),
    'Đơn chưa được đồng bộ, vui lòng chờ ít phút và thử lại',
  ),
);

/** Hands a bill that was not delivered but paid to the cash collection. */
export const cloneBillUCash = bareExpress<[{ do_code: string; cod_request: string; emp_value: string }]>(
  'cloneBillUCash',
  anything,
);

/** An issue that somebody has reported on a bill. */
export type ExpressIssue = {
  reason?: string;
  created_at?: string;
  report_emp?: string;
  report_name?: string;
  /** 0 or nothing when no appointment was made. */
  date_appointment?: number;
};

export const fetchListIssue = bareExpress<[do_code: string], { data?: ExpressIssue[] }>(
  'fetchListIssue',
  showing(success, 'ErrorMessage'),
);
