/*
 * Draws a ring or the caller's mark before a label and makes the whole row one radio button. It
 * keeps no state: the parent passes `checked` and changes it in `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { PressBase } from './PressBase';

type Props = {
  label: string;
  checked: boolean;
  /** Replaces the green ring. */
  mark?: ReactNode;
  /**
   * Without it PressBase is disabled, and the press goes to whatever the row stands in.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One of a few choices that are all in sight. */
export const RadioRow = ({ label, checked, mark, onPress, style }: Props) => (
  <PressBase role="radio" label={label} checked={checked} style={[styles.row, style]} onPress={onPress}>
    {mark ?? (checked ? <IconRadioOn /> : <IconRadioOff />)}
    <Text style={styles.text}>{label}</Text>
  </PressBase>
);

/**
 * `flexShrink` lets a long label wrap beside the mark.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { ...textStyle(14, 'regular', 400, ColorPalette.black), flexShrink: 1 },
});
