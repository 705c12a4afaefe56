import { useState } from 'react';

import { owedBillPages, type OwedBillRecord } from '@/api/courier/statements';
import { usePagedList } from '@/components/data/usePagedList';
import { ColorPalette } from '@/constants/tokens';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import { uniqueBy } from '@/utils/uniqueBy';
import type { Span } from '../figures';
import { usePicks } from '../picking';
import { isFree } from './cash';

const pages = Object.assign(
  async (filter: Span & { androidKey: string }, page: number) =>
    owedBillPages({ page, limit: 20, ...filter, imei: await uniqueId() }, page),
  { address: owedBillPages.address },
);

const codeOf = ({ BillNo }: OwedBillRecord) => BillNo;

/** The bills of some days whose money the courier owes, and those of them that are picked for a statement. */
export function useOwedBills({ fromDate, toDate }: Span) {
  const courier = useCourier();
  const loaded = usePagedList(pages, courier && { androidKey: courier.androidKey, fromDate, toDate });
  const list = { ...loaded, items: uniqueBy(loaded.items, codeOf) };
  const { picked, setPicked, isPicked, toggle } = usePicks(codeOf);
  const [areAllPicked, setAllPicked] = useState(false);

  return {
    list,
    setPicked,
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
