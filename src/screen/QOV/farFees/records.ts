import {
  farFeeBillPages,
  getControlCodFee,
  passFeesOn,
  UpdateBillAmtIncurred,
  type FarFeeBillRecord,
  type FeeStatementRow,
} from '@/api/courier/farFees';
import { recordKind } from '@/components/data/records/kinds';
import { numberOf } from '@/utils/numbers';

export const pushesOf = ({ solandaylai }: FarFeeBillRecord) => numberOf(solandaylai);

/** A fee that goes back into a statement. Its bill then counts one more. */
export const pushedBack = (filter: Omit<Parameters<typeof farFeeBillPages>[0], 'page' | 'limit'>) =>
  recordKind(
    {
      name: 'feePushedBack',
      subApp: 'QOV',
      make: UpdateBillAmtIncurred,
      about: ({ ListBill: [{ Bill, Type }] }) => [Bill, Type],
    },
    async ({ ListBill: [{ Bill }] }) =>
      (await farFeeBillPages({ ...filter, bill: Bill, status: undefined }, 1)).items.filter(
        (bill) => pushesOf(bill) > 0,
      ),
    {
      newBy: 'list',
      keyOf: (bill) => [bill.svd, bill.maloaidon, pushesOf(bill)].join(),
      shown: ({ svd, maloaidon }) => ({ ListBill: [{ Bill: svd, Type: maloaidon }] }),
    },
  );

/** A statement that goes on to the next level. What becomes of it there may change its status again. */
export const passedOn = ({ mabangke, matrangthai }: FeeStatementRow, asker: { partnercode?: string }) =>
  recordKind(
    { name: 'feesPassedOn', subApp: 'QOV', make: passFeesOn, about: () => [mabangke, matrangthai] },
    async ({ ControlCodFeeCode: controlcodfee }) => {
      const { data } = await getControlCodFee({ ...asker, controlcodfee, page: 1, limit: 20 });
      return data?.filter((statement) => statement.matrangthai !== matrangthai);
    },
    {
      newBy: 'content',
      keyOf: (statement) => statement.mabangke,
      shown: (statement) => ({ ControlCodFeeCode: statement.mabangke }),
    },
  );
