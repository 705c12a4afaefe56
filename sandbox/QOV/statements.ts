/*
 * Keeps the courier's cash books: which bills are owed, and the statements that group them for
 * payment. Owed bills are recomputed on each request from deliveries and generated older bills,
 * then marked with the status of the statement that holds them. Statements are shared objects
 * changed in place, so creating, editing, transferring or paying one shows in the next list.
 * Status '01' is open, '02' awaits a receiver, '03' is closed and '04' is paid; lines may be
 * edited only in '01'.
 */
import {
  deleteBillDetails,
  fetchGenerateBillVaPayment,
  fetchGenerateBillVaPaymentDetail,
  fetchGetListBillDebt,
  fetchGetListBillDebtNew,
  fetchGetListVaPayment,
  fetchGetListVaPaymentNew,
  fetchGetTotalAmountOfPayment,
  fetchGetVaPaymentNew,
  fetchUpdateVaPayment,
  type OwedBillRecord,
} from '../../src/api/courier/statements';
import { amountOf } from '../../src/utils/numbers';
import { people, personOf, staff } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { timeText, type Bill } from './bills';
import type { Delivery } from './deliveries';
import type { createPayments } from './payments';

/** `holder` is the courier who owes it; `receiver` the colleague it was transferred to by `sender`. */
export type Statement = {
  /**
   * Stored without the "-1" that marks a transfer.
   */
  value: string;
  status: string;
  holder: string;
  /**
   * Set only when a transfer has been received, which is how recordOf and recordsFor recognise
   * one.
   */
  sender?: string;
  /**
   * Stays after receipt, so the receiver goes on seeing the transfer beside the statement.
   */
  receiver?: string;
  createdAt: number;
  closedAt?: number;
  paid: number;
  /**
   * The total is not stored; totalOf derives it from these lines.
   */
  lines: OwedBillRecord[];
};

/**
 * These are the live collections, shared with other handlers, so they must be changed in place and
 * not replaced.
 */
type Data = {
  bills: Bill[];
  deliveries: Delivery[];
  statements: Statement[];
  payments: ReturnType<typeof createPayments>;
};

const hour = 3_600_000;

/** Courier requests name their asker by the login key. */
export const codeOfKey = (key: unknown) =>
  (staff.find(({ login, code }) => (login ?? code) === key) ?? people.demo).code;

/** Money from earlier days: the n-th bill is that of n times three hours ago. */
function earlierBill(bills: Bill[], n: number): OwedBillRecord {
  // The index wraps round, so a short list still supplies any n, but an empty one would fail here.
  const { receiver, cod, postage } = bills[n % bills.length]!;
  // Counted from zero: n = 0 is three hours old and n = 7 a full day.
  const time = timeText(Date.now() - (n + 1) * 3 * hour);
  const common = {
    BillNo: `KV${1001900 - n}`,
    Phone: receiver.phone,
    Address: `${receiver.street}, ${receiver.district.name}`,
  };
  // For n = 1, 6, 11 and so on the money was taken at pickup, so the bill has COP and DatePickUp
  // where the others have COD and DateDelivery.
  if (n % 5 === 1) return { ...common, COP: 120_000, Zefra: 45_000, HTTT: 'NGTTN', DatePickUp: time, ShowQR: 'PIC' };
  // A bill without COD gets 240,000, so that each of these has something to collect.
  const bill = { ...common, COD: cod || 240_000, Zefra: postage, HTTT: 'NNTTN', DateDelivery: time };
  // One bill is partly paid: 50,000 transferred, with status '05'.
  return n === 2 ? { ...bill, Status: '05', TranAmt: 50_000 } : bill;
}

export const totalOf = ({ lines }: Statement) =>
  lines.reduce((sum, { COD, COP, Zefra }) => sum + amountOf(COD) + amountOf(COP) + amountOf(Zefra), 0);

/** The newest first: a new one, one from a colleague, one that is due, and one that is paid. */
export function createStatements(bills: Bill[]) {
  const { demo, courier } = people;
  // Each state is spread over the defaults below, which is how the second gets another holder.
  const states = [
    { status: '01' },
    { status: '02', holder: courier.code, receiver: demo.code },
    { status: '03' },
    { status: '04' },
  ];

  return states.map((state, n) => {
    const createdAt = Date.now() - (n + 1) * 5 * hour;
    // The statements take bills 8 to 19, three each: n = 0 has 8, 9, 10 and n = 3 has 17, 18, 19.
    // The other older bills stay free for new statements.
    const lines = [0, 1, 2].map((line) => earlierBill(bills, 8 + n * 3 + line));
    const statement: Statement = { value: `BK${260104 - n}`, holder: demo.code, createdAt, paid: 0, lines, ...state };
    // The paid amount needs the finished lines, so it is added in a second step. Only the last two
    // have been closed, an hour after creation.
    return {
      ...statement,
      closedAt: n > 1 ? createdAt + hour : undefined,
      paid: n === 3 ? totalOf(statement) : 0,
    } as Statement;
  });
}

/** The code of a transfer is that of its statement with "-1". */
export const findStatement = (statements: Statement[], code?: string) =>
  statements.find(({ value }) => value === code?.replace(/-1$/, ''));

/**
 * Changes the statement itself and returns it, so whoever holds it sees the payment.
 */
export const payStatement = (statement: Statement) =>
  Object.assign(statement, { status: '04', paid: totalOf(statement) });

/**
 * The row sent to the app. The transfer flag is true until a receiver has taken the statement
 * over.
 */
export const recordOf = (statement: Statement) => ({
  value: statement.value,
  paymenttype: 'PAR',
  status: statement.status,
  partnercode: statement.holder,
  totalamt: totalOf(statement),
  tranAmt: statement.paid,
  transfer: !statement.sender,
  datetrx: statement.createdAt,
  created: statement.createdAt,
  dateconfrim: statement.closedAt,
});

/** Its holder sees a statement. Its transfer is seen by the receiver, and by both once it has been received. */
function recordsFor(code: string, statement: Statement) {
  const { value, holder, sender, receiver, status } = statement;
  // On receipt the statement reopens as '01' for its new holder, while the transfer is finished
  // and therefore shows '03'. The partner is the original owner: the sender after receipt, the
  // holder before.
  const transfer = {
    ...recordOf(statement),
    value: `${value}-1`,
    parvalue: value,
    paymenttype: 'Son',
    partnercode: sender ?? holder,
    status: status === '01' ? '03' : status,
  };
  // While pending, the holder sees the statement and the receiver only the "-1" row. After receipt
  // the receiver sees both, and the sender only the transfer.
  return [...(holder === code ? [recordOf(statement)] : []), ...([sender, receiver].includes(code) ? [transfer] : [])];
}

/** The books of collected cash: what is delivered with cash is owed until its statement is paid. */
export function answerStatements({ answer }: Answers, { bills, deliveries, statements, payments }: Data) {
  // The statement a bill is on, if any. Creating and extending check this first, which keeps a
  // bill off two statements.
  const holding = (code: string) => statements.find(({ lines }) => lines.some(({ BillNo }) => BillNo === code));
  const refusal = (errorMessage: string) => ({ errorCode: '400', errorMessage });
  const locked = 'Bảng kê không còn ở trạng thái mới tạo';

  function owedBy(key: string): OwedBillRecord[] {
    // A delivery may name its bill by either of the two codes.
    const deliveryOf = ({ code, doCode }: Bill) => deliveries.find(({ bill }) => bill === code || bill === doCode);
    // A delivered bill without a delivery record has no key, and codeOfKey then falls back to the
    // demo courier. The filter makes a new array, so the sort leaves the shared bills in order.
    const delivered = bills
      .filter((bill) => bill.deliveredAt && codeOfKey(deliveryOf(bill)?.androidKey) === codeOfKey(key))
      .sort((one, other) => other.deliveredAt! - one.deliveredAt!)
      .flatMap((bill) => {
        const { code, paid, receiver, deliveredAt } = bill;
        const codFee = bill.senderPaysCodFee ? 0 : bill.codFee;
        // What was taken at the door counts, where the delivery has told it. Only that of a single bill tells the fee.
        const {
          codAmt = bill.cod,
          zephraAmt = bill.postage,
          payAmt = Number(zephraAmt) + codFee,
        }: Partial<Delivery> = deliveryOf(bill) ?? {};
        // Without a reported payAmt, postage of 30,000 and a fee of 5,000 give Zefra 35,000. Text
        // that is not a number counts as 0.
        const [COD, Zefra] = [Number(codAmt) || 0, Number(payAmt) || 0];
        // Nothing was collected, so nothing is owed and flatMap drops the bill.
        if (COD + Zefra === 0) return [];
        // Part payment gives '05', full payment '00', and an unpaid bill has no status yet.
        return {
          BillNo: code,
          Status: paid ? (paid < COD + Zefra ? '05' : '00') : undefined,
          COD,
          Zefra,
          TranAmt: paid,
          DateDelivery: timeText(deliveredAt!),
          Phone: receiver.phone,
          Address: `${receiver.street}, ${receiver.district.name}`,
        };
      });
    // Only the demo courier has older bills, 26 of them.
    const earlier = Array.from({ length: codeOfKey(key) === people.demo.code ? 26 : 0 }, (_, n) => {
      const bill = earlierBill(bills, n);
      // A recorded transfer settles an older bill, even the one that starts out partly paid.
      const TranAmt = payments.transferred[bill.BillNo];
      return TranAmt ? { ...bill, Status: '00', TranAmt } : bill;
    });
    // The status of the statement takes precedence over the bill's own.
    return [...delivered, ...earlier].map((bill) => ({ ...bill, Status: holding(bill.BillNo)?.status ?? bill.Status }));
  }

  answer(fetchGetListBillDebtNew, ({ androidKey, fromDate, toDate, page, limit }) => {
    const listed = owedBy(androidKey).filter(({ DatePickUp, DateDelivery }) => {
      // The offset makes the text read as UTC+7 whatever the zone of the machine.
      const time = Date.parse(`${DatePickUp ?? DateDelivery}+07:00`);
      return time >= fromDate && time <= toDate;
    });
    // Paging follows the filter, so the page count covers only matching rows.
    const { rows, pages } = pageOf(listed, page, limit);
    return { success: true, data: rows, paging: { totalpage: pages } };
  });

  answer(fetchGetListBillDebt, ({ androidKey, bill }) => ({
    ReturnCode: '200',
    BillList: owedBy(androidKey).filter(({ BillNo }) => BillNo === bill),
  }));

  answer(fetchGetListVaPaymentNew, ({ androidKey, fromDate, toDate, status, page, limit }) => {
    const listed = statements
      .filter(({ createdAt }) => createdAt >= fromDate && createdAt <= toDate)
      .flatMap((statement) => recordsFor(codeOfKey(androidKey), statement))
      .filter((record) => status.includes(record.status));
    const { rows, pages } = pageOf(listed, page, limit);
    return { success: true, data: rows, paging: { totalpage: pages } };
  });

  answer(fetchGetVaPaymentNew, ({ value }) => {
    const statement = findStatement(statements, value);
    // An unknown value is answered as a success with no rows.
    if (!statement) return { success: true, data: [] };
    const detail = statement.lines.map(({ BillNo, COD, COP, Zefra }) => ({
      bill: BillNo,
      ref_bill: BillNo.replace('KV1', 'DO5'),
      codAmt: COD,
      copAmt: COP,
      zefraAmt: Zefra,
    }));
    return {
      success: true,
      data: [{ ...recordOf(statement), bankcode: 'DEMO BANK', bankaccount: '902118004567', detail }],
    };
  });

  answer(fetchGenerateBillVaPayment, ({ partnerCode: holder, dateTRX: createdAt, info: lines, totalBillAmt }) => {
    // Built before the checks because totalOf needs it. With the four initial statements the next
    // value is BK260105.
    const statement = { value: `BK${260101 + statements.length}`, status: '01', holder, createdAt, paid: 0, lines };
    if (lines.some(({ BillNo }) => holding(BillNo))) return refusal('Có vận đơn đã được tạo bảng kê');
    // The total sent must equal the one computed from the lines, or nothing is stored.
    if (totalOf(statement) !== totalBillAmt) return refusal('Tổng tiền không khớp với các vận đơn');
    statements.unshift(statement);
    return { errorCode: '200' };
  });

  answer(fetchGenerateBillVaPaymentDetail, ({ value, info }) => {
    // Lines sent under "-1" go to the payments and to no statement. This comes first because
    // findStatement would strip the value to nothing.
    if (value === '-1') {
      payments.lines.push(...info);
      return { errorCode: '200' };
    }
    const statement = findStatement(statements, value);
    if (statement?.status !== '01') return refusal(locked);
    // A bill may be free or already on this statement. All are checked before the first change, so
    // a refusal leaves the lines as they were.
    if (info.some(({ BillNo }) => (holding(BillNo) ?? statement) !== statement))
      return refusal('Có vận đơn đã được tạo bảng kê');
    for (const bill of info) {
      const line = statement.lines.find(({ BillNo }) => BillNo === bill.BillNo);
      // A bill sent again is merged into its line, keeping fields the request omits, so it is not
      // counted twice.
      if (line) Object.assign(line, bill);
      else statement.lines.push(bill);
    }
    return { errorCode: '200' };
  });

  answer(deleteBillDetails, ({ BillVaPaymentValue, Bill }) => {
    const statement = findStatement(statements, BillVaPaymentValue);
    if (statement?.status !== '01') return { ReturnCode: '1', ReturnMessage: locked };
    // The bill is then free for another statement. Removing one that is not listed still succeeds.
    statement.lines = statement.lines.filter(({ BillNo }) => BillNo !== Bill);
    return { ReturnCode: '200' };
  });

  answer(fetchGetTotalAmountOfPayment, () => ({ ReturnCode: '200' }));

  // Only the resignation form still asks for this list, and shows nothing of it.
  answer(fetchGetListVaPayment, () => ({ errorCode: '200', data: [], TotalPage: 0 }));

  // A statement that is received is the receiver's to close and to pay.
  answer(fetchUpdateVaPayment, ({ BillVaPaymentValue, Status, BPartnerValue }) => {
    const statement = findStatement(statements, BillVaPaymentValue);
    // Allowed moves, keyed "from>to". Receiving is asked for as '03' but stores '01': BK260103
    // passes from courier to demo, who becomes holder while courier becomes sender.
    const changes: Record<string, Partial<Statement>> = {
      '01>02': { status: '02', receiver: personOf(BPartnerValue)?.code },
      '01>03': { status: '03', closedAt: Date.now() },
      '02>01': { status: '01', receiver: undefined },
      '02>03': { status: '01', holder: statement?.receiver, sender: statement?.holder },
    };
    // A missing statement or an unlisted move, such as '03>04', finds no entry and is refused.
    const change = changes[`${statement?.status}>${Status}`];
    if (!statement || !change) return refusal('Trạng thái bảng kê đã thay đổi');
    // An explicit undefined is copied as well, which is how taking a transfer back clears the
    // receiver.
    Object.assign(statement, change);
    return { errorCode: '200' };
  });
}
