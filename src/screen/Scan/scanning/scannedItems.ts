import type { ScannedBill, ScannedPackage } from '@/api/courier/warehouseScans';
import { sumOf } from '@/utils/numbers';

export type ScannedItemsReply = { Data?: ScannedBill[]; InoutPack?: ScannedPackage[] };
/** Without `rows` it is not known yet what the tab holds. */
export type ScannedTab = { name: string; rows?: (ScannedBill & ScannedPackage)[] };

/** A bill that has stamps is shown through them alone. */
export function tabsOf(reply: ScannedItemsReply | undefined, search = ''): ScannedTab[] {
  const names = ['Tất cả', 'Mã vận đơn', 'Mã tem kiện'];
  if (!reply) return names.map((name) => ({ name }));

  const matches = (code?: string) => (code ?? '').includes(search.toUpperCase());
  const stamped = new Set(reply.InoutPack?.map((stamp) => stamp.bill_inout_pack));
  const bills = reply.Data?.filter(({ bill }) => !(bill && stamped.has(bill)) && matches(bill)) ?? [];
  const stamps = reply.InoutPack?.filter((stamp) => matches(stamp.pack_number)) ?? [];
  const rows = [[...bills, ...stamps], bills, stamps];
  return names.map((name, tab) => ({ name, rows: rows[tab] }));
}

export type MissingStampSummary = { total: number; data: { bill: string; value: number }[] };

/** The first stamp of a bill says how many there are: "1/3". */
export function missingStamps({ InoutPack }: ScannedItemsReply): MissingStampSummary {
  const missing = new Map<string, number>();
  for (const { bill_inout_pack: bill = '', pack_sequence } of InoutPack ?? []) {
    missing.set(bill, (missing.get(bill) ?? Number(pack_sequence?.split('/')[1])) - 1);
  }
  const data = [...missing].map(([bill, value]) => ({ bill, value })).filter(({ value }) => value > 0);
  return { total: sumOf(data, ({ value }) => value), data };
}
