/*
 * Keeps the statements with which couriers hand over the documents they brought back.
 * `documentsOf` works out from the bills which documents there are, and the list of debts leaves
 * out those already on a statement. Creating a statement therefore takes its bills off that list,
 * and removing a line by an update puts its bill back. The `handovers` array is shared by the
 * handlers and changed in place, with new statements at the front.
 */
import {
  createDocHandover,
  fetchDocumentHandoverQOV,
  getListBillDebtDoc,
  loadDetailsHandoverDoc,
  updateDocHandover,
} from '../../src/api/courier/documentHandovers';
import { dataStatusListDOC } from '../../src/constants/courierStatuses';
import { searchable } from '../../src/utils/texts';
import { people, personOf } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import type { Bill } from './bills';
import { codeOfKey } from './statements';

type Line = { Bill: string; Quantity: number };
/**
 * `from` and `to` are employee codes, and `to` is absent while nobody has been named to receive
 * the statement.
 */
type Handover = {
  code: string;
  status: string;
  from: string;
  to?: string;
  createdAt: number;
  note?: string;
  lines: Line[];
};

const hour = 3_600_000;

/**
 * Newest first: CT260103 is 3 hours old and CT260101 is 43. Their bills run from KV1001790 down to
 * KV1001782, which keeps them apart from the earlier bills that `documentsOf` makes up.
 */
export function createHandovers(): Handover[] {
  const { demo, courier, dispatcher } = people;
  return [
    { status: '01', from: demo.code },
    { status: '02', from: courier.code, to: demo.code },
    { status: '03', from: demo.code, to: dispatcher.code, note: 'Đã nhận đủ chứng từ' },
  ].map((state, n) => ({
    ...state,
    code: `CT${260103 - n}`,
    createdAt: Date.now() - (3 + n * 20) * hour,
    lines: [2, 3, 1].map((Quantity, line) => ({ Bill: `KV${1001790 - n * 3 - line}`, Quantity })),
  }));
}

const nameOf = (code?: string) => code && `${code}-${personOf(code)?.name}`;

export function handoverRecord({ code, status, from, to, createdAt, note, lines }: Handover) {
  // The quantities 2, 3 and 1 add up to 6 documents on 3 bills. They count as received only in
  // status '03', and then in full.
  const qtyDocument = lines.reduce((sum, { Quantity }) => sum + Quantity, 0);
  return {
    dochandoverCode: code,
    statusCode: status,
    status: dataStatusListDOC.find(({ id }) => id === status)?.name,
    created: createdAt,
    bPartnerReceive: nameOf(to),
    bPartnerHandle: nameOf(from),
    qtyDocument,
    qtyDocumentReceived: status === '03' ? qtyDocument : 0,
    qtyBill: lines.length,
    description: note,
    closingDochandover: 'Y',
  };
}

/** The documents of today's deliveries, and of some earlier ones. */
export function documentsOf(bills: Bill[]) {
  // Copies of the first eight bills, so the originals keep their code and delivery time. The codes
  // run from KV1001800 down to KV1001793, delivered 9, 18 and up to 72 hours ago.
  const earlier = bills
    .slice(0, 8)
    .map((bill, n) => ({ ...bill, code: `KV${1001800 - n}`, deliveredAt: Date.now() - (n + 1) * 9 * hour }));
  // Quantity and description go by the position in the joined list, so a bill newly delivered
  // today shifts those of the rows after it.
  return [...bills.filter((bill) => bill.returnsDocuments && bill.deliveredAt), ...earlier].map((bill, n) => ({
    Bill: bill.code,
    DoCode: bill.code.replace('KV1', 'DO5'),
    DateDelivery: bill.deliveredAt!,
    DateExportDelivery: bill.deliveredAt! - 3 * hour,
    Status: 'Đã trả hàng',
    QtyBillDocument: [2, 1, 3, 0][n % 4],
    Address: `${bill.receiver.street}, ${bill.receiver.district.name}`,
    Description: n % 3 === 1 ? 'Hoá đơn cần đóng dấu' : undefined,
    partner: `${bill.sender.code} ${bill.sender.name}`,
  }));
}

export function answerHandovers({ answer }: Answers, { bills, handovers }: { bills: Bill[]; handovers: Handover[] }) {
  const find = (wanted: string) => handovers.find(({ code }) => code === wanted);
  // A bill counts as handed over once it is on a statement of whatever status.
  const isHanded = (bill: string) => handovers.some(({ lines }) => lines.some(({ Bill }) => Bill === bill));

  // A statement is listed for the one who hands it over and for the one who receives it. Both ends
  // of the period are included, and without a status each statement is compared with its own,
  // which lets it through.
  answer(fetchDocumentHandoverQOV, ({ AndroidKey, StartDate, EndDate, StatusDochandover, PageNum, PageSize }) => {
    const listed = handovers
      .filter(({ from, to }) => [from, to].includes(codeOfKey(AndroidKey)))
      .filter(
        ({ createdAt, status }) =>
          createdAt >= StartDate && createdAt <= EndDate && status === (StatusDochandover ?? status),
      );
    const { rows, pages } = pageOf(listed, PageNum, PageSize);
    return { ReturnCode: '200', Data: rows.map(handoverRecord), TotalPage: pages };
  });

  answer(getListBillDebtDoc, ({ SeachPartner = '', StartDate, EndDate, PageNum, PageSize }) => {
    // Filtering comes before paging, so that the page count covers only what is still owed.
    const listed = documentsOf(bills)
      .filter(({ Bill, partner }) => !isHanded(Bill) && searchable(partner).includes(searchable(SeachPartner)))
      .filter(({ DateDelivery }) => DateDelivery >= StartDate && DateDelivery <= EndDate);
    const { rows, pages } = pageOf(listed, PageNum, PageSize);
    return { ReturnCode: '200', Data: rows, TotalPage: pages };
  });

  answer(createDocHandover, ({ AndroidKey, HandoverTime: createdAt, BillDochandover: lines }) => {
    if (!lines.length) return { ReturnCode: '1', ReturnMessage: 'Bảng kê chưa có vận đơn' };
    // One bill that is already on a statement refuses the whole request, and nothing is stored.
    // The answer names the bills concerned.
    const twice = lines.map(({ Bill }) => Bill).filter(isHanded);
    if (twice.length)
      return { ReturnCode: '1', ReturnMessage: 'Vận đơn đã có bảng kê: ', ReturnBillError: twice.join(', ') };
    // With the three initial statements the next code is CT260104, one above the highest of them.
    handovers.unshift({
      code: `CT${260101 + handovers.length}`,
      status: '01',
      from: codeOfKey(AndroidKey),
      createdAt,
      lines,
    });
    return { ReturnCode: '200' };
  });

  // Bills that `documentsOf` doesn't know, such as KV1001790, borrow the street of the bill at the
  // same position. An unknown statement gives no `Data`.
  answer(loadDetailsHandoverDoc, ({ dochandoverCode }) => ({
    ReturnCode: '200',
    Data: find(dochandoverCode)?.lines.map(({ Bill, Quantity }, n) => ({
      Bill,
      DoCode: Bill.replace('KV1', 'DO5'),
      qtyDocument: Quantity,
      Address: documentsOf(bills).find((owed) => owed.Bill === Bill)?.Address ?? bills[n]?.receiver.street,
      dochandoverdetailsID: n + 1,
    })),
  }));

  answer(updateDocHandover, (request) => {
    // The two kinds of update spell the field for the code differently.
    const handover = find('dochandoverCode' in request ? request.dochandoverCode : request.DochandoverCode);
    if (!handover) return { ReturnCode: '1', ReturnMessage: 'Không tìm thấy bảng kê' };
    // The lines sent replace the stored ones, less those marked as deleted.
    if ('BillDochandover' in request) handover.lines = request.BillDochandover.filter(({ Isdelete }) => !Isdelete);
    else {
      // Status '01' clears the receiver. For other statuses the person sent is looked up, and the
      // receiver so far stays if nobody is found.
      const to = request.Status === '01' ? undefined : (personOf(request.BPartnerReceive)?.code ?? handover.to);
      Object.assign(handover, { status: request.Status, note: request.Description, to });
    }
    return { ReturnCode: '200', ReturnMessage: 'Cập nhật bảng kê thành công' };
  });
}
