import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { IconClearInput } from '@/components/icons/IconClearInput';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';

type Props = { text: string; onClear: () => void };

/** Says what a list is narrowed to, where no field shows it, and ends that. */
export const ActiveFilter = ({ text, onClear }: Props) => (
  <View style={styles.row}>
    <Text style={styles.text}>{text}</Text>
    <IconPress label="Bỏ lọc" onPress={onClear}>
      <IconClearInput />
    </IconPress>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  text: { ...FONTS.fontMedium, flexShrink: 1 },
});
