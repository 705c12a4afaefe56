/*
 * Draws a small button whose visible text is the same for everybody; the name goes into its label.
 */
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

/** Chooses all the bills or orders of one person. */
export const ChooseButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <PressBase label={`Chọn ${name}`} style={styles.button} onPress={onPress}>
    <Text>Chọn</Text>
  </PressBase>
);

/**
 * Minimum sizes, not fixed ones, let the button grow with larger text.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 60,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: ColorPalette.gray,
  },
});
