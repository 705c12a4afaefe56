/*
 * Describes a new document statement by its content, so that it can be found among those the
 * service holds. The loader narrows the statements by their number of documents, then fetches the
 * lines of those left, because the bills decide. `shown` puts a stored statement into the shape of
 * the request.
 */
import { createDocHandover, fetchDocumentHandoverQOV, loadDetailsHandoverDoc } from '@/api/courier/documentHandovers';
import { recordKind } from '@/components/data/records/kinds';
import { dataFilterBK } from '@/utils/days';
import { spanOf } from '../figures';

/** A bill can be in one statement only. The bills are loaded of those with as many documents. */
export const newHandover = recordKind(
  {
    name: 'documentStatement',
    subApp: 'QOV',
    make: createDocHandover,
    // Sorted, so the order in which bills were picked makes no difference.
    wish: ({ BillDochandover }) => BillDochandover.map(({ Bill }) => Bill).sort(),
    stamps: ['HandoverTime'],
  },
  async ({ AndroidKey, DocQuantity }) => {
    const { fromDate: StartDate, toDate: EndDate } = spanOf(dataFilterBK()[0]!);
    const days = { StartDate, EndDate };
    const asked = { PageNum: 1, PageSize: 20, AndroidKey, ...days, StatusDochandover: '01' };
    const { Data = [] } = await fetchDocumentHandoverQOV(asked);
    // The count may come as text, and '5' would not equal 5 without the conversion. Each match
    // costs a request for its lines, so this filter runs first.
    const alike = Data.filter(({ qtyDocument }) => Number(qtyDocument) === DocQuantity);
    return Promise.all(
      alike.map(async (handover) => {
        const { dochandoverCode } = handover;
        const { Data: lines = [] } = await loadDetailsHandoverDoc({ dochandoverCode, AndroidKey, pageSize: 999 });
        return { ...handover, lines };
      }),
    );
  },
  {
    newBy: 'content',
    keyOf: ({ dochandoverCode }) => dochandoverCode,
    shown: ({ qtyDocument, lines }, { BillDochandover }) => ({
      DocQuantity: qtyDocument,
      BillQuantity: lines.length,
      BillDochandover: BillDochandover.map((sent) => {
        // Looked up in the order that was sent. A bill missing from the statement yields undefined
        // for both fields, which cannot pass for the sent ones.
        const line = lines.find(({ Bill }) => Bill === sent.Bill);
        return { Bill: line?.Bill, Quantity: line?.qtyDocument };
      }),
    }),
    // Gives, for example, "BK1 (KV1, KV2)": the code with its bills.
    tell: ({ dochandoverCode, lines }) => `${dochandoverCode} (${lines.map(({ Bill }) => Bill).join(', ')})`,
  },
);
