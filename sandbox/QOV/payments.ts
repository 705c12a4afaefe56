import { UploadImageBill, type UploadSectionRequest } from '../../src/api/common/uploads';
import { getBillVaPaymentQRCodeVib, transactionError, type PaymentQrRecord } from '../../src/api/courier/payments';
import type { fetchGenerateBillVaPaymentDetail } from '../../src/api/courier/statements';
import { PAYMENT_CHANNEL } from '../../src/constants/paymentTexts';
import type { Channels } from '../channels';
import type { Answers } from '../frame';
import { findBill, type Bill } from './bills';
import { findStatement, payStatement, type Statement } from './statements';

/** A code that somebody is to scan, and the event that tells that they have paid. */
export type Payment = { description: string; amount: number; event: string };

type Line = Parameters<typeof fetchGenerateBillVaPaymentDetail>[0]['info'][number];

export const createPayments = () => ({
  asked: [] as Payment[],
  /** Money that couriers have put on their statements. */
  lines: [] as Line[],
  /** What customers have transferred for bills of earlier days, by their codes. */
  transferred: {} as Record<string, number>,
  /** Transfers that went wrong. */
  incidents: [] as { bill: string; note: string }[],
  /** What was handed to the sections of the upload service, such as the photos of those incidents. */
  uploads: [] as UploadSectionRequest[],
});

/** How long a customer needs to pay. */
const timeToPay = 12_000;

async function codeFor({ description, amount, event }: Payment): Promise<PaymentQrRecord> {
  // Loaded with the first code: most tests need none.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const { toString } = require('qrcode') as typeof import('qrcode');
  const accountNumber = '902118004567';
  const qrCode = [accountNumber, amount, description].join('|');
  const picture = await toString(qrCode, { type: 'svg', margin: 1 });
  return {
    qrCode,
    qrDataURL: `data:image/svg+xml,${encodeURIComponent(picture)}`,
    amount,
    bankCode: 'DEMO BANK',
    accountNumber,
    description,
    PusherID: event,
  };
}

export function answerPayments(
  { answer }: Answers,
  { publish }: Channels,
  {
    bills,
    statements,
    payments,
  }: { bills: Bill[]; statements: Statement[]; payments: ReturnType<typeof createPayments> },
) {
  const customers = new Map<string, NodeJS.Timeout>();

  const statementOf = (description: string) => findStatement(statements, /^QRP-BKNV-(.+)/.exec(description)?.[1]);

  /** The customer pays after a while. One in four forgets it. */
  function askCustomer({ description, amount, event }: Payment) {
    const code = /Bill (.+)eob/.exec(description)?.[1] ?? '';
    const bill = findBill(bills, code);
    if (bill && bills.indexOf(bill) % 4 === 3) return;

    clearTimeout(customers.get(description)); // shown a new code, they scan that one
    const pay = () => {
      const statement = statementOf(description);
      if (statement) payStatement(statement);
      else if (bill) bill.paid += amount;
      else payments.transferred[code] = amount;
      publish(PAYMENT_CHANNEL, event, { amount, description });
    };
    customers.set(description, setTimeout(pay, timeToPay).unref());
  }

  answer(getBillVaPaymentQRCodeVib, async ({ Description: description, Amount: amount }) => {
    if (statementOf(description)?.paid) return { ReturnCode: '1', ReturnMessage: 'Bảng kê đã được thanh toán' };
    const payment = { description, amount, event: `QR${payments.asked.length + 1}` };
    payments.asked.push(payment);
    askCustomer(payment);
    const Data: [PaymentQrRecord] = [await codeFor(payment)];
    return { ReturnCode: '200', Data };
  });

  answer(transactionError, ({ Bill: bill, Note: note }) => {
    payments.incidents.push({ bill, note });
    return { ReturnCode: '200', value: payments.incidents.length };
  });

  answer(UploadImageBill, (request) => {
    payments.uploads.push(request);
    return { success: true };
  });
}
