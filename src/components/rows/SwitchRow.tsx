/*
 * Puts a label with a colon at the left and a toggle at the right. The row keeps no state: it
 * shows `isOn`, and a change reaches the caller through `onChange`.
 */
import { StyleSheet, View } from 'react-native';

import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';

/**
 * `color` reaches the label only, and an empty string counts as none.
 */
type Props = { label: string; isOn: boolean; onChange: (isOn: boolean) => void; color?: string };

/** A question that is answered with yes or no. */
export const SwitchRow = ({ label, isOn, onChange, color }: Props) => (
  <View style={styles.row}>
    <Text style={[styles.label, !!color && { color }]}>{label}:</Text>
    <ToggleStyle2 label={label} active={isOn} setActive={onChange} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  label: { ...FONTS.font, ...FONTS.fontMedium, flexShrink: 1 },
});
