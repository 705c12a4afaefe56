import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { PressBase, type PressProps } from './PressBase';

/** What all check boxes take. Their names are their looks. */
export type CheckboxProps = Pick<PressProps, 'style'> & {
  label?: string;
  checked?: boolean;
  onPress?: () => void;
  labelStyle?: StyleProp<TextStyle>;
  /** Stands in place of the label. */
  children?: ReactNode;
};

/** The base of them all: a `mark` before its label. */
export const Checkbox = ({
  mark,
  label,
  labelStyle,
  style,
  children,
  ...press
}: CheckboxProps & { mark: ReactNode }) => (
  <PressBase role="checkbox" label={label} {...press} style={[styles.row, style]}>
    {mark}
    {children ?? (!!label && <Text style={[styles.label, labelStyle]}>{label}</Text>)}
  </PressBase>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flexShrink: 1 },
});
