import { allPages } from '@/api/client/pages';
import { postInventoryHandOver } from '@/api/tickets/assetHandovers';
import { fetchInventoryLo, offeredAssetPages, type AssetInventoryRecord } from '@/api/tickets/assets';
import { recordKind } from '@/components/data/records/kinds';
import { useMake } from '@/components/data/records/make';
import { isSameId } from '@/utils/ids';
import { joined } from '@/utils/joined';
import { amountOf } from '@/utils/numbers';

const tell = ({ r_emp_code, r_emp_name }: Partial<AssetInventoryRecord>) => joined(r_emp_code, r_emp_name);

/** Single assets wait for their receiver, once they have been handed over. */
export const assetHandOver = recordKind(
  {
    name: 'assetHandOver',
    subApp: 'QOV',
    make: postInventoryHandOver,
    about: ({ asset_inventory_id }) => asset_inventory_id,
  },
  async ({ r_emp_code, asset_inventory_id: ids }) => {
    const offered = await allPages(offeredAssetPages, { r_emp_code_temp: r_emp_code, handover_status: 'P,W' });
    const [first, ...rest] = offered.filter(({ id }) => ids.some((sent) => isSameId(sent, id)));
    return first && rest.length === ids.length - 1 ? [first] : [];
  },
  { newBy: 'content', shown: ({ r_manager_code }) => ({ r_manager_code }), tell },
);

/** Its holder has less of the batch then, or none, which is not listed. Nothing tells who has got the rest. */
export const batchHandOver = (employee_id: string) =>
  recordKind(
    { name: 'batchHandOver', subApp: 'QOV', make: postInventoryHandOver, about: ({ batch_code }) => batch_code },
    async ({ batch_code = '' }) => {
      const { data } = await fetchInventoryLo({ employee_id, in_stock: true });
      const batch = data?.find((one) => one.batch_code.toUpperCase() === batch_code.toUpperCase());
      return [batch ?? { batch_code, stock_amount: 0 }];
    },
    {
      newBy: 'list',
      keyOf: ({ stock_amount = 0 }) => amountOf(stock_amount),
      shown: () => ({}),
      tell: ({ batch_code, stock_amount }) => `${batch_code} còn ${stock_amount}`,
    },
  );

export function useHandOver(holder: string, isBatch: boolean) {
  const handOver = useMake(assetHandOver);
  const handOverBatch = useMake(batchHandOver(holder));
  return isBatch ? handOverBatch : handOver;
}
