/*
 * Turns bag and bill records into the labelled values that info rows show, and the status code of
 * a bag into its label. Both row lists share one amount row, so a change to it reaches bags and
 * bills alike.
 */
import type { CollectionBagBill, CollectionBagRecord } from '@/api/courier/moneyBags';
import type { InfoRow } from '@/components/rows/InfoRows';
import { dataStatusPackage } from '@/constants/courierStatuses';
import { dayText } from '@/utils/dateTexts';
import { numberWithDot } from '@/utils/numbers';

/**
 * Entries without a value are skipped, so a bag without a status cannot match one. It falls
 * through to 'Đã mở', as does any code that is not in the list.
 */
export const statusText = ({ statusBillPackage }: CollectionBagRecord) =>
  dataStatusPackage.find(({ value }) => value && value === statusBillPackage)?.label ?? 'Đã mở';

/**
 * Asks for nothing but cod, which is why it fits the rows of both record types.
 */
const amount = { label: 'Tổng cước(vnđ):', value: ({ cod }: Pick<CollectionBagBill, 'cod'>) => numberWithDot(cod) };

export const bagRows: InfoRow<CollectionBagRecord>[] = [
  { label: 'Số vận đơn:', value: ({ countBill }) => countBill },
  amount,
  { label: ' Ngày tạo:', value: ({ createTime }) => dayText(createTime) },
];

export const billRows: InfoRow<CollectionBagBill>[] = [
  { label: 'Mã vận đơn:', value: ({ bill }) => bill },
  amount,
  { label: 'Ngày tạo:', value: ({ createTime }) => dayText(createTime) },
];
