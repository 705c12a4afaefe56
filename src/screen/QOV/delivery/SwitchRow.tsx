/*
 * Draws a question with a colon beside its toggle; the state stays with the caller, who passes
 * `isOn` and hears of changes through `onChange`.
 */
import { StyleSheet, View } from 'react-native';

import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';

type Props = { label: string; isOn: boolean; onChange: (isOn: boolean) => void };

/** A question that opens further fields. */
export const SwitchRow = ({ label, isOn, onChange }: Props) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}:</Text>
    <ToggleStyle2 label={label} active={isOn} setActive={onChange} />
  </View>
);

/**
 * `flexShrink` lets a long question wrap instead of pushing the toggle out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  label: { ...FONTS.font, ...FONTS.fontMedium, flexShrink: 1 },
});
