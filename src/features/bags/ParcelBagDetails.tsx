/*
 * Runs the screen of one parcel bag: bills are typed or scanned in, listed, and the bag is then
 * completed. `useBagFilling` holds the entry text, the reader's state and the lost codes, and the
 * input, scanner, bill list and dialog all work on that one object. Completing goes from the
 * dialog through settling to packing, and then back to the list of bags. A bag that is no longer
 * new gets neither the entry field nor the footer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ParcelBagRecord } from '@/api/courier/parcelBags';
import parcel from '@/assets/animations/parcel.json';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { LostScans, lostText } from '@/components/capture/LostScans';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { codesComeFirst } from '@/components/fields/scanner';
import { ScanTextInput } from '@/components/fields/ScanTextInput';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { MyHeader } from '@/components/headers/MyHeader';
import { PrintedLabels } from '@/components/printing/PrintedLabels';
import { printLabels } from '@/components/printing/printLabels';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { ConfirmDialog } from '@/components/sheets/ConfirmDialog';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { Animation } from '@/platform/lottie';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { BagLabelLayout } from './bagLabel';
import { BagLines } from './BagLines';
import { isNew, parcelBagBrands } from './parcelBag';
import { idOf, packedBag } from './records';
import { useBagFilling } from './useBagFilling';

type Props = { brand: Brand; bag: ParcelBagRecord };

/** One bag: bills go in and out until it is completed. */
export function ParcelBagDetails({ brand, bag }: Props) {
  const service = parcelBagBrands[brand];
  const { isExpress } = service;
  const courier = useCourier();
  const ofBag = { AndroidKey: courier?.androidKey ?? '', OLB_BillPackage_ID: idOf(bag) };
  const filling = useBagFilling(brand, bag);
  const pack = useMake(packedBag(service, bag));
  const [isAsking, setAsking] = useState(false);
  const title = localize('chitiettuikien');
  // Judged from the record the screen was given. Completing does not change it here; the screen is
  // left instead.
  const isOpen = isNew(bag);

  const [complete, isCompleting] = useAction(async ({ leave }) => {
    // Remembers the lost codes that the dialog named when the user confirmed, for comparison with
    // those left after settling.
    const named = filling.lost;
    setAsking(false);
    // Stops before anything is settled or packed. The dialog is already closed by then, so the
    // user has to start completing again.
    if (codesComeFirst()) return;
    const lost = await filling.settle(); // a packed bag takes no second try
    // Only a missing result stops here. An empty array is truthy and means that no code was lost,
    // so the work goes on.
    if (!lost) return;
    // The user has agreed only to the losses the dialog named. If it named A and settling returns
    // A and B, then B is news and the dialog opens again, now with both. If only A or nothing
    // comes back, packing goes ahead without a second question.
    if (lost.some((code) => !named.includes(code))) return setAsking(true);
    await pack([ofBag]);
    // Comes after packing on purpose: if `pack` throws, the filling is not ended and the user can
    // try again.
    filling.end();
    showSuccessMessage(localize('thanhcong'));
    leave(() => navigate(service.listRoute, { tab: 1 }), 1000);
  });

  const [print, isPrinting] = useAction(async () => {
    // The bills are counted at the moment of printing. `CountBill` stands after the spread of
    // `bag`, so the fresh number replaces one the record may carry.
    const CountBill = await filling.count();
    await printLabels(BagLabelLayout, [{ ...bag, CountBill, creator: courier?.partnerId }]);
  });

  // The footer button only opens the dialog; `complete` is started from the dialog's confirmation
  // alone. The dialog's text drops an empty line about lost codes through `filter(Boolean)`, so
  // the question then stands by itself. Printing belongs to express: both the header's printer
  // icon and `PrintedLabels` appear only there.
  return (
    <FormScreen
      header={
        isExpress ? <MyHeader title={title} rightIcon="printer" onPressRight={print} /> : <HeaderBar title={title} />
      }
      footer={
        isOpen && (
          <View style={styles.footer}>
            <LostScans codes={filling.lost} />
            <CustomButton isSmall title={localize('hoanthanhtuikien')} onPress={() => setAsking(true)} />
          </View>
        )
      }
      background={ColorPalette.background}
      busy={isCompleting || isPrinting}
    >
      <Card>
        <InfoRows item={bag} rows={service.detailRows} />
      </Card>
      {isOpen && (
        <ScanTextInput
          returnKeyType={isExpress ? 'next' : undefined}
          placeholder={localize('nhapmado')}
          style={styles.entry}
          value={filling.text}
          onChangeText={filling.setText}
          onEndEditing={filling.enter}
          onPress={filling.openReader}
        />
      )}
      <BagLines filling={filling} isOpen={isOpen} />
      {isOpen && isExpress && (
        <View style={styles.animation}>
          <Animation source={parcel} size={200} />
        </View>
      )}
      <CodeScanner
        visible={filling.isReading}
        fixed={isExpress ? 'sheet' : 'fullScreen'}
        readsOn={isExpress}
        message={lostText(filling.lost) || filling.refusal}
        onCode={filling.onRead}
        onClose={filling.closeReader}
      />
      <ConfirmDialog
        visible={isAsking}
        title="Chú ý"
        text={[lostText(filling.lost), 'Xác nhận hoàn thành túi ?'].filter(Boolean).join('\n')}
        onClose={() => setAsking(false)}
        onConfirm={complete}
      />
      {isExpress && <PrintedLabels />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  entry: { borderRadius: 8 },
  animation: { alignItems: 'center' },
  footer: { flex: 1, gap: 8 },
});
