import type { Id } from '@/api/client/engine';
import { sectionUpload } from '@/api/common/uploads';
import { createTransportTripCost, getTransportTripCosts } from '@/api/transport/tripCosts';
import { recordKind } from '@/components/data/records/kinds';
import { useMakeAll } from '@/components/data/records/make';
import { dropUploads, heldOf, recordId, releaseUploads } from '@/components/data/records/uploads';
import { outbox } from '@/platform/outbox';
import { amountOf, numberWithCommas } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { formOf, type TripCostDraft } from './costDraft';
import { changingCosts } from './statement';

/** Two tolls of one trip may well be alike. */
export const newCost = recordKind(
  {
    name: 'tripCost',
    subApp: 'Driver',
    make: createTransportTripCost,
    about: ({ transport_trip_id }) => transport_trip_id,
  },
  async ({ transport_trip_id }) => (await getTransportTripCosts({ transport_trip_id })).data?.data,
  {
    newBy: 'list',
    shown: ({ cost_type_id, cost_category_id, tax_code, invoice_number, amount }) => ({
      cost_type_id,
      cost_category_id,
      tax_code,
      invoice_number,
      amount,
    }),
    tell: ({ cost_category_name = '', amount }) => `${cost_category_name} ${numberWithCommas(amountOf(amount) || 0)}`,
  },
);

function newPhotos({ img, cost_category_name: code }: TripCostDraft, object_id: Id) {
  const now = Date.now();
  return img
    .filter(({ id }) => id === undefined)
    .map((photo, index) => {
      const data = { object_id, img_type: 'trips', object_type: `TRANSPORT_TRIP_COST_${now + index}` } as const;
      return sectionUpload('Driver', { section: 'section_img_driver_app', data, photo, code });
    });
}

export function useCreateCosts(tripId: Id) {
  const makeAll = useMakeAll(newCost);

  return (drafts: TripCostDraft[], onStored: (draft: TripCostDraft) => void) =>
    changingCosts(tripId, () =>
      makeAll(
        drafts.map((draft) => ({ args: [formOf(tripId, draft)], uploads: newPhotos(draft, recordId) })),
        (_, index) => onStored(drafts[index]!),
      ),
    );
}

const changeOf = (costId: Id) => ({ id: `change of cost ${costId}` });

/** New photos are safe before the change goes, and follow it. Without an answer they wait for the next try. */
async function sendChange(costId: Id, draft: TripCostDraft, send: () => Promise<unknown>) {
  const change = changeOf(costId);
  const photos = await Promise.all(newPhotos(draft, costId).map((photo) => outbox.hold(photo, change.id)));
  await dropUploads(heldOf(change).filter(({ id }) => !photos.includes(id)));
  try {
    await send();
  } catch (error) {
    if (error instanceof Refusal) await dropUploads(heldOf(change));
    throw error;
  }
  releaseUploads(heldOf(change));
}

let lastChange: Promise<void> | undefined;
export const updateCost = (tripId: Id, ...change: Parameters<typeof sendChange>) =>
  (lastChange = changingCosts(tripId, () => sendChange(...change)));

/**
 * The cost itself is there: whoever gives its change up after a lost answer still leaves the photos with it. One that
 * is under way may yet be refused, and its photos with it.
 */
export async function sendPhotosOf(costId: Id) {
  await lastChange?.catch(() => undefined);
  releaseUploads(heldOf(changeOf(costId)));
}
