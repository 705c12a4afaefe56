/*
 * Gives Checkbox its own mark and text style. `checked` goes two ways: to the mark, which it fills
 * and ticks, and through the spread to PressBase, which tells screen readers. Left undefined, it
 * draws an empty white box.
 */
import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';

import { ColorPalette } from '@/constants/tokens';
import { Checkbox, type CheckboxProps } from './Checkbox';

/** The black box with the yellow tick. */
export const CheckboxTMS = ({ style, labelStyle, ...box }: CheckboxProps) => (
  <Checkbox
    {...box}
    mark={
      <View style={[styles.box, { backgroundColor: box.checked ? 'black' : 'white' }]}>
        {box.checked && <Check size={16} strokeWidth={3} color={ColorPalette.kavora} />}
      </View>
    }
    style={[styles.row, style]}
    labelStyle={[styles.label, labelStyle]}
  />
);

/**
 * The border of 1 leaves 20 inside, so the tick of 16 has 2 around it.
 */
const styles = StyleSheet.create({
  row: { gap: 8 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'black',
  },
  label: { fontSize: 16, color: 'black' },
});
