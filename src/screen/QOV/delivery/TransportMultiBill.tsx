/*
 * Gathers bills by scanning, typing or picking from the pending ones, and sends them together for
 * one receiver. `useManyBills` holds the list, the name and the shared photo, while the screen
 * itself only remembers which overlay is open. Confirming takes two stages: `ask` checks
 * everything and opens the question, then `send` checks again, since the list may have grown
 * meanwhile, and delivers. Whatever the service did not accept goes back into the list through
 * `goOn`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CodeField } from '@/components/capture/CodeField';
import { useAction, useAsk } from '@/components/data/useAction';
import { codesComeFirst } from '@/components/fields/scanner';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { FormScreen } from '@/components/screen/FormScreen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { BillRow } from './BillRow';
import { CorrectionSheet } from './CorrectionSheet';
import { deliverTogether } from './deliverTogether';
import { failAloud, needsSecondCode, obstacleOf, totalsOf } from './manyBills';
import { PendingBills } from './PendingBills';
import { TotalBoxes } from './TotalBoxes';
import { useManyBills } from './useManyBills';

/** What lies above the screen, and for which bill. */
type Open = { what: 'sending' | 'pending' | 'removal' | 'correction'; bill?: string };

/** Delivers several bills to one receiver. Those that the service refuses stay, with the reason. */
export default function TransportMultiBill() {
  const courier = useCourier();
  const { items, readCodes, receiver, photo, enter, ...bills } = useManyBills();
  const [open, setOpen] = useState<Open>();
  const close = () => setOpen(undefined);
  // Looked up anew at each render, so the sheet shows the current amounts. It is undefined when
  // the overlay concerns no single bill or the bill has left the list, and the correction sheet
  // then stays away.
  const chosen = items.find(({ bill }) => bill === open?.bill);

  /** The code that still stands in its field counts, too, so the list is complete only once that has been looked up. */
  async function complete() {
    // The check uses the list that `settled` returns, because `items` of this render may lack a
    // bill that was only now looked up. The result is undefined both without a list and with an
    // obstacle, and callers stop on either.
    const list = await bills.settled();
    const obstacle = list && obstacleOf(list.items, { receiver, photo, readCodes: list.readCodes });
    if (obstacle) showErrorMessage(obstacle);
    return obstacle ? undefined : list?.items;
  }

  const [ask, isAsking] = useAsk(async () => {
    if (await complete()) setOpen({ what: 'sending' });
  });

  const [send, sending] = useAction(async () => {
    close();
    if (codesComeFirst()) return;
    const all = await complete();
    if (!courier || !all) return;
    // Compares the arrays themselves, not their contents, so `settled` has to return the same
    // array when nothing was added; a fresh copy would bring the question up again at every try.
    // If a third bill came in after a question about 2, the dialog reopens and asks about 3.
    if (all !== items) return setOpen({ what: 'sending' }); // more than was asked about
    const { left, says, changed } = await bills
      .decide(items, () => deliverTogether({ items, receiver, photo, courier }))
      .catch(failAloud);
    // Has to come before the branches below, since the list must shrink to the remaining bills
    // whether some or none were delivered.
    bills.goOn(left);
    // With 1 of 3 bills left, a warning joins what was delivered with the code that remains. With
    // 3 of 3 left, nothing was delivered and only the error is shown. Either way the function
    // returns here, so the name is not emptied and can serve the next try.
    if (left.length > 0) {
      void playSound('error');
      const rest = `Còn ${left.length} vận đơn chưa giao được: ${left.map(({ bill }) => bill).join(', ')}`;
      return left.length < items.length ? showWarningMessage(`${changed || says}\n${rest}`) : showErrorMessage(rest);
    }
    void playSound('success');
    if (changed) showWarningMessage(changed);
    else showSuccessMessage(says);
    // Reached only when no bill is left; the next receiver has to be named afresh.
    enter({ receiver: '' });
  });

  return (
    <FormScreen
      header={
        <>
          <HeaderBar title={localize('giaonhieuvd')} />
          <WaitingPhotos />
          <CodeField lookup={bills.lookup} />
          <TotalBoxes {...totalsOf(items)} />
        </>
      }
      footer={
        <>
          <ButtonCameraFile setImageUrl={(taken) => enter({ photo: taken })} />
          <CustomButton isSmall title={localize('xacnhan')} style={styles.confirm} onPress={ask} />
        </>
      }
      background={ColorPalette.background}
      busy={bills.isLoading || isAsking || sending}
    >
      <LabelledInput
        label={localize('tennguoinhan')}
        placeholder={localize('nhaptennguoinhan')}
        required
        value={receiver}
        onChangeText={(typed) => enter({ receiver: typed })}
      />
      {items.map((item) => (
        <BillRow
          key={item.bill}
          item={item}
          needsCode={needsSecondCode(item, readCodes)}
          takesPhoto={!photo}
          onPhoto={(imagedata) => bills.update(item.bill, { imagedata })}
          onRemove={() => setOpen({ what: 'removal', bill: item.bill })}
          onPart={() => bills.remove(item)}
          onPress={() => setOpen({ what: 'correction', bill: item.bill })}
        />
      ))}
      <ButtonCustom
        title="Chọn từ danh sách trả hàng"
        type="secondary"
        style={styles.wide}
        onPress={() => setOpen({ what: 'pending' })}
      />
      <PhotoCard
        title="Ảnh chung cho các vận đơn"
        columns={2}
        photos={photo ? [photo.uri] : []}
        onRemove={() => enter({ photo: undefined })}
      >
        {!photo && <Text>Chụp một ảnh chung bằng nút bên dưới, hoặc chụp riêng từng vận đơn.</Text>}
      </PhotoCard>

      {open?.what === 'pending' && (
        <PendingBills items={items} onPick={bills.add} onRemove={bills.remove} onClose={close} />
      )}
      {open?.what === 'correction' && chosen && (
        <CorrectionSheet item={chosen} onSave={(amounts) => bills.update(chosen.bill, amounts)} onClose={close} />
      )}
      <AgreeCancelDialog
        visible={open?.what === 'removal'}
        onClose={close}
        onConfirm={() => {
          // `chosen` belongs to this render, so it still points to the bill after `close` has
          // reset the overlay.
          close();
          if (chosen) bills.remove(chosen);
        }}
        title="Xoá vận đơn"
        text={`Bạn có muốn xoá ${open?.bill} khỏi danh sách?`}
      />
      <AgreeCancelDialog
        visible={open?.what === 'sending'}
        onClose={close}
        onConfirm={send}
        title="Xác nhận trả hàng"
        text={`Trả ${items.length} vận đơn cho ${receiver}?`}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  confirm: { flex: 1 },
  wide: { width: '100%' },
});
