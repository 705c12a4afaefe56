import { fetchGetListBillDebt, owedBillPages, type OwedBillRecord } from '@/api/courier/statements';
import { usePagedList } from '@/components/data/usePagedList';
import { ColorPalette } from '@/constants/tokens';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import type { Span } from '../figures';
import { usePicks, type AllPicked } from '../picking';
import { isFree } from './cash';

const pages = Object.assign(
  async (filter: Span & { androidKey: string }, page: number) =>
    owedBillPages({ page, limit: 20, ...filter, imei: await uniqueId() }, page),
  { address: owedBillPages.address },
);

const codeOf = ({ BillNo }: OwedBillRecord) => BillNo;

export async function findOwedBill(bill: string, androidKey: string) {
  const now = Date.now();
  const { BillList } = await fetchGetListBillDebt({ pagenum: 1, androidKey, fromDate: now, toDate: now, bill });
  return BillList?.[0];
}

/** The bills of some days whose money the courier owes, and those of them that are picked for a statement. */
export function useOwedBills({ fromDate, toDate }: Span, [areAllPicked, setAllPicked]: AllPicked) {
  const courier = useCourier();
  const list = usePagedList(pages, courier && { androidKey: courier.androidKey, fromDate, toDate }, {
    keyOf: codeOf,
    keepsRows: false,
  });
  const { picked, setPicked, isPicked, toggle } = usePicks(codeOf);

  return {
    list,
    /** What can be sent, as it was last listed. */
    chosen: picked.map((bill) => list.items.find(({ BillNo }) => BillNo === bill.BillNo) ?? bill).filter(isFree),
    cardOf: (bill: OwedBillRecord) => ({
      title: bill.BillNo,
      isPicked: isPicked(bill),
      onToggle: isFree(bill) ? () => toggle(bill) : undefined,
    }),
    allButton: {
      title: areAllPicked ? 'Bỏ chọn tất cả' : 'Chọn tất cả',
      color: ColorPalette.black,
      textColor: ColorPalette.kavora,
      onPress() {
        setAllPicked(!areAllPicked);
        setPicked(areAllPicked ? [] : list.items);
      },
    },
  };
}
