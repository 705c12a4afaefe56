/*
 * Joins one bill, found by its code, with the courier's form, customer, photos and distance. The
 * found record settles the rules and the places that the form starts from, while what the courier
 * enters is kept under the bill's code. `confirm` and `payment` both go through `decide`, so they
 * work on the bill that it hands back and not on the one first shown. `startNext` carries part of
 * the form over and clears the rest for another bill.
 */
import { useState } from 'react';

import { postPinkBill } from '@/api/courier/deliveries';
import { useOfCode } from '@/components/data/useOfCode';
import { useForm } from '@/components/fields/useForm';
import { confirmStep } from '@/features/billPhotos/confirmStep';
import { useCustomer } from '@/features/customer/useCustomer';
import { useCourier } from '@/store/useCourier';
import { useDistance } from '../farFees/useDistance';
import {
  confirmationOf,
  deliveryRules,
  emptyDelivery,
  nextAfter,
  paymentOf,
  placesOf,
  receiverCodesOf,
} from './delivery';
import { useBillAtDoor, type GivenBill } from './useBillAtDoor';
import { useDeliveryPhotos } from './useDeliveryPhotos';

/** A bill at the door: found by its code, with everything that its confirmation takes along. */
export function useDelivery(given?: GivenBill) {
  const courier = useCourier();
  const androidKey = courier?.androidKey ?? '';
  const { bill, decide, position, retry } = useBillAtDoor(androidKey, given);
  const { record } = bill;
  const code = bill.code.trim();

  // Names the kept drafts: a given bill has its own, by `docode` or else `sobill`, while all typed
  // bills share one name.
  const draft = (given && (given.docode || given.sobill)) || 'of typed bills';
  const [start, setStart] = useState(emptyDelivery);
  const own = useOfCode(code, start, record !== undefined, `QOV receiver ${draft}`);
  // The bill can demand documents, and the courier can only add to that: with 'Y' his own choice
  // changes nothing.
  const hasToReturn = record?.IsReturndoc === 'Y';
  const returnsDocuments = hasToReturn || own.returnsDocuments;
  const form = useForm(start, deliveryRules(record, returnsDocuments), own.state);
  // Takes the bill as a parameter because `confirm` runs it again on a newer one. The courier's
  // own sender address wins over whatever the bill names.
  const placesIn = (found: typeof record, chosen: Pick<typeof own, 'receiverPlaces' | 'senderPlaces'>) => ({
    receiverPlaces: placesOf(receiverCodesOf(found), chosen.receiverPlaces),
    senderPlaces: own.ownSenderPlaces ?? placesOf([found?.SenderCity, found?.SenderDistrict], chosen.senderPlaces),
  });
  const places = placesIn(record, own);
  const customer = useCustomer(undefined, { state: [own.customer, (typed) => own.change({ customer: typed })] });
  const photos = useDeliveryPhotos(code, record !== undefined, draft);
  const distance = useDistance(
    { Bill: code, Type: 'T', cityCode: record?.ReceiverCity, districtCode: record?.ReceiverDistrict },
    record !== undefined,
    `QOV far delivery ${draft}`,
  );

  async function confirm({ withoutDocuments = false }) {
    if (!courier || !record) throw new Error('The delivery is not complete');
    const uploads = photos.uploads(courier);
    await decide(record, (now) => {
      const confirmation = confirmationOf({
        code,
        bill: now,
        form: { ...form.form, ...placesIn(now, places) }, // the shop may have corrected the address
        returnsDocuments,
        km: distance.km,
        fee: String(distance.fee),
        androidKey,
        position: position.current,
      });
      // Without a ward `wardCode` is undefined; a request without documents carries an empty
      // string in its place.
      const { wardCode = '' } = confirmation;
      const request = withoutDocuments ? { ...confirmation, wardCode } : confirmation;
      const send = async (body: typeof request) => (await postPinkBill(body)).errorMessage;
      return confirmStep('delivery', request, uploads, send, now.Bill);
    });
  }

  // The places go along as they are shown, so a corrected sender address lives on in
  // `senderPlaces` although `nextAfter` empties `ownSenderPlaces`.
  function startNext() {
    setStart(nextAfter({ ...form.form, ...places }));
    own.clear();
    photos.clear();
    distance.clear();
    bill.clear();
  }

  return {
    bill,
    retry,
    code,
    form,
    places,
    hasToReturn,
    returnsDocuments,
    customer,
    photos,
    distance,
    confirm,
    /** Answers what the payment by bank transfer needs to know. */
    payment: async () => record && decide(record, async (now) => paymentOf(code, now)),
    startNext,
  };
}

export type Delivery = ReturnType<typeof useDelivery>;
