import { fetchGetListBillDebt, owedBillPages, type OwedBillRecord } from '@/api/courier/statements';
import { useChange } from '@/components/data/useChange';
import { usePagedList } from '@/components/data/usePagedList';
import { ColorPalette } from '@/constants/tokens';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import { wholeText, type Span } from '../figures';
import { usePicks, type AllPicked } from '../picking';
import { isFree, totalsOf } from './cash';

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

/**
 * Bills that go into a statement with their amounts. Some may have been paid meanwhile, or be in another one. On a line
 * that is too weak to look each of them up, the service alone judges.
 */
export function useFreshBills(show?: (bills: OwedBillRecord[]) => void) {
  const androidKey = useCourier()?.androidKey ?? '';
  return useChange<OwedBillRecord[]>({
    read: async (bills) =>
      (await Promise.all(bills.map(async (bill) => (await findOwedBill(bill.BillNo, androidKey)) ?? bill))).filter(
        isFree,
      ),
    show,
    isUrgent: true,
    restsOn: (bills) => bills.map((bill) => [bill.BillNo, totalsOf([bill])]),
    rows: [
      { label: 'Vận đơn', value: (bills) => bills.map(codeOf).join(', ') },
      { label: 'Tổng tiền (VNĐ)', value: (bills) => wholeText(totalsOf(bills).totalBillAmt) },
    ],
  });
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
