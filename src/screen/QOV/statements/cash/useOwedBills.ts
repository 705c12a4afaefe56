import { fetchGetListBillDebt, owedBillPages, type OwedBillRecord } from '@/api/courier/statements';
import { useChange } from '@/components/data/useChange';
import { usePagedList } from '@/components/data/usePagedList';
import { ColorPalette } from '@/constants/tokens';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import { inTime } from '@/utils/inTime';
import { inTurn } from '@/utils/inTurn';
import { askTwice } from '@/utils/refusal';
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

/** In ms. What has not been looked up by then goes as it was shown, and the service alone judges it. */
const patience = 4000;

/** Each bill as it is now. Looked up all at once, a day's bills would hold up the statement that they go into. */
async function lookAgain(bills: OwedBillRecord[], androidKey: string) {
  const end = Date.now() + patience;
  const turn = inTurn(3);
  async function look(bill: OwedBillRecord) {
    const left = end - Date.now();
    if (left <= 0) return bill;
    const found = inTime(
      askTwice(() => findOwedBill(bill.BillNo, androidKey)),
      left,
    );
    return (await found.catch(() => undefined)) ?? bill;
  }
  return Promise.all(bills.map((bill) => turn(() => look(bill))));
}

/**
 * Bills that go into a statement with their amounts. Some may have been paid meanwhile, or be in another one. `corrected`
 * are the amounts that their user reads.
 */
export function useFreshBills(
  show: (bills: OwedBillRecord[]) => void,
  corrected?: (bills: OwedBillRecord[]) => OwedBillRecord[],
) {
  const androidKey = useCourier()?.androidKey ?? '';
  return useChange<OwedBillRecord[]>({
    read: async (bills) => (await lookAgain(bills, androidKey)).filter(isFree),
    show,
    isUrgent: true,
    restsOn: (bills) => bills.map((bill) => [bill.BillNo, totalsOf([bill])]),
    rows: [
      { label: 'Vận đơn', value: (bills) => bills.map(codeOf).join(', ') },
      { label: 'Tổng tiền (VNĐ)', value: (bills) => wholeText(totalsOf(corrected?.(bills) ?? bills).totalBillAmt) },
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
    choose: setPicked,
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
