/*
 * Draws a box, filled and ticked when checked; it takes no presses itself. `size` counts the
 * margin: at 20 the box is 18 wide with 1 around it, and its border of 2 leaves 14 for the tick.
 */
import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';

import { BrandColors } from '@/constants/tokens';

type Props = { checked: boolean; size?: number };

/** The box of a choice, in the blue of the brand. */
export const CheckMark = ({ checked, size = 20 }: Props) => (
  <View style={[styles.box, { width: size - 2, height: size - 2 }, checked && styles.checked]}>
    {checked && <Check size={size - 6} strokeWidth={3} color={BrandColors.white} />}
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    margin: 1,
    borderWidth: 2,
    borderRadius: 3,
    borderColor: BrandColors.qox,
  },
  checked: { backgroundColor: BrandColors.qox },
});
