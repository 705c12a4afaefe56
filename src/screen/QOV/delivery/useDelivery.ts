import { useEffect, useEffectEvent, useRef } from 'react';

import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm, UPLOAD_SECTIONS } from '@/api/courier/billPhotos';
import { fetchDetailsPink, postPinkBill, type DeliveryWorkItem } from '@/api/courier/deliveries';
import { controlCodFeeKm } from '@/api/courier/prices';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import { useForm } from '@/components/fields/useForm';
import { useIsInFront } from '@/components/overlay/Overlay';
import type { PickedPhotoFile } from '@/components/photos/FileMultiSelectCamera';
import { photosOfLastTry, submitWithPhotos } from '@/features/billPhotos/submitWithPhotos';
import { uniqueId } from '@/platform/device';
import type { Photo } from '@/platform/images';
import { currentPosition } from '@/platform/location';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { confirmationOf, deliveryRules, emptyDelivery, placesOf } from './delivery';
import { useCustomer } from './LaterPayment';
import { usePhotoCheck } from './usePhotoCheck';

/** What the courier adds for one bill alone. */
const ofOneBill = {
  photo: undefined as Photo | undefined,
  documents: [] as Photo[],
  returnsDocuments: false,
  km: '',
};

/** A bill at the door: found by its code, with everything that its confirmation takes along. */
export function useDelivery(given?: Pick<DeliveryWorkItem, 'docode' | 'sobill'>) {
  const courier = useCourier();
  const androidKey = courier?.androidKey ?? '';

  const bill = useLookup(async (code, isRead) => {
    try {
      return await fetchDetailsPink({ Bill: code, androidKey, imKey: await uniqueId() });
    } catch (error) {
      const isTyped = !given && !isRead;
      if (!isTyped || !(error instanceof Refusal) || error.reply.IsImport !== false) throw error;
      throw new Refusal('Vận đơn chưa nhập liệu, vui lòng nhập liệu rồi thử lại!', error.reply);
    }
  });
  const { record } = bill;
  const code = bill.code.trim();

  const own = useOfCode(code, ofOneBill);
  const hasToReturn = record?.IsReturndoc === 'Y';
  const returnsDocuments = hasToReturn || own.returnsDocuments;
  const form = useForm(emptyDelivery, deliveryRules(record, returnsDocuments));
  const customer = useCustomer();
  const photoCheck = usePhotoCheck(own.photo);

  // The fee belongs to the bill as well as to the distance.
  const distance = own.km && `${own.km} km, ${code}`;
  const distanceFee = useLookup(
    async () => {
      try {
        const { Cod = 0 } = await controlCodFeeKm({
          km: Number(own.km),
          Bill: code,
          Type: 'T',
          cityCode: record?.ReceiverCity,
          districtCode: record?.ReceiverDistrict,
        });
        return String(Cod);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        showErrorMessage(error.message);
        return '0';
      }
    },
    { silent: true }, // the confirmation fails when it needs the fee
  );
  const fee = distanceFee.code === distance ? distanceFee.record : undefined;

  const position = useRef<Awaited<ReturnType<typeof currentPosition>>>(undefined);

  const visit = useEffectEvent(() => {
    void bill.refresh(given?.docode || given?.sobill);
    currentPosition().then(
      (found) => (position.current = found),
      () => {},
    );
  });
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) visit();
  }, [isInFront, given]);

  const takeAddress = useEffectEvent(() => {
    if (!record) return;
    const { ReceiverCity, ReceiverDistrict, ReceiverWard, SenderCity, SenderDistrict } = record;
    form.change(({ receiverPlaces, senderPlaces }) => ({
      receiverPlaces: placesOf([ReceiverCity, ReceiverDistrict, ReceiverWard], receiverPlaces),
      senderPlaces: placesOf([SenderCity, SenderDistrict], senderPlaces),
    }));
  });
  useEffect(() => takeAddress(), [record]);

  // A try may have broken off, as when the phone closed the app: its photos go along with the next one.
  const takeUpPhotos = useEffectEvent(async () => {
    const tried = await photosOfLastTry('delivery', code);
    const isDocument = ({ object }: (typeof tried)[number]) => object === UPLOAD_SECTIONS.documents.object;
    own.change(({ photo, documents }) => ({
      photo: photo ?? tried.findLast((one) => !isDocument(one)),
      documents: documents.length > 0 ? documents : tried.filter(isDocument),
    }));
  });
  const isFound = record !== undefined;
  useEffect(() => {
    if (isFound) takeUpPhotos().catch(console.warn);
  }, [isFound, code]);

  const addDocuments = (files: PickedPhotoFile[]) =>
    own.change(({ documents }) => ({
      documents: [...documents, ...files.map(({ uri, file: { name, type } }) => ({ uri, fileName: name, type }))],
    }));

  async function confirm({ withoutDocuments = false }) {
    const knownFee = await (distance ? distanceFee.look(distance) : '');
    if (!courier || !record || knownFee === undefined) throw new Error('The delivery is not complete');

    const { photo, documents } = own;
    const forms = [
      ...(photo ? [billPhotoForm('signedCopy', photo, courier, { bill: code })] : []),
      ...documents.map((document) => billPhotoForm('documents', document, courier, { bill: code })),
    ];
    const confirmation = confirmationOf({
      code,
      bill: record,
      form: form.form,
      customer: customer.code.trim(),
      returnsDocuments,
      km: own.km,
      fee: knownFee,
      androidKey,
      position: position.current,
    });
    if (withoutDocuments) confirmation.wardCode ??= '';

    return submitWithPhotos({
      record: 'delivery',
      bills: [code],
      photos: forms.map(billPhoto),
      submit: () => postPinkBill(confirmation),
    });
  }

  /** Empties the form for the next bill, but for what the courier keeps. */
  function startNext() {
    const { keepsReceiver, keepsCustomer } = form.form;
    if (!keepsReceiver) form.change({ receiver: '' });
    if (!keepsCustomer) {
      form.change({ paysLater: false });
      customer.clear();
    }
    own.change(ofOneBill);
    bill.clear();
  }

  return {
    bill,
    code,
    form,
    own,
    addDocuments,
    hasToReturn,
    returnsDocuments,
    customer,
    photoCheck,
    distanceFee: { value: fee, isLoading: distanceFee.isLoading, look: () => distanceFee.look(distance) },
    confirm,
    startNext,
  };
}

export type Delivery = ReturnType<typeof useDelivery>;
