import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconCheckboxOff } from '@/components/icons/IconCheckboxOff';
import { IconCheckboxOn } from '@/components/icons/IconCheckboxOn';
import { Text } from '@/components/text';
import { TypographyStyles } from '@/constants/tokens/TypographyStyles';
import { PressBase, type PressProps } from './PressBase';

type Props = {
  isCheck: boolean;
  setCheck?: () => void;
  title?: string;
  /** The title stands before the box. */
  right?: boolean;
  /** In place of the usual box, which shows a grey mark while it is not ticked. */
  box?: ReactNode;
  style?: PressProps['style'];
};

export function TitledCheckbox({ isCheck, setCheck, title, right, box, style }: Props) {
  return (
    <PressBase
      role="checkbox"
      label={title}
      checked={isCheck}
      onPress={setCheck}
      style={[styles.row, right && styles.reversed, style]}
    >
      {/* A long title would squeeze the bare drawing. */}
      <View>{box ?? (isCheck ? <IconCheckboxOn /> : <IconCheckboxOff />)}</View>
      {!!title && <Text style={styles.title}>{title}</Text>}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingVertical: 5,
    paddingRight: 5,
  },
  reversed: { flexDirection: 'row-reverse', justifyContent: 'flex-end' },
  title: { ...TypographyStyles.text_2_1_2_1, flexShrink: 1 },
});
