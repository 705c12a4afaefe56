import dayjs from 'dayjs';

import type { DeliveryFilter, DeliveryWorkItem } from '@/api/courier/deliveries';
import type { FilterField } from '@/components/sheets/filterFields';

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
