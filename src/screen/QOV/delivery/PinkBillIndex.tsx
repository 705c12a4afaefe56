/*
 * Connects the form, photos and bill held by useDelivery to the screen, and decides whether a
 * press on confirm may send. The checks run in a fixed order and stop at the first obstacle;
 * doubts that the courier may overrule open a dialog, which sends when confirmed. After sending,
 * the screen leaves if the route gave a bill, and is otherwise reset for the next one. Payment is
 * a separate way out, to the QR screen.
 */
import { useRef, useState } from 'react';

import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { fetchListComplain } from '@/api/courier/incidents';
import { CodeField } from '@/components/capture/CodeField';
import { useAction, useAsk } from '@/components/data/useAction';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { HeaderStyle2 } from '@/components/headers/HeaderStyle2';
import { FileMultiSelectCamera } from '@/components/photos/FileMultiSelectCamera';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text } from '@/components/text';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { Complaint } from '@/features/delivery/Complaint';
import { DeliveryScreen } from '@/features/delivery/DeliveryScreen';
import { LaterPayment } from '@/features/delivery/LaterPayment';
import { useAgreed } from '@/features/partialDelivery/useAgreed';
import type { ScreenProps } from '@/navigation/params';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { holdDrafts } from '@/platform/outbox/drafts';
import { playSound } from '@/platform/sound';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import { AmountCard } from './AmountCard';
import { needsPhoto } from './delivery';
import { PhotoVerdict } from './PhotoVerdict';
import { ReceiverFields } from './ReceiverFields';
import { useDelivery, type Delivery } from './useDelivery';
import { useListed } from './useListed';

/** What the courier is asked before a delivery goes out that something may be wrong with. */
type Doubt = { title: string; text: string; backText?: string; confirmText?: string; withoutDocuments?: boolean };

/** Confirms the delivery of one bill; without a bill at first, of one after another. */
export default function PinkBillIndex({ route: { params } }: ScreenProps<'PinkBillIndex'>) {
  const given = params?.databill;
  // Decides between the two modes: with a bill from the route the screen closes after one
  // delivery, without one it shows a code field and stays open.
  const mayFollow = !given;
  const delivery = useDelivery(given);
  const { bill, code, form, customer, photos, distance, returnsDocuments } = delivery;
  const { photo, documents, check: photoCheck } = photos;
  const [doubt, setDoubt] = useState<Doubt>();
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  // Passes on a code only while its bill is loading or loaded, so a half-typed one such as
  // 'KV10020' counts as undefined.
  const listed = useListed(bill.record || bill.isLoading ? code : undefined, given);
  const agreed = useAgreed('QOV', listed, mayFollow ? bill.clear : navigationGoBack);

  const [send, sending] = useAction(async ({ leave }, { withoutDocuments }: Pick<Doubt, 'withoutDocuments'>) => {
    try {
      await delivery.confirm({ withoutDocuments });
      void playSound('success');
    } catch (error) {
      void playSound('error');
      // Thrown on after the sound, so that useAction still learns of the failure and startNext is
      // not reached; what was entered stays.
      throw error;
    }
    if (!mayFollow) return leave();
    delivery.startNext();
    scroll.current?.scrollTo({ y: 0 });
  });

  const [check, checking] = useAction(async () => {
    // Once the bill is loaded the whole form has to be valid. Without a record a name that is not
    // blank suffices, as there are no amounts to check yet. A photo is needed either way, so a
    // press without one holds nothing.
    const isTry = photo && (bill.record ? form.isValid() : form.form.receiver.trim());
    if (isTry) holdDrafts(code); // without a signal it may not get any further
    if (!bill.record) {
      // One that has just been typed shows its amounts first.
      if (!(await bill.look())) showErrorMessage(bill.whyNone('Vận đơn không hợp lệ'));
      return;
    }
    // May end the first press just to show whose code it is; the next press goes on. The distance
    // fee further down works the same way.
    if (form.form.paysLater && !(await customer.isSeen())) return;
    // The form is checked first, so the question is not put to a courier who still has fields to
    // correct.
    if (!form.isValid() || (await agreed.isAsked())) return;
    if (required(bill.record.CODAmt)) return scroll.current?.scrollTo({ y: 0 }); // its card says so
    if (!(await distance.isSeen())) return;
    if (needsPhoto(bill.record) && !photo) return showErrorMessage(localize('chupanhvandontruoc'));
    if (returnsDocuments && documents.length === 0) {
      return setDoubt({
        title: 'Chưa có ảnh chứng từ',
        text: 'Vận đơn có chứng từ hoàn về nhưng chưa có ảnh. Bạn có muốn tiếp tục gửi?',
        withoutDocuments: true,
      });
    }
    // Waits for a check that is still running. Just an explicit `success: false` raises the
    // question; without a verdict the delivery goes on.
    const verdict = await photoCheck.awaitCheck();
    if (verdict?.success === false) {
      return setDoubt({
        title: 'Cảnh báo',
        text: `Ảnh không hợp lệ: ${verdict.message ?? ''}. Bạn có muốn tiếp tục gửi?`,
        backText: 'Hủy',
        confirmText: 'Gửi',
      });
    }
    await send({});
  });

  const [pay, isAsking] = useAsk(async ({ leave }) => {
    if (await agreed.isAsked()) return;
    const payment = await delivery.payment();
    // Leaves only when there is payment data to hand over; otherwise the courier stays on the
    // form.
    if (payment) leave(() => navigate('QrPaymentPinkBill', payment));
  });

  return (
    <DeliveryScreen
      scrollRef={scroll}
      header={
        <>
          <HeaderStyle2 title={localize('nhaplienhong')} />
          <WaitingPhotos />
          {mayFollow && <CodeField lookup={bill} />}
        </>
      }
      photo={photo}
      onPhoto={photos.setPhoto}
      // The label may bear the bill's own code.
      doCode={code && [code, given?.sobill, bill.record?.Bill].join(' ')}
      photoNote={
        photo ? <PhotoVerdict {...photoCheck} /> : <Text>Chụp liên hồng có chữ ký người nhận bằng nút bên dưới.</Text>
      }
      end={returnsDocuments && <DocumentPhotos {...photos} />}
      onConfirm={check}
      busy={bill.isLoading || customer.isLoading || distance.isLoading || checking || sending || isAsking}
    >
      {given && <LabelledInput label={localize('mavandon')} value={code} editable={false} />}
      {bill.record && <AmountCard bill={bill.record} retry={delivery.retry} onPay={pay} />}
      <ReceiverFields delivery={delivery} mayKeep={mayFollow} />
      <Complaint load={fetchListComplain} form={form.form} onChange={form.change} {...form.errorOf('complaint')} />
      <LaterPayment form={form.form} onChange={form.change} customer={customer.field} mayKeep={mayFollow} />
      <AgreeCancelDialog {...agreed.question} />
      <AgreeCancelDialog
        title=""
        text=""
        {...doubt}
        visible={!!doubt}
        onClose={() => setDoubt(undefined)}
        onConfirm={() => {
          setDoubt(undefined);
          // `doubt` here is still the question that was answered, since the state set above takes
          // effect with the next render. So withoutDocuments is passed on although the dialog is
          // already closing.
          return send({ withoutDocuments: doubt?.withoutDocuments });
        }}
      />
    </DeliveryScreen>
  );
}

/**
 * A single photo is wrapped in a list, so that one taken and several picked go through the same
 * addDocuments.
 */
const DocumentPhotos = ({ documents, addDocuments, removeDocument }: Delivery['photos']) => (
  <PhotoCard
    title="Ảnh chứng từ"
    empty="Không có dữ liệu"
    photos={documents.map(({ uri }) => uri)}
    onRemove={removeDocument}
    button={
      <FileMultiSelectCamera multi setImageUrl={(document) => addDocuments([document])} setImageArrUrl={addDocuments} />
    }
  />
);
