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

  const [start, setStart] = useState(emptyDelivery);
  const own = useOfCode(code, start, record !== undefined);
  const hasToReturn = record?.IsReturndoc === 'Y';
  const returnsDocuments = hasToReturn || own.returnsDocuments;
  const form = useForm(start, deliveryRules(record, returnsDocuments), own.state);
  const places = {
    receiverPlaces: placesOf(receiverCodesOf(record), own.receiverPlaces),
    senderPlaces: own.ownSenderPlaces ?? placesOf([record?.SenderCity, record?.SenderDistrict], own.senderPlaces),
  };
  const customer = useCustomer(undefined, { state: [own.customer, (typed) => own.change({ customer: typed })] });
  const photos = useDeliveryPhotos(code, record !== undefined);
  const distance = useDistance(
    { Bill: code, Type: 'T', cityCode: record?.ReceiverCity, districtCode: record?.ReceiverDistrict },
    record !== undefined,
  );

  async function confirm({ withoutDocuments = false }) {
    if (!courier || !record) throw new Error('The delivery is not complete');
    const confirmation = confirmationOf({
      code,
      bill: record,
      form: { ...form.form, ...places },
      returnsDocuments,
      km: distance.km,
      fee: String(distance.fee),
      androidKey,
      position: position.current,
    });
    const { wardCode = '' } = confirmation;
    const request = withoutDocuments ? { ...confirmation, wardCode } : confirmation;

    const uploads = photos.uploads(courier);
    const send = async (body: typeof request) => (await postPinkBill(body)).errorMessage;
    await decide(record, 'delivery', () => confirmStep('delivery', request, uploads, send, record.Bill));
  }

  function startNext() {
    setStart(nextAfter({ ...form.form, ...places }));
    own.change(emptyDelivery);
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
    payment: async () => record && decide(record, 'transfer', async (now) => paymentOf(code, now)),
    startNext,
  };
}

export type Delivery = ReturnType<typeof useDelivery>;
