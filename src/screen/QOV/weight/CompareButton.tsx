import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DeliveryOrderRecord } from '@/api/courier/bills';
import { CustomButton } from '@/components/buttons/CustomButton';
import { IconPress } from '@/components/buttons/IconPress';
import { Feather } from '@/components/icons/Feather';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { ColorPalette, SpacingsRW, textStyle } from '@/constants/tokens';
import { compare } from './measuring';
import type { WeightControl } from './useWeightControl';

type Props = { control: WeightControl; bill: DeliveryOrderRecord };

/** Shows how far the bill is from what was measured. One that differs is sent from there. */
export function CompareButton({ control: { lines, send }, bill }: Props) {
  const [isOpen, setOpen] = useState(false);
  const { isDeviating, weight, converted, packages } = compare(lines, bill);

  const differences = [
    ['Trọng lượng cân lại chênh lệch(kg):', weight],
    ['TLQĐ chênh lệch(kg):', converted],
    ['Số kiện chênh lệch:', packages],
  ];

  return (
    <>
      <CustomButton isSmall title="So sánh" style={styles.button} onPress={() => setOpen(true)} />
      <Sheet
        visible={isOpen}
        level="dialog"
        place="middle"
        label="So sánh"
        drags={false}
        style={[styles.result, isDeviating && styles.deviating]}
        onClose={() => setOpen(false)}
      >
        <View style={styles.row}>
          <Text role="heading" style={styles.title}>
            So sánh
          </Text>
          <IconPress label="Đóng" onPress={() => setOpen(false)}>
            <Feather name="x" size={20} color={ColorPalette.secondaryText} />
          </IconPress>
        </View>
        {differences.map(([label, difference]) => (
          <View key={label} style={styles.row}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.difference}>{difference}</Text>
          </View>
        ))}
        <Text style={[styles.verdict, isDeviating && styles.warning]}>
          {isDeviating ? 'Có chênh lệch' : 'Không chênh lệch'}
        </Text>
        {isDeviating ? (
          <CustomButton title="Gửi" onPress={() => send(() => setOpen(false))} />
        ) : (
          <Text style={styles.hint}>Vận đơn không chênh lệch, không cần gửi kiểm soát</Text>
        )}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  result: { gap: 10, padding: SpacingsRW.x16, backgroundColor: ColorPalette.primaryBackground },
  deviating: { backgroundColor: ColorPalette.warningBackground },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  title: textStyle(16, 'semibold', 600, ColorPalette.title),
  label: { ...textStyle(14, 'regular', 400, ColorPalette.blackText), flexShrink: 1 },
  difference: { ...textStyle(15, 'medium', 600, ColorPalette.black), flexShrink: 0 },
  verdict: { ...textStyle(22, 'bold', 700, ColorPalette.primary), marginVertical: 8, textAlign: 'center' },
  warning: { color: ColorPalette.warningColor },
  hint: { ...textStyle(14, 'regular', 400, ColorPalette.blackText), textAlign: 'center' },
});
