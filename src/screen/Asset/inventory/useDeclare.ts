import { useRef } from 'react';

import type { Id } from '@/api/client/engine';
import { allPages } from '@/api/client/pages';
import { sectionUpload } from '@/api/common/uploads';
import { postInventory } from '@/api/tickets/assetDeclarations';
import { assetPagesOfEmployee } from '@/api/tickets/assets';
import { useSendOnce } from '@/components/data/lostAnswer';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { dateFormatYMD_hms24h, dayText } from '@/utils/dateTexts';
import { fileNameOf } from '@/utils/fileNameOf';
import { NoAnswer } from '@/utils/refusal';

type Declaration = Parameters<typeof postInventory>[0];

/**
 * Declares like assets: one request for each, followed by the photo. After a failure `onMissing` tells how many are
 * left to declare, so none is stored twice.
 */
export function useDeclare(onMissing: (count: number) => void) {
  const sendOnce = useSendOnce();
  const times = useRef(new Set<string>());
  const stored = useRef(new Set<string>());

  return async (asset: Declaration, count: number, photo: Photo) => {
    const file_name = fileNameOf(photo.uri);
    let missing = count;

    function follow(object_id: Id) {
      stored.current.add(String(object_id));
      missing -= 1;
      const data = { object_type: 'asset_inventory', file_name, object_id } as const;
      const code = `${asset.name} #${object_id}`;
      void outbox.add(sectionUpload('QOV', { section: 'ticket_img_queue', data, photo, code }));
    }

    async function send() {
      times.current.add(asset.employee_check_at);
      const results = await Promise.allSettled(
        Array.from({ length: missing }, async () => follow((await postInventory(asset)).data.id)),
      );
      const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason as unknown] : []));
      if (failures.length > 0) throw failures.find((failure) => failure instanceof NoAnswer) ?? failures[0];
    }

    /** Those that were stored without an answer bear the name, and the time of one of the tries. */
    async function areStored() {
      const held = await allPages(assetPagesOfEmployee, { employeeId: asset.employee_check });
      for (const { id, name, employee_check_at } of held) {
        const isOurs =
          name?.trim() === asset.name.trim() && times.current.has(dayText(employee_check_at, dateFormatYMD_hms24h));
        if (isOurs && !stored.current.has(String(id))) follow(id);
      }
      return missing <= 0;
    }

    await sendOnce(send, areStored).catch((error: unknown) => {
      onMissing(missing);
      throw error;
    });
  };
}
