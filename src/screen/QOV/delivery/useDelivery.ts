import { postPinkBill } from '@/api/courier/deliveries';
import { useOfCode } from '@/components/data/useOfCode';
import type { Places } from '@/components/fields/PlaceFields';
import { useForm } from '@/components/fields/useForm';
import { useCustomer } from '@/features/customer/useCustomer';
import { deliver } from '@/features/delivery/atTheDoor';
import { useDistance } from '@/features/farFee/useDistance';
import { useCourier } from '@/store/useCourier';
import { confirmationOf, deliveryRules, emptyDelivery, placesOf, receiverCodesOf } from './delivery';
import { useBillAtDoor, type GivenBill } from './useBillAtDoor';
import { useDeliveryPhotos } from './useDeliveryPhotos';

/** What the courier says against one bill's own record. */
const ofOneBill = { returnsDocuments: false, senderPlaces: undefined as Places | undefined };

/** A bill at the door: found by its code, with everything that its confirmation takes along. */
export function useDelivery(given?: GivenBill) {
  const courier = useCourier();
  const androidKey = courier?.androidKey ?? '';
  const { bill, position } = useBillAtDoor(androidKey, given);
  const { record } = bill;
  const code = bill.code.trim();

  const own = useOfCode(code, ofOneBill);
  const hasToReturn = record?.IsReturndoc === 'Y';
  const returnsDocuments = hasToReturn || own.returnsDocuments;
  const form = useForm(emptyDelivery, deliveryRules(record, returnsDocuments));
  const places = {
    receiverPlaces: placesOf(receiverCodesOf(record), form.form.receiverPlaces),
    senderPlaces: own.senderPlaces ?? placesOf([record?.SenderCity, record?.SenderDistrict], form.form.senderPlaces),
  };
  const customer = useCustomer();
  const photos = useDeliveryPhotos(code, record !== undefined);
  const distance = useDistance({
    Type: 'T',
    Bill: code,
    cityCode: record?.ReceiverCity,
    districtCode: record?.ReceiverDistrict,
  });

  async function confirm({ withoutDocuments = false }) {
    if (!courier || !record) throw new Error('The delivery is not complete');
    const confirmation = confirmationOf({
      code,
      bill: record,
      form: { ...form.form, ...places },
      customer: customer.code,
      returnsDocuments,
      km: distance.km,
      fee: String(distance.fee),
      androidKey,
      position: position.current,
    });
    if (withoutDocuments) confirmation.wardCode ??= '';

    await deliver('delivery', code, photos.uploads(courier), () => postPinkBill(confirmation));
  }

  /** Empties the form for the next bill, but for the places and what the courier keeps. */
  function startNext() {
    const { keepsReceiver, keepsCustomer } = form.form;
    form.change({ ...places, ...(!keepsReceiver && { receiver: '' }), ...(!keepsCustomer && { paysLater: false }) });
    if (!keepsCustomer) customer.clear();
    own.change(ofOneBill);
    photos.clear();
    distance.clear();
    bill.clear();
  }

  return {
    bill,
    code,
    form,
    own,
    places,
    hasToReturn,
    returnsDocuments,
    customer,
    photos,
    distance,
    confirm,
    startNext,
  };
}

export type Delivery = ReturnType<typeof useDelivery>;
