/*
 * Shows one refused photo and sends what the courier decides: a new photo, or a reason for sending
 * none. The choice and the reason belong to the parent and come back through `onChange`, while the
 * new photo is kept as a draft under a key of its own. Sending checks the input, stores the photo
 * if one is needed, then sends the record with the stored path. Only after that does the draft end
 * and the parent hear of it, so a failure at any step leaves the input in place.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AddImgStandard, type RejectedImageRecord } from '@/api/courier/rejectedPhotos';
import { CustomButton } from '@/components/buttons/CustomButton';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useKeptForm } from '@/components/data/useKeptForm';
import { fixed } from '@/components/data/useOptions';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { baseUrls } from '@/constants/settings';
import { ColorPalette, SpacingsRW, textStyle } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { endDrafts } from '@/platform/outbox/drafts';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { replaceSpecialCharactersSplash } from '@/utils/texts';
import { actions, storeReplacement, type Answer } from './replacement';

const rows: InfoRow<RejectedImageRecord>[] = [
  { label: `${localize('sobill')}:`, value: ({ bill }) => bill },
  { label: 'Mã DO:', value: ({ docode }) => docode },
  { label: 'Lý do từ chối:', value: ({ note_qc }) => note_qc },
];

/**
 * Serves as the form's first value and as the value that removes a photo. The cast is there so
 * that a Photo can later take the place of undefined.
 */
const nothingTaken = { replacement: undefined as Photo | undefined };

type Props = {
  photo: RejectedImageRecord;
  /** The photos that are refused by now. */
  current: () => Promise<RejectedImageRecord[] | undefined>;
  /** The courier's employee code. */
  employee: string;
  /**
   * Not kept in this sheet: a change passes a whole new answer up, and the sheet shows it on the
   * next render.
   */
  answer: Answer;
  onChange: (answer: Answer) => void;
  /**
   * Called after the record went through, with the photo that was sent, as the parent may have
   * opened another one by then.
   */
  onDone: (photo: RejectedImageRecord) => void;
  onClose: () => void;
};

/** Why a photo was refused, and what the courier does about it. */
export function PhotoSheet({ photo, current, employee, answer, onChange, onDone, onClose }: Props) {
  // The bill alone would not do if two photos of one bill were refused, so the refused image is
  // part of the key. For KV1 it reads 'QOV rejected photo KV1/bill/KV1.jpg'.
  const draft = `QOV rejected photo ${photo.bill}/${photo.imgurl}` as const;
  const [{ replacement }, take] = useKeptForm(draft, nothingTaken, true); // until it is stored
  // Pairs the path with the very photo it was given for. As a ref it lasts only while the sheet is
  // mounted, so a photo found again from the draft is stored anew.
  const stored = useRef<{ photo: Photo; path: string }>(undefined);
  const replaces = answer.handling === '2';

  /** A photo that has been stored is not sent again when the service then refuses its record. */
  async function store(taken: Photo) {
    // Compared by identity, so a photo taken anew is uploaded even if it looks the same. If
    // storing fails, the await throws before the assignment, and the next attempt uploads again.
    if (stored.current?.photo !== taken) {
      stored.current = { photo: taken, path: await storeReplacement(photo, taken) };
    }
    return stored.current.path;
  }

  // A row is found in the present list by bill and refused image together, the same pair that
  // makes up the draft's key.
  const { change } = useChange<RejectedImageRecord>({
    read: rowIn(current, ({ bill, imgurl }) => `${bill} ${imgurl}`),
    isJudged: true,
  });
  const [send, isSending] = useAction(async () => {
    // Both checks come before anything is sent. Handling '2' needs a photo, handling '1' a reason
    // that is more than blanks; otherwise the action ends with a message and the sheet stays open.
    if (replaces && !replacement) return showErrorMessage('Vui lòng chụp/chọn ảnh thay thế');
    if (!replaces && !answer.reason.trim()) return showErrorMessage('Vui lòng nhập lý do không bổ sung ảnh');
    // The upload is awaited while the record is being built, because the record needs its path. If
    // it fails, the action stops here and no record is sent. With handling '1' the path is empty,
    // even if a photo was taken before the choice changed.
    const handled = {
      Bpartner: employee,
      Type: photo.typecode,
      Bill: photo.bill,
      UrlImg: replaces && replacement ? await store(replacement) : '',
      UrlImgOld: photo.imgurl,
      Handling: answer.handling,
      Reason: answer.reason,
    };
    // The order matters: the draft may end only when the record is through, or a failure would
    // lose the photo. `onDone` comes last, as it makes the parent close this sheet.
    await change(AddImgStandard, () => [handled], photo);
    endDrafts(draft);
    showSuccessMessage('Cập nhật thành công');
    onDone(photo);
  });

  // Changing the choice hides the new photo but does not drop it, so it is back when the choice
  // is. The reason is cleaned on each change, so the field shows exactly what will be sent.
  return (
    <ModalListLocation visible title="Chi tiết" onClose={onClose} style={styles.content}>
      <InfoRows item={photo} rows={rows} />
      <Text style={styles.heading}>Hình ảnh</Text>
      {!!photo.imgurl && <PhotoGrid photos={[baseUrls.baseUrlCDN2 + photo.imgurl]} />}

      <PickField
        look="form"
        label="Chọn thao tác"
        value={actions.find(({ handling }) => handling === answer.handling)?.name}
        options={fixed(actions)}
        textOf={({ name }) => name}
        isChosen={({ handling }) => handling === answer.handling}
        onPick={({ handling }) => onChange({ ...answer, handling })}
      />
      {replaces ? (
        <>
          <Text style={styles.heading}>Upload lại hình ảnh</Text>
          {replacement && <PhotoGrid photos={[replacement.uri]} onRemove={() => take(nothingTaken)} />}
        </>
      ) : (
        <LabelledInput
          label="Lý do không bổ sung ảnh"
          placeholder="Lý do không bổ sung ảnh"
          value={answer.reason}
          onChangeText={(reason) => onChange({ ...answer, reason: replaceSpecialCharactersSplash(reason) })}
        />
      )}

      <View style={styles.actions}>
        <ButtonCamera
          includeBase64={false}
          ischeckDO={photo.typecode !== 'doc'}
          doCode={[photo.bill, photo.docode ?? '']}
          setImageUrl={(taken) => take({ replacement: taken })}
        />
        <CustomButton isSmall title={localize('xacnhan')} style={styles.confirm} onPress={send} />
      </View>
      <LoadingOverlay isLoading={isSending} />
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: SpacingsRW.x16, paddingBottom: 16 },
  heading: textStyle(14, 'medium', 600, ColorPalette.black),
  actions: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6 },
  confirm: { flex: 1 },
});
