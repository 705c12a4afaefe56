import { allPages } from '@/api/client/pages';
import { fetchGetListBillDebt, owedBillPages, type OwedBillRecord } from '@/api/courier/statements';
import { useAsk } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { usePagedList } from '@/components/data/usePagedList';
import { ColorPalette } from '@/constants/tokens';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import { dateFormatYMD, dayText, nowDate } from '@/utils/dateTexts';
import { pickedPeriod } from '@/utils/days';
import { inTime } from '@/utils/inTime';
import { askTwice } from '@/utils/refusal';
import { uniqueBy } from '@/utils/uniqueBy';
import { spanOf, wholeText, type Span } from '../figures';
import { usePicks, type AllPicked } from '../picking';
import { dateOf, isFree, totalsOf } from './cash';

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

/** In ms. What has not been found by then goes as it was shown, and the service alone judges it. */
const patience = 10_000;

/** Each bill as it is listed now, among those of its days. */
async function lookAgain(bills: OwedBillRecord[], androidKey: string) {
  const days = bills.map((bill) => dayText(dateOf(bill), dateFormatYMD) || nowDate()).sort();
  const filter = { androidKey, ...spanOf(pickedPeriod(days[0]!, days.at(-1))) };
  const listed: OwedBillRecord[] = [];
  const find = (bill: OwedBillRecord) => listed.find(({ BillNo }) => BillNo === bill.BillNo);

  async function read(page = 1) {
    const { items, isLast } = await askTwice(() => pages(filter, page));
    listed.push(...items);
    if (!isLast && !bills.every(find)) await read(page + 1);
  }
  await inTime(read(), patience).catch(() => {});
  return bills.map((bill) => find(bill) ?? bill);
}

/**
 * Bills that go into a statement with their amounts. Some may have been paid meanwhile, or be in another one. `corrected`
 * are the amounts that their user reads.
 */
export function useFreshBills(
  shown: OwedBillRecord[],
  show: (bills: OwedBillRecord[]) => void,
  corrected?: (bills: OwedBillRecord[]) => OwedBillRecord[],
) {
  const sumOf = (bills: OwedBillRecord[]) => wholeText(totalsOf(corrected?.(bills) ?? bills).totalBillAmt);
  const sumIn = (bills: OwedBillRecord[], code: string) => {
    const bill = bills.find(({ BillNo }) => BillNo === code);
    return bill && sumOf([bill]);
  };
  const androidKey = useCourier()?.androidKey ?? '';
  return useChange<OwedBillRecord[]>({
    read: async (bills) => (await lookAgain(bills, androidKey)).filter(isFree),
    show,
    rows: [
      ...shown.map(({ BillNo }) => ({ label: BillNo, value: (bills: OwedBillRecord[]) => sumIn(bills, BillNo) })),
      { label: 'Tổng tiền (VNĐ)', value: sumOf },
    ],
  });
}

/** The bills of some days whose money the courier owes, and those of them that are picked for a statement. */
export function useOwedBills({ fromDate, toDate }: Span, [areAllPicked, setAllPicked]: AllPicked) {
  const courier = useCourier();
  const filter = courier && { androidKey: courier.androidKey, fromDate, toDate };
  const list = usePagedList(pages, filter, { keyOf: codeOf, keepsRows: false });
  const { picked, setPicked, isPicked, toggle } = usePicks(codeOf);

  // Those of the pages below count, too: their money would be missing from the statement.
  const [pickAll, isPickingAll] = useAsk(async () => {
    setPicked(filter && list.hasMore ? uniqueBy(await allPages(pages, filter), codeOf) : list.items);
    setAllPicked(true);
  });

  function pickNone() {
    setPicked([]);
    setAllPicked(false);
  }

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
      onPress: areAllPicked ? pickNone : pickAll,
    },
    isPickingAll,
  };
}
