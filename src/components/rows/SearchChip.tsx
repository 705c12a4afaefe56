import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { IconClearInput } from '@/components/icons/IconClearInput';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = {
  text: string;
  onClear: () => void;
  /** Not among other chips: it keeps its distance itself. */
  isAlone?: boolean;
};

/** What a list has been searched for, or narrowed to, and the way back to all of it. */
export function SearchChip({ text, onClear, isAlone }: Props) {
  return (
    <View style={[styles.chip, isAlone && styles.alone]}>
      <Text style={styles.text}>{text}</Text>
      <IconPress label="Xoá" onPress={onClear}>
        <IconClearInput />
      </IconPress>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexShrink: 1,
    paddingLeft: 14,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: ColorPalette.borderColor,
    backgroundColor: ColorPalette.white,
  },
  alone: { marginTop: 8, marginHorizontal: 12 },
  text: { flexShrink: 1 },
});
