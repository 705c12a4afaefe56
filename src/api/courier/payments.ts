import type { Amount } from '@/utils/numbers';
import { making } from '../client/engine';
import { returnCode, withRows } from '../client/rules';
import { courier, courierAs } from '../client/services';

/** A bank transfer as a QR code. */
export type PaymentQrRecord = {
  qrCode: string;
  /** The code as a picture. */
  qrDataURL: string;
  amount?: Amount;
  bankCode?: string;
  accountNumber?: string;
  description?: string;
  /** The event that tells that the money has come. */
  PusherID?: string;
};

export const getBillVaPaymentQRCodeVib = courierAs('vib')<
  [{ BPartner: string; Description: string; Amount: number }],
  { Data: [PaymentQrRecord, ...PaymentQrRecord[]] }
>('getBillVaPaymentQRCodeVib', withRows(returnCode(), 'Data', { qrCode: '00020101', qrDataURL: '' }));

/** Reports a transfer that went wrong. `value` is the report, to which a photo belongs. */
export const transactionError = making(
  courier<[{ Bill: string; AndroidKey: string; Note: string }], { value?: string | number }>(
    'transactionError',
    returnCode(),
  ),
);
