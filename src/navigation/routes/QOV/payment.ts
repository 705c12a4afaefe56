import QrPayment from '@/screen/QOV/payment/QrPayment';
import QrPaymentPinkBill from '@/screen/QOV/payment/QrPaymentPinkBill';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** `value` is the code of the statement. */
    QrPayment: { Description: string; Amount: number; value: string };
    /** `screen` is where the courier comes from; without it, from the list of owed bills. */
    QrPaymentPinkBill: {
      screen?: 'PinkBillIndex' | 'DoOnlineBill';
      Description: string;
      Amount: number;
      /** The code that the courier has entered. */
      docode: string;
      IsReverted?: boolean;
      bill?: string;
      COD: number;
      COP?: number;
      payAmt: number;
    };
  }
}

export const payment: Screens = {
  QrPayment: ['value', () => QrPayment],
  QrPaymentPinkBill: ['docode', () => QrPaymentPinkBill],
};
