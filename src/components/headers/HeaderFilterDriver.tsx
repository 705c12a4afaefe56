import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { ColorPalette } from '@/constants/tokens';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';
import { HeaderSearch, type HeaderSearchProps } from './HeaderSearch';

type Props = HeaderSearchProps & {
  title?: string;
  /** Stands in place of the title. */
  middle?: ReactNode;
  /** Stands in place of the back button; an empty element leaves nothing there. */
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** The title of a screen, or the search in it: see useHeaderSearch. */
export function HeaderFilterDriver({ title, middle, left, right, style, titleStyle, onPressSearch, ...search }: Props) {
  if (search.showSearch) return <HeaderSearch look="light" {...search} />;

  return (
    <HeaderBase
      look="light"
      title={title}
      middle={middle}
      left={<View style={styles.start}>{left === undefined ? <BackButton /> : left}</View>}
      right={
        <View style={styles.actions}>
          {onPressSearch && (
            <HeaderButton icon="search" size={26} color={ColorPalette.Neutral_2_1} onPress={onPressSearch} />
          )}
          {right}
        </View>
      }
      style={style}
      titleStyle={titleStyle}
    />
  );
}

const styles = StyleSheet.create({
  // Both ends are as wide as the back button, so that the title stands in the middle.
  start: { minWidth: 44 },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minWidth: 44 },
});
