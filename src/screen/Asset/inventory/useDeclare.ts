import { allPages } from '@/api/client/pages';
import { sectionUpload } from '@/api/common/uploads';
import { postInventory } from '@/api/tickets/assetDeclarations';
import { assetPagesOfEmployee } from '@/api/tickets/assets';
import { recordKind } from '@/components/data/records/kinds';
import { useMakeAll } from '@/components/data/records/make';
import { recordId } from '@/components/data/records/uploads';
import type { Photo } from '@/platform/images';

type Declaration = Parameters<typeof postInventory.carryOut>[0];

/** Whoever declares like assets sends one request for each; the time of the press is the same for all. */
export const newAsset = recordKind(
  { name: 'asset', subApp: 'QOV', make: postInventory, stamps: ['employee_check_at', 'handover_time'] },
  ({ employee_check: employeeId }) => allPages(assetPagesOfEmployee, { employeeId }),
  {
    newBy: ({ created_at }) => created_at,
    shown: ({ name, value_asset }) => ({ name, value_asset }),
    tell: ({ name }) => name ?? '',
  },
);

/**
 * Declares like assets: one request for each, followed by the photo. When some fail, `onMissing` tells how many are left
 * to declare, so none is stored twice.
 */
export function useDeclare(onMissing: (count: number) => void) {
  const makeAll = useMakeAll(newAsset);

  return async (asset: Declaration, count: number, photo: Photo) => {
    const file_name = photo.fileName || photo.uri.split('/').at(-1)!;
    const data = { object_type: 'asset_inventory', file_name, object_id: recordId } as const;
    const uploads = [sectionUpload('QOV', { section: 'ticket_img_queue', data, photo, code: asset.name })];
    let missing = count;
    try {
      await makeAll(
        Array.from({ length: count }, () => ({ args: [asset], uploads })),
        () => (missing -= 1),
      );
    } catch (error) {
      if (missing < count) onMissing(missing);
      throw error;
    }
  };
}
