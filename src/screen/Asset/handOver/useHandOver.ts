import { allPages } from '@/api/client/pages';
import { postInventoryHandOver } from '@/api/tickets/assetHandovers';
import { offeredAssetPages, type AssetInventoryRecord } from '@/api/tickets/assets';
import { recordKind } from '@/components/data/records/kinds';
import { useMake } from '@/components/data/records/make';
import { isSameId } from '@/utils/ids';
import { joined } from '@/utils/joined';

const tell = ({ r_emp_code, r_emp_name }: Partial<AssetInventoryRecord>) => joined(r_emp_code, r_emp_name);

/** The question for what an employee may hand over. */
export const freeAssetsOf = (employeeId: string) =>
  ({ employeeId, asset_type: 2, status: 'C', is_not_handedover: true }) as const;

/** What waits for an employee to accept it. */
const offeredTo = (r_emp_code_temp: string) => allPages(offeredAssetPages, { r_emp_code_temp, handover_status: 'P,W' });

/** Single assets wait for their receiver, once they have been handed over. */
export const assetHandOver = recordKind(
  {
    name: 'assetHandOver',
    subApp: 'QOV',
    make: postInventoryHandOver,
    about: ({ asset_inventory_id }) => asset_inventory_id,
  },
  async ({ r_emp_code, asset_inventory_id: ids }) => {
    const offered = await offeredTo(r_emp_code);
    const [first, ...rest] = offered.filter(({ id }) => ids.some((sent) => isSameId(sent, id)));
    return first && rest.length === ids.length - 1 ? [first] : [];
  },
  { newBy: 'content', shown: ({ r_manager_code }) => ({ r_manager_code }), tell },
);

/** What was taken out of a batch waits there as one more. The stock would not tell: others change it, too. */
const batchHandOver = recordKind(
  {
    name: 'batchHandOver',
    subApp: 'QOV',
    make: postInventoryHandOver,
    about: ({ batch_code }) => batch_code?.toUpperCase(),
  },
  ({ r_emp_code }) => offeredTo(r_emp_code),
  {
    newBy: 'list',
    shown: ({ r_manager_code, quantily }) => ({ r_manager_code, amount: quantily }),
    tell: ({ quantily, ...receiver }) => `số lượng ${quantily}, cho ${tell(receiver)}`,
  },
);

export function useHandOver(isBatch: boolean) {
  const handOver = useMake(assetHandOver);
  const handOverBatch = useMake(batchHandOver);
  return isBatch ? handOverBatch : handOver;
}
