/*
 * Gives the shared partial delivery code one set of calls per brand, so that hooks and lists pick
 * an entry by `Brand` and need no branches of their own. A bill is found with `findBill`, a
 * request goes out through `send`, its answer is read from `pages`, and `complete` ends it. Each
 * entry adapts the arguments of its own endpoints, dropping those it does not need.
 */
import { fetchDetailsPink, type BillAmounts } from '@/api/courier/deliveries';
import { scanPinkBillQOX } from '@/api/courier/expressDeliveries';
import * as api from '@/api/courier/partialDeliveries';
import type { StepName } from '@/features/billPhotos/billSteps';
import { fileAsBase64 } from '@/platform/files';
import { navigate } from '@/navigation/ref';
import type { Brand } from '@/store/favourites';

type PartialDeliveryBrand = {
  pages: typeof api.partialDeliveryPages;
  open: (request: api.PartialDeliveryRequest) => void;
  findBill: (Bill: string, androidKey: string) => Promise<BillAmounts>;
  send: typeof api.sendRequestBill;
  complete: (key: string, photos: { uri: string }[]) => Promise<unknown>;
  /** What its bill has gone through once it is completed. */
  step: StepName;
  /** A request needs a photo, and so does its completion. */
  needsPhotos: boolean;
};

/** What differs between the brands' partial deliveries. */
export const partialDeliveryBrands: Record<Brand, PartialDeliveryBrand> = {
  QOV: {
    pages: api.partialDeliveryPagesQOV,
    open: (data) => navigate('GH1PRequest', { data }),
    findBill: (Bill, androidKey) => fetchDetailsPink({ Bill, androidKey }),
    send: api.sendRequestBillQOV,
    complete: (ticket_key) => api.confirmApartBillQOV({ ticket_key }),
    step: 'delivery',
    needsPhotos: false,
  },
  QOX: {
    pages: api.partialDeliveryPages,
    open: (data) => navigate('GH1PRequestQOX', { data, action: 'show', type: data.status }),
    // The device key that callers pass to either brand is left out here.
    findBill: (Bill) => scanPinkBillQOX({ Bill }),
    send: api.sendRequestBill,
    // Just the first photo is sent, as base64. `first!` relies on the caller having checked
    // `needsPhotos`: with an empty list, reading `uri` would throw.
    complete: async (key, [first]) => api.confirmApartBill({ base64_img: await fileAsBase64(first!.uri) }, key),
    step: 'expressDelivery',
    needsPhotos: true,
  },
};
