/*
 * Shows a pickup order for a last check and lets the courier photograph, print and confirm it. The
 * photo lives in the draft, next to the other form values, so taking, removing and recovering one
 * all go through `draft.change`. On opening, the photo of an earlier try is looked for and put
 * into the draft. Confirming first validates the draft, then demands a photo, and only then passes
 * it to `onConfirm`; the caller does the sending and reports it back through `busy`.
 */
import { useEffect, useEffectEvent, useRef, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { CustomButton } from '@/components/buttons/CustomButton';
import { IconPress } from '@/components/buttons/IconPress';
import { useAction } from '@/components/data/useAction';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { ICONS } from '@/components/icons/ICONS';
import { PhotoCard } from '@/components/photos/PhotoCard';
import type { PhotoTilesProps } from '@/components/photos/PhotoTiles';
import { PrintedLabels } from '@/components/printing/PrintedLabels';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, COLORS, FONTS } from '@/constants/tokens';
import { photosOfLastTry } from '@/features/billPhotos/billSteps';
import { goHome } from '@/navigation/ref';
import { copyText } from '@/platform/clipboard';
import type { Photo } from '@/platform/images';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import type { DraftForm, PickupOrder } from './draft';
import { Parties, type PartiesKind } from './Parties';

/** What the confirmations of the kinds of orders differ in, besides their own cards. */
export type ConfirmationKind = PartiesKind & { PhotoButton: ComponentType<PhotoTilesProps> };

type Props = {
  order: PickupOrder;
  draft: DraftForm;
  /**
   * Supplies the photo button of the foot and is passed on to `Parties`, so one value has to fit
   * both.
   */
  kind: ConfirmationKind;
  busy: boolean;
  /**
   * Called only for an order that has a `billcode`; otherwise an error message is shown instead.
   */
  print: () => Promise<unknown>;
  /** Once the receiver is known and the bill is photographed. */
  onConfirm: (photo: Photo) => void;
  /** The goods and the fees. */
  children: ReactNode;
};

/** An order at its sender's door: checked, photographed, confirmed and labelled. */
export function Confirmation({ order, draft, kind, busy, print, onConfirm, children }: Props) {
  const { photo } = draft.form;
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);

  // A try that broke off has left its photo.
  const takeUp = useEffectEvent(async () => {
    // The last photo of the earlier try is taken, and an empty list gives undefined, which leaves
    // the draft as it is.
    const left = (await photosOfLastTry('pickup', order.billcode)).at(-1);
    // The lookup takes time, and the courier may have taken a photo meanwhile. Reading `latest`
    // instead of the rendered form lets that newer photo win over the recovered one.
    if (left) draft.change((latest) => ({ photo: latest.photo ?? left }));
  });
  // Runs again when the order's code changes, but not on each change of the draft, which `takeUp`
  // reads as an effect event. A failed lookup is merely logged, since the courier can still take a
  // new photo.
  useEffect(() => void takeUp().catch(console.warn), [order.billcode]);

  const [printOnce] = useAction(async () => {
    if (order.billcode) await print();
    else showErrorMessage('Vận đơn không hợp lệ');
  });

  function keep(taken: Photo) {
    draft.change({ photo: taken });
    // The photo card stands near the end of the form and grows with the new photo, so the scroll
    // waits half a second for it to be drawn. The screen may be gone by then, hence the optional
    // call.
    setTimeout(() => scroll.current?.scrollToEnd(), 500);
  }

  function confirm() {
    // Validation comes first, so a courier with both an invalid field and no photo is not told
    // about the photo until the fields are right.
    if (!draft.isValid()) return;
    // A photo with an empty `uri` counts as none.
    if (!photo?.uri) showErrorMessage(localize('chupanhvandontruoc'));
    else onConfirm(photo);
  }

  return (
    <FormScreen
      header={
        <HeaderStyle1
          title={localize('nhapdo')}
          actions={[
            { icon: 'printer', onPress: printOnce },
            { icon: 'home', onPress: goHome },
          ]}
        />
      }
      background={ColorPalette.background}
      scrollRef={scroll}
      busy={busy}
      footer={
        <>
          <kind.PhotoButton includeBase64={false} setImageUrl={keep} />
          <CustomButton isSmall title="Xác nhận" style={styles.share} onPress={confirm} />
        </>
      }
    >
      <Card style={styles.codeBox}>
        <View style={styles.share}>
          <Text>Mã vận đơn:</Text>
          <Text style={FONTS.h5}>{order.billcode}</Text>
        </View>
        <IconPress label="Sao chép" onPress={() => copyText(order.billcode, 'Copy thành công')}>
          <ICONS.copy size={20} color={COLORS.primary} />
        </IconPress>
      </Card>
      <Parties order={order} draft={draft} kind={kind} />
      {children}
      <PhotoCard
        title="Hình ảnh"
        photos={photo ? [photo.uri] : []}
        onRemove={() => draft.change({ photo: undefined })}
      />
      <PrintedLabels />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  share: { flex: 1 },
  codeBox: { flexDirection: 'row', alignItems: 'center' },
});
