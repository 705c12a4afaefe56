import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FieldProps } from '@/components/fields/FieldBase';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { amountField } from '@/utils/numbers';

type Props = FieldProps & { label: string; textRight?: string };

/** Fields side by side, each as wide as the other. */
export const FieldRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/** A count or an amount: digits only, shown in groups. */
export function WholeField({ value, onChangeText, ...field }: Props) {
  return (
    <OutlinedTextField
      placeholder={field.label}
      style={styles.field}
      {...field}
      {...amountField(value, (digits) => onChangeText?.(digits))}
    />
  );
}

type MeasureProps = FieldProps & { keepsSigns?: boolean };

/** A weight or a size. Whatever sign a keyboard offers between digits is the point, unless it `keepsSigns`. */
export function MeasureField({ onChangeText, keepsSigns, ...field }: Props & MeasureProps) {
  return (
    <OutlinedTextField
      keyboardType="numeric"
      placeholder={field.label}
      style={styles.field}
      {...field}
      onChangeText={(text) => onChangeText?.(keepsSigns ? text : text.replace(/[-, ]/g, '.'))}
    />
  );
}

type SizesProps = { unit: string; field: (name: 'Long' | 'Wide' | 'High') => MeasureProps };

export function SizeFields({ unit, field }: SizesProps) {
  return (
    <FieldRow>
      <MeasureField label={`Dài${unit}`} placeholder="Dài" {...field('Long')} />
      <MeasureField label={`Rộng${unit}`} placeholder="Rộng" {...field('Wide')} />
      <MeasureField label={`Cao${unit}`} placeholder="Cao" {...field('High')} />
    </FieldRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  field: { flex: 1 },
});
