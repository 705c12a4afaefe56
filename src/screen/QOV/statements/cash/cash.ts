import type { DebtStatementRecord, OwedBillRecord, StatementLine } from '@/api/courier/statements';
import { PAYMENT_TEXT_FORMATS } from '@/constants/paymentTexts';
import { localize } from '@/utils/localize';
import type { Amount } from '@/utils/numbers';
import { uniqueBy } from '@/utils/uniqueBy';
import { wholeSum, whole } from '../figures';
import type { LineField } from '../LineSheet';
import type { Step } from '../StatementList';

/** The kinds of money on a bill, and where a stored statement holds each. What is typed, added up and sent follows. */
export const amountFields = [
  { name: 'COD', label: localize('tiencod'), stored: 'codAmt' },
  { name: 'COP', label: localize('tiencop'), stored: 'copAmt' },
  { name: 'Zefra', label: localize('tienzephra'), stored: 'zefraAmt' },
] as const satisfies (LineField<keyof OwedBillRecord> & { stored: keyof StatementLine })[];

type AmountField = (typeof amountFields)[number];
export type AmountName = AmountField['name'];

/** A value for each kind. */
export const amountsBy = <Value>(valueOf: (field: AmountField) => Value) =>
  Object.fromEntries(amountFields.map((field) => [field.name, valueOf(field)])) as Record<AmountName, Value>;

export type Corrections = Partial<Record<AmountName, number>>;

/** Those of the typed amounts that are not the line's own, or that an `earlier` try has sent: they may be typed back. */
export const typedAnew = (
  texts: Record<AmountName, string>,
  line: Partial<Record<AmountName, Amount>>,
  earlier: Corrections = {},
): Corrections =>
  Object.fromEntries(
    amountFields
      .filter(({ name }) => name in earlier || whole(texts[name]) !== whole(line[name]))
      .map(({ name }) => [name, whole(texts[name])]),
  );

/** Whether a bill can go into a statement: it is in none yet, and was not paid by transfer. */
export const isFree = ({ Status }: OwedBillRecord) => !Status;

export const isPickup = ({ HTTT }: OwedBillRecord) => HTTT === 'NGTTN';
export const dateOf = (bill: OwedBillRecord) => (isPickup(bill) ? bill.DatePickUp : bill.DateDelivery);

export function totalsOf(bills: OwedBillRecord[]) {
  const totals = amountsBy(({ name }) => wholeSum(bills, (bill) => bill[name]));
  return { totalBillAmt: wholeSum(Object.values(totals), (total) => total), totalBill: bills.length, ...totals };
}

/** What the customer still owes on one bill, for a QR code of its own. */
export const billPayment = (bill: OwedBillRecord) => ({
  Description: PAYMENT_TEXT_FORMATS.bill.description(bill.Phone ?? '', bill.BillNo),
  Amount: totalsOf([bill]).totalBillAmt - whole(bill.TranAmt),
  bill: bill.BillNo,
  docode: bill.BillNo,
  COD: whole(bill.COD),
  COP: whole(bill.COP),
  payAmt: whole(bill.Zefra),
});

export const statementPayment = ({ value, totalamt }: DebtStatementRecord) => ({
  Description: PAYMENT_TEXT_FORMATS.statement.description(value),
  Amount: whole(totalamt),
  value,
});

export const isPaid = ({ tranAmt }: DebtStatementRecord) => whole(tranAmt) !== 0;
export const isDue = (statement: DebtStatementRecord) => statement.status === '03' && !isPaid(statement);

export const isChild = ({ paymenttype }: DebtStatementRecord) => paymenttype === 'Son';
/** Anything else, also a status that is not known, lies with somebody else or is over. */
const isNew = ({ status }: DebtStatementRecord) => status === '01';
const isUnderWay = ({ status }: DebtStatementRecord) => ['02', '03', '04'].includes(status ?? '');

export function stepsOf(statement: DebtStatementRecord): Step[] {
  if (isChild(statement)) return statement.status === '02' ? ['receive', 'reject'] : [];
  if (!isNew(statement)) return [];
  return statement.transfer ? ['transfer', 'close'] : ['close'];
}

/** Each statement with its children below it, whichever pages they came on. A child may come without its parent. */
export function inFamilies(records: DebtStatementRecord[]) {
  const familyOf = ({ parvalue, value }: DebtStatementRecord) => parvalue || value;

  return uniqueBy(records, familyOf).flatMap((first) => {
    const family = records.filter((record) => familyOf(record) === familyOf(first));
    const children = family.filter((record) => isChild(record) && isUnderWay(record));
    return [
      ...family.filter(({ paymenttype }) => paymenttype === 'PAR').slice(0, 1),
      ...uniqueBy(children, ({ value }) => value),
    ];
  });
}
