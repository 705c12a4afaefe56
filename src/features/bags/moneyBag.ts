/*
 * Holds the rows, requests, routes and texts in which the brands' money bags differ, so that a
 * caller can take one entry and work without asking for the brand. The localized texts are looked
 * up once, when the module loads.
 */
import {
  fetchBkPackageBill,
  fetchBkPackageBillQOV,
  loadDetailsPackageBillQov,
  loadDetailsPackageBillQox,
  type CollectionBagBill,
  type CollectionBagRecord,
} from '@/api/courier/moneyBags';
import type { InfoRow } from '@/components/rows/InfoRows';
import { dataStatusPackage } from '@/constants/courierStatuses';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';

/**
 * The check for an empty `value` keeps such an entry from matching a bag that has no status. A bag
 * whose status matches nothing in the list reads 'Đã mở'.
 */
export const statusText = ({ statusBillPackage }: CollectionBagRecord) =>
  dataStatusPackage.find(({ value }) => value && value === statusBillPackage)?.label ?? 'Đã mở';

function rowsWith(amountLabel: string) {
  // Typed by the one field it reads, so the same row object fits both a bag and a bill.
  const sum = { label: amountLabel, value: ({ cod }: Pick<CollectionBagBill, 'cod'>) => numberWithDot(cod) };
  const day = {
    label: 'Ngày tạo:',
    value: ({ createTime }: Pick<CollectionBagBill, 'createTime'>) => dayText(createTime),
  };
  const bagRows: InfoRow<CollectionBagRecord>[] = [
    { label: 'Số vận đơn:', value: ({ countBill }) => countBill },
    sum,
    day,
  ];
  const billRows: InfoRow<CollectionBagBill>[] = [{ label: 'Mã vận đơn:', value: ({ bill }) => bill }, sum, day];
  return { bagRows, billRows };
}

/** What differs between the brands' money bags. */
export const moneyBagBrands = {
  QOV: {
    ...rowsWith('Tổng cước(vnđ):'),
    loadBags: fetchBkPackageBillQOV as typeof fetchBkPackageBill,
    loadBills: loadDetailsPackageBillQov as typeof loadDetailsPackageBillQox,
    // The detail routes take the bag under different names, `data` here and `databill` for QOX, so
    // each name must stay with its route.
    open: (bag: CollectionBagRecord) => navigate('DetailsListBags', { data: bag }),
    billsTitle: localize('chitiettuikien'),
    empty: localize('khongtimthaydanhsachtuikien'),
    isExpress: false,
  },
  QOX: {
    ...rowsWith(`${localize('tongcuoc')} (Vnđ):`),
    loadBags: fetchBkPackageBill,
    loadBills: loadDetailsPackageBillQox,
    open: (bag: CollectionBagRecord) => navigate('DetailsBagQOX', { databill: bag }),
    billsTitle: localize('danhsachvdthutientuikien'),
    empty: undefined,
    isExpress: true,
  },
};
