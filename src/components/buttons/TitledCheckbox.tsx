/*
 * Gives Checkbox a drawn icon as its mark and can put the label first. The order of the children
 * stays the same; the style alone turns them round.
 */
import { StyleSheet, View } from 'react-native';

import { IconCheckboxOff } from '@/components/icons/IconCheckboxOff';
import { IconCheckboxOn } from '@/components/icons/IconCheckboxOn';
import { TypographyStyles } from '@/constants/tokens/TypographyStyles';
import { Checkbox, type CheckboxProps } from './Checkbox';

type Props = CheckboxProps & {
  /** The box follows its label. */
  isRight?: boolean;
};

/** The drawn box. */
export const TitledCheckbox = ({ isRight, style, labelStyle, ...box }: Props) => (
  <Checkbox
    {...box}
    mark={<View>{box.checked ? <IconCheckboxOn /> : <IconCheckboxOff />}</View>} // a long label would squeeze it
    style={[styles.row, isRight && styles.reversed, style]}
    labelStyle={[TypographyStyles.text_2_1_2_1, labelStyle]}
  />
);

/**
 * `row-reverse` starts at the right edge, so `flex-end` packs label and box at the left.
 */
const styles = StyleSheet.create({
  row: { gap: 10, paddingVertical: 5, paddingRight: 5 },
  reversed: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
});
