/*
 * Prints one sample order in four ways and shows the labels that result. Each button gives
 * printLabels a layout, the parcels of the order and, except for one button, a printer. The result
 * of that call is not used for the pictures: the page reads the printed paper through a hook,
 * turns it into labels and draws each of them. The button that tears the paper off replaces the
 * hint once there is at least one label.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { useAction } from '@/components/data/useAction';
import { LabelPicture } from '@/components/printing/LabelPicture';
import { ParcelLabelLayout, parcelsOf, ProjectParcelLabelLayout } from '@/components/printing/parcelLabel';
import { printLabels } from '@/components/printing/printLabels';
import { readLabels } from '@/components/printing/readLabels';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { tearOffPaper, usePrintedPaper } from '@/platform/printer/paper';

/**
 * All four buttons print this same order, so differences between their labels come from the layout
 * or the printer.
 */
const order = {
  billcode: 'MES08239984',
  PackageNo: '2',
  receiveCity: 'Thành phố Hồ Chí Minh',
  receiveDistrictName: 'Quận Bình Thạnh',
  serviceName: 'Chuyển phát nhanh',
};

/**
 * Passed explicitly by the first two buttons; the third leaves the printer out, and the fourth
 * passes switchedOff.
 */
const printer = { name: 'DEV-PRINTER', address: '00:11:22:33:44:55' };
const switchedOff = { name: 'OFF-PRINTER', address: '00:11:22:33:44:66' };

/** In a browser a stand-in takes the place of the printer; the pictures are drawn from what it received. */
export default function Printing() {
  const labels = readLabels(usePrintedPaper());

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Run title="In tem đơn online" run={() => printLabels(ParcelLabelLayout, parcelsOf(order), printer)} />
      <Run title="In tem đơn dự án" run={() => printLabels(ProjectParcelLabelLayout, parcelsOf(order), printer)} />
      <Run title="Máy in đã ghép nối" run={() => printLabels(ParcelLabelLayout, parcelsOf(order))} />
      <Run title="Máy in đang tắt" run={() => printLabels(ParcelLabelLayout, parcelsOf(order), switchedOff)} />
      <View style={styles.labels}>
        {labels.map((lines, index) => (
          <LabelPicture key={index} lines={lines} />
        ))}
      </View>
      {labels.length > 0 ? (
        <PrimaryButton title="Xé bỏ tem đã in" onPress={tearOffPaper} />
      ) : (
        <Text style={styles.hint}>Tem đã in sẽ hiện ở đây</Text>
      )}
    </ScrollView>
  );
}

function Run({ title, run }: { title: string; run: () => Promise<unknown> }) {
  // Each Run has its own action state, so one button's progress is not shown on the others.
  // Awaiting run keeps the action pending until printing settles, and void drops the result.
  const [start, isRunning] = useAction(async () => void (await run()));
  return <PrimaryButton title={title} isLoading={isRunning} onPress={start} />;
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingBottom: 24, backgroundColor: ColorPalette.background },
  labels: { gap: 16, marginTop: 24 },
  hint: { color: ColorPalette.secondaryText },
});
