import { useRef } from 'react';

import type { Id } from '@/api/client/engine';
import { sectionUpload } from '@/api/common/uploads';
import {
  createTransportTripCost,
  getTransportTripCostByID,
  getTransportTripCosts,
  updateTransportTripCost,
  type TripCostRecord,
} from '@/api/transport/tripCosts';
import { unlessStored, useSendOnce } from '@/components/data/lostAnswer';
import { newRows } from '@/components/data/recognise';
import { heldFor, releaseFor, submitWithUploads } from '@/components/uploads/submitRecord';
import { amountOf } from '@/utils/numbers';
import { NoAnswer, noneIfRefused } from '@/utils/refusal';
import { formOf, type TripCostDraft } from './costDraft';

type Cost = Omit<TripCostRecord, 'id'>;

/** What tells a cost from another. Two tolls of one trip may well have the same. */
const contentOf = ({ cost_category_id, amount, tax_code = '', invoice_number = '' }: Cost) =>
  JSON.stringify([cost_category_id, amountOf(amount), tax_code.trim(), invoice_number.trim()]);

/** The name under which photos wait for a cost that has no id yet. */
const recordOf = (tripId: Id, content: string) => `tripCost ${tripId} ${content}`;

function newPhotos({ img, cost_category_name: code }: TripCostDraft, object_id?: Id) {
  const now = Date.now();
  return img
    .filter(({ id }) => id === undefined)
    .map((photo, index) => {
      const data = { object_id, img_type: 'trips', object_type: `TRANSPORT_TRIP_COST_${now + index}` } as const;
      return sectionUpload('Driver', { section: 'section_img_driver_app', data, photo, code });
    });
}

async function costsOf(transport_trip_id: Id) {
  const reply = await getTransportTripCosts({ transport_trip_id }).catch(noneIfRefused);
  return reply?.data?.data ?? [];
}

/**
 * Stores each card of a form once. One whose answer is lost is looked for among the costs that the trip did not have
 * before, and that no other card has made.
 */
export function useCreateCosts(tripId: Id) {
  const sendOnce = useSendOnce();
  const memory = useRef({
    before: undefined as TripCostRecord[] | undefined,
    /** By the id of a cost, the card that has made it. */
    makers: new Map<Id, number>(),
    unanswered: [] as { key: number; content: string }[],
    requests: [] as Promise<unknown>[],
  });

  async function create(draft: TripCostDraft, turn: () => Promise<void>) {
    const { before = [], makers, unanswered, requests } = memory.current;
    const { key } = draft;
    const form = formOf(tripId, draft);
    const content = contentOf(form);
    const tries = () => unanswered.filter((one) => one.key === key).map((one) => one.content);

    function send() {
      const request = createTransportTripCost(form).then(
        ({ data: { id } }) => {
          makers.set(id, key);
          return { id, isOutdated: false };
        },
        (error: unknown) => {
          if (error instanceof NoAnswer) unanswered.push({ key, content });
          throw error;
        },
      );
      requests.push(request);
      return request;
    }

    async function find() {
      if (tries().length === 0) return;
      const costs = newRows(await costsOf(tripId), before);
      await Promise.allSettled(requests); // the other cards name theirs
      const cost =
        costs.find(({ id }) => makers.get(id) === key) ??
        costs.find((one) => !makers.has(one.id) && tries().includes(contentOf(one)));
      if (!cost) return;
      makers.set(cost.id, key);
      return { id: cost.id, isOutdated: contentOf(cost) !== content };
    }

    async function submit() {
      await turn();
      const { id, isOutdated } = await sendOnce(send, find);
      // The card may have been corrected since the try that arrived.
      if (isOutdated) await updateTransportTripCost(id, { ...form, img_delete: '' });
      return id;
    }

    await submitWithUploads(recordOf(tripId, tries()[0] ?? content), submit, (id) => newPhotos(draft, id));
  }

  /** All cards go at once, in their order. The first failure is thrown when each has had its answer. */
  return async (drafts: TripCostDraft[], onStored: (draft: TripCostDraft) => void) => {
    memory.current.before ??= await costsOf(tripId);
    let last = Promise.resolve();

    function store(draft: TripCostDraft) {
      const earlier = last;
      let go = () => {};
      last = new Promise((resolve) => (go = resolve));
      // A card without photos has none to keep first, and would overtake the others.
      return create(draft, () => earlier.then(go))
        .finally(go)
        .then(() => onStored(draft));
    }

    const results = await Promise.allSettled(drafts.map(store));
    const failed = results.find((result) => result.status === 'rejected');
    if (failed) throw failed.reason;
  };
}

export function updateCost(tripId: Id, costId: Id, draft: TripCostDraft, deletedPhotos: Id[]) {
  const form = formOf(tripId, draft);

  async function isStored() {
    const { data } = await getTransportTripCostByID(costId);
    return contentOf(data) === contentOf(form) && !data.imgs?.some(({ id }) => deletedPhotos.includes(id));
  }

  const submit = () =>
    updateTransportTripCost(costId, { ...form, img_delete: deletedPhotos.join(',') }).catch(unlessStored(isStored));
  return submitWithUploads('tripCost', submit, newPhotos(draft, costId));
}

/** The photos of a form that was left without an answer follow their cost once the trip lists it. */
export function sendHeldPhotos(tripId: Id, costs: TripCostRecord[]) {
  const newestFirst = costs.filter(({ imgs }) => !imgs?.length).sort((one, other) => Number(other.id) - Number(one.id));
  for (const cost of newestFirst) {
    for (const held of heldFor({ name: recordOf(tripId, contentOf(cost)) })) releaseFor(held, cost.id);
  }
}
