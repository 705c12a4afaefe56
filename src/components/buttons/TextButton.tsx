import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { PressBase, type PressProps } from './PressBase';

/** What all buttons with a text take. Their names are their looks. */
export type TextButtonProps = Pick<PressProps, 'onPress' | 'disabled' | 'style' | 'testID'> & {
  title?: string;
  /** Colours the button, or the part of it that its look colours. */
  color?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Its press is being carried out. */
  isLoading?: boolean;
};

type Props = Omit<TextButtonProps, 'color'> & Pick<PressProps, 'wait'> & { ground?: ReactNode };

/** The base of them all. `ground` lies beneath the text. */
export function TextButton({ title, textStyle, isLoading, ground, ...press }: Props) {
  return (
    <PressBase {...press} busy={isLoading}>
      {ground}
      {isLoading && <ActivityIndicator color={StyleSheet.flatten(textStyle)?.color} />}
      <Text style={textStyle}>{title}</Text>
    </PressBase>
  );
}
