/*
 * Draws a rounded chip with a text and a button to clear it. It keeps no state: onClear reports
 * the press, and the chip goes only when the caller stops drawing it.
 */
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { IconClearInput } from '@/components/icons/IconClearInput';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = { text: string; onClear: () => void };

/** What a list has been searched for. */
export function SearchChip({ text, onClear }: Props) {
  return (
    <View style={styles.chip}>
      <Text style={styles.text}>{text}</Text>
      <IconPress label="Xoá" onPress={onClear}>
        <IconClearInput />
      </IconPress>
    </View>
  );
}

/**
 * Chip and text may both shrink, so a long text gives way before the button does.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    paddingLeft: 14,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: ColorPalette.borderColor,
    backgroundColor: ColorPalette.white,
  },
  text: { flexShrink: 1 },
});
