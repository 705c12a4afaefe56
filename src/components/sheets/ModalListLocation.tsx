/*
 * Gives `Sheet` a header made of a back button, a centred title and, beneath them, an optional
 * search element. The back button and the sheet share one `onClose`, and the content passes
 * through untouched as `children`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette, SpacingsRW, textStyle } from '@/constants/tokens';
import { Sheet, type SheetProps } from './Sheet';

/**
 * `label` and `header` are not offered, since both are filled in here, the label from `title`.
 */
type Props = Pick<SheetProps, 'visible' | 'onClose' | 'height' | 'scrolls' | 'style' | 'children'> & {
  title?: string;
  SearchComponent?: ReactNode;
};

/** A sheet under a title, with a way back and room for a search box: for lists, filters and calendars. */
export function ModalListLocation({ title, onClose, SearchComponent, ...sheet }: Props) {
  return (
    <Sheet
      {...sheet}
      label={title}
      onClose={onClose}
      header={
        <View style={styles.header}>
          <View style={styles.row}>
            <IconPress label="Quay lại" style={styles.back} onPress={onClose}>
              <Feather name="chevron-left" size={24} color={ColorPalette.title} />
            </IconPress>
            <Text role="heading" numberOfLines={2} style={styles.title}>
              {title}
            </Text>
          </View>
          {SearchComponent}
        </View>
      }
    />
  );
}

/**
 * The title's right margin mirrors a back button 44 wide that is pulled left by `x12`, so the text
 * centres on the whole row: with an `x12` of 12, both sides take 32.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: SpacingsRW.x16, paddingBottom: SpacingsRW.x12 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  back: { marginLeft: -SpacingsRW.x12 },
  title: {
    ...textStyle(16, 'semibold', 600, ColorPalette.title),
    flex: 1,
    marginRight: 44 - SpacingsRW.x12,
    textAlign: 'center',
  },
});
