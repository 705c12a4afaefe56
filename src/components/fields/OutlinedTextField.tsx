/*
 * Draws FieldBase in the outlined look with edge colours of the caller's choice, and puts either
 * an icon or a unit at its right end. Only the resting and active colours are replaced, so an
 * error keeps the look's own.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { FieldBase, type FieldProps } from './FieldBase';
import { FieldIcon, type FieldIconName } from './FieldIcon';

type Props = FieldProps & {
  outlineColor?: string;
  activeOutlineColor?: string;
  iconRight?: FieldIconName;
  onPressIcon?: () => void;
  /** A unit behind the text, such as "km", where no icon stands. */
  textRight?: string;
};

export function OutlinedTextField({
  outlineColor: rest = ColorPalette.primary,
  activeOutlineColor: active = ColorPalette.primary,
  iconRight,
  onPressIcon,
  textRight,
  ...field
}: Props) {
  // An icon wins over the unit. Without `onPressIcon` it is a mere picture.
  const unit = textRight ? <Text style={styles.unit}>{textRight}</Text> : null;
  return (
    <FieldBase
      look="outlined"
      edge={{ rest, active }}
      trailing={iconRight ? <FieldIcon name={iconRight} onPress={onPressIcon} /> : unit}
      {...field}
    />
  );
}

const styles = StyleSheet.create({
  unit: { paddingRight: 14, fontSize: 14, color: ColorPalette.secondaryText },
});
