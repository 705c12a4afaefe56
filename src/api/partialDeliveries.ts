import { success } from './client/rules';
import { courier } from './client/services';

/** The receiver wants to keep part of the goods, so another amount is due, if the sender agrees. */
export type PartialDelivery = {
  do_code: string;
  /** The employee code. */
  employee_request: string;
  cod_request: string;
  description: string;
};

export const sendRequestBillQOV = courier<[PartialDelivery]>('sendRequestBillQOV', success);

/** Completes a request to which the sender has agreed. */
export const confirmApartBillQOV = courier<[{ ticket_key: string }]>('confirmApartBillQOV', success);
