import dayjs from 'dayjs';

import type { DeliveryFilter, DeliveryWorkItem } from '@/api/courier/deliveries';
import type { FilterField } from '@/components/sheets/FilterSheet';

/** The bills of one receiver. */
export type Group = { user: string; bills: DeliveryWorkItem[] };

/** In the order in which the receivers first appear. */
export function groupByReceiver(bills: DeliveryWorkItem[]): Group[] {
  const groups = new Map<string, Group>();
  for (const bill of bills) {
    const { user = '' } = bill;
    const group = groups.get(user);
    if (group) group.bills.push(bill);
    else groups.set(user, { user, bills: [bill] });
  }
  return [...groups.values()];
}

/** What the list draws: each group's header, and below it its bills unless it is folded. */
export const rowsOf = (groups: Group[], folded: ReadonlySet<string>) =>
  groups.flatMap((group) => [group, ...(folded.has(group.user) ? [] : group.bills)]);

export const isLate = ({ dateexpected }: DeliveryWorkItem, now: number) =>
  !!dateexpected && dayjs(dateexpected).valueOf() < now;

export const areaOf = ({ tenphuongxa = '', tenquanhuyen = '', tentinh = '' }: DeliveryWorkItem) =>
  `${tenphuongxa}  ${tenquanhuyen}  ${tentinh}`;

export const addressOf = (bill: DeliveryWorkItem) => `${bill.diachi ?? ''} ${areaOf(bill)}`;

/** The filter as its sheet holds it, with days as "YYYY-MM-DD". */
export type WorklistFilter = { fromExpected?: string; toExpected?: string; isLate?: 'Y'; suCo?: 'Y' | 'N' };

export const filterFields: FilterField<keyof WorklistFilter>[] = [
  { kind: 'days', label: 'Ngày cam kết trả hàng', from: 'fromExpected', to: 'toExpected' },
  { kind: 'options', label: 'Trễ hẹn', name: 'isLate', options: [{ text: 'Chỉ đơn trễ hẹn', value: 'Y' }] },
  {
    kind: 'options',
    label: 'Sự cố',
    name: 'suCo',
    options: [
      { text: 'Có', value: 'Y' },
      { text: 'Không', value: 'N' },
    ],
  },
];

/** What the filter leaves in the list, in a few words. */
export function filterText({ fromExpected, toExpected, isLate: late, suCo }: WorklistFilter) {
  const days = [...new Set([fromExpected, toExpected])].filter(Boolean).map((day) => dayjs(day).format('DD/MM'));
  return [days.join(' - '), late && 'trễ hẹn', suCo && (suCo === 'Y' ? 'có sự cố' : 'không có sự cố')]
    .filter(Boolean)
    .join(', ');
}

/** The filter as the service takes it: from the start of the first day to the end of the last one. */
export const queryOf = ({ fromExpected, toExpected, isLate: late, ...filter }: WorklistFilter): DeliveryFilter => ({
  ...filter,
  fromExpected: fromExpected ? dayjs(fromExpected).startOf('day').valueOf() : undefined,
  toExpected: toExpected ? dayjs(toExpected).endOf('day').valueOf() : undefined,
  isLate: late,
});
