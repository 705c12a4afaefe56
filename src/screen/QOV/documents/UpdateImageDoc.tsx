/*
 * Collects photos of returned documents and uploads them to the bill that a scanned or typed code
 * leads to. The lookup turns the code into a bill, and useDocumentPhotos holds the photos and
 * filters them by that bill, so switching codes switches the photos in view. Sending looks the
 * code up again, turns the photos into upload forms, binds them to the bill as tried, and then
 * uploads. The outcome decides whether the code is cleared for the next bill or stays with what is
 * left.
 */
import { StyleSheet } from 'react-native';

import { billPhotoForm } from '@/api/courier/billPhotos';
import { scanDOBILL } from '@/api/courier/bills';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { photosAreOf } from '@/components/data/useOfCode';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { FileMultiSelectCamera } from '@/components/photos/FileMultiSelectCamera';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { outbox } from '@/platform/outbox';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { UploadRun, useUploadRun } from '../shared/UploadRun';
import { useDocumentPhotos } from './useDocumentPhotos';

/** Adds photos of returned documents to a bill, one bill after another. */
export default function UpdateImageDoc() {
  const courier = useCourier();
  const order = useLookup((code) => scanDOBILL({ Bill: code, androidKey: courier?.androidKey }));
  const code = order.code.trim();
  const taken = useDocumentPhotos();
  // Until a record names a bill, the trimmed code itself stands in, so the photo filter has
  // something to compare with.
  const bill = order.record?.Bill || code;
  const photos = taken.of(bill);
  const otherBill = taken.otherThan(bill);
  const [upload, count] = useUploadRun();

  /** The code of a delivery order stands for that of its bill. */
  async function look(given = code, isRead = false) {
    // Nothing found gives a falsy result and binds nothing. A record without a Bill falls back to
    // the code that was looked up.
    const found = await order.look(given, isRead);
    const foundBill = found && (found.Bill || given.trim());
    if (foundBill) taken.bind(foundBill);
    return foundBill;
  }

  const [send, isSending] = useAction(async () => {
    if (!code) return showErrorMessage(localize('nhapmavandotruoc'));
    if (!courier) return;
    // If the lookup brings nothing, the code as typed becomes the target and the sending goes on.
    const target = (await look()) ?? code;
    // These photos come from the current render, where those without a bill already count for any
    // bill. The list is therefore complete although the binding done by look() has not been
    // rendered yet.
    const forms = taken
      .of(target)
      .map(({ uri, file: { type } }) => billPhotoForm('laterDocuments', { uri, type }, courier, { bill: target }));
    // A tried photo stays in view only while the outbox has an entry with its uri. Marking before
    // the upload lets delivered photos drop out by themselves, while those still queued remain.
    taken.bind(target, true);
    const stored = await upload(forms);
    // With results true, true, false, left is 1 of 3: success is reported together with the one
    // unsent photo, and the code stays.
    const left = stored.filter((isStored) => !isStored).length;
    const unsent = left > 0 && `Còn ${left} ảnh chưa gửi: ${target}`;

    // An empty result also ends here, since 0 equals 0; unsent is then false, so the error is
    // shown and not the warning.
    if (left === stored.length) {
      const isWaiting = outbox.all().some(({ state, codes }) => state === 'waiting' && codes.includes(target));
      if (unsent && isWaiting) return showWarningMessage(`${unsent}. Ứng dụng sẽ tự gửi tiếp.`);
      return showErrorMessage('Không có ảnh nào được tải lên thành công');
    }
    showSuccessMessage(['Cập nhật thành công', unsent].filter(Boolean).join('\n'));
    // Clearing the code while photos are left would take them out of view, as they are filtered by
    // its bill.
    if (left === 0) order.clear();
  });

  // Photos get a bill only once a record has been found; before that they are added without one
  // and look() binds them later. The busy state gives way to the progress of UploadRun as soon as
  // there is a count.
  return (
    <FormScreen
      header={
        <>
          <HeaderBar title={localize('chupchungtu')} />
          <WaitingPhotos />
          <CodeField lookup={{ ...order, look }} />
        </>
      }
      footer={<CustomButton title="Gửi" style={styles.send} onPress={send} />}
      background={ColorPalette.background}
      busy={order.isLoading || (isSending && !count)}
    >
      <PhotoCard
        title="Ảnh chứng từ"
        empty={otherBill ? photosAreOf(otherBill) : 'Không có dữ liệu'}
        photos={photos.map(({ path }) => path)}
        onRemove={(index) => taken.remove(photos[index]!)}
        button={
          <FileMultiSelectCamera
            multi
            setImageUrl={(photo) => taken.add([photo], order.record && bill)}
            setImageArrUrl={(chosen) => taken.add(chosen, order.record && bill)}
          />
        }
      />
      <UploadRun count={count} title="Đang tải ảnh" />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  send: { flex: 1 },
});
