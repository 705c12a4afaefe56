/*
 * Sets a report form between a header that names the bill and a footer that takes the photo and
 * confirms. The caller makes the form with `useReport` and does the sending; the fields and the
 * camera button write into that same form. Confirming first runs the form's rules, and `onSend` is
 * called only if they hold.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { photosAreOf } from '@/components/data/useOfCode';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { localize } from '@/utils/localize';
import { ReportFields } from './ReportFields';
import type { ReportForm } from './useReport';

type Props = {
  title: string;
  /** Tells which bill it is about, or takes one. */
  bill: ReactNode;
  /**
   * Made by the caller and not here, so that the caller can read the report when it sends and
   * empty it with `startNext` afterwards.
   */
  form: ReportForm;
  photoTitle?: string;
  isSending: boolean;
  /** The report is complete. */
  onSend: () => void;
  /** The bills, when there are several. */
  children?: ReactNode;
};

/** An incident to be told of, with a photo. */
export function ReportScreen({ title, bill, form, photoTitle = 'Hình ảnh', isSending, onSend, children }: Props) {
  // `photographed` is set when a photo was taken for another bill; the empty photo card then gets
  // a text made from it.
  const { report, change, photographed, cases, isValid } = form;

  // The screen is also busy while the cases load, which happens again when the type changes. A
  // report has room for one photo, so a new one replaces the last, and the card gets a list of one
  // address or none. The rules ask nothing of the photo: a report without one passes `isValid`.
  return (
    <FormScreen
      header={
        <>
          <HeaderBar title={title} />
          <WaitingPhotos />
          {bill}
        </>
      }
      footer={
        <>
          <ButtonCameraFile setImageUrl={(photo) => change({ photo })} />
          <CustomButton isSmall title={localize('xacnhan')} style={styles.send} onPress={() => isValid() && onSend()} />
        </>
      }
      background={ColorPalette.background}
      busy={isSending || cases.isLoading}
    >
      <ReportFields form={form} />
      <PhotoCard
        title={photoTitle}
        photos={report.photo ? [report.photo.uri] : []}
        empty={photographed && photosAreOf(photographed)}
        onRemove={() => change({ photo: undefined })}
      />
      {children}
    </FormScreen>
  );
}

/** The bill that a screen was opened with. */
export const GivenCode = ({ code }: { code: string }) => (
  <View style={styles.bill}>
    <RowContent leftValue={`${localize('mavandon')}:`} rightValue={code || localize('mavandon')} />
  </View>
);

const styles = StyleSheet.create({
  send: { flex: 1 },
  bill: { flexDirection: 'row', padding: 12, backgroundColor: ColorPalette.white },
});
