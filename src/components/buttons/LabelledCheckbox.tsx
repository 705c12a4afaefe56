import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { CheckMark } from './CheckMark';
import { PressBase, type PressProps } from './PressBase';

type Props = {
  checked: boolean;
  onCheck?: () => void;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Stands in place of the label. */
  children?: ReactNode;
  styles?: PressProps['style'];
};

export function LabelledCheckbox({ checked, onCheck, label, labelStyle, children, styles }: Props) {
  return (
    <PressBase role="checkbox" label={label} checked={checked} onPress={onCheck} style={[style.row, styles]}>
      <CheckMark checked={checked} />
      {children ?? <Text style={[style.label, labelStyle]}>{label}</Text>}
    </PressBase>
  );
}

const style = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { flexShrink: 1, paddingLeft: 5, fontSize: 16, color: 'black' },
});
