import type { Routes } from '@/navigation/params';

export type Payment = Routes['QrPaymentPinkBill'];

/** A bill on its way back to the sender is booked by its own code, whichever one the courier entered. */
export const bookedBill = ({ IsReverted, bill, docode }: Payment) => (IsReverted && bill ? bill : docode);

/** What the courier's statement gets for the bill. */
export const statementLine = (payment: Payment) =>
  ({
    status: '01',
    type: payment.screen === 'PinkBillIndex' ? 'DEL' : 'PIC',
    BillNo: bookedBill(payment),
    COD: payment.COD,
    COP: payment.COP ?? 0,
    Zefra: payment.payAmt,
  }) as const;

/** 65 seconds are "01:05". */
export const clockText = (seconds: number) => `0${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
