import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { IconSearchYellow } from '@/components/icons/IconSearchYellow';
import { ColorPalette } from '@/constants/tokens';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';

type Props = {
  title?: string;
  /** Stands in place of the title. */
  middleComponent?: ReactNode;
  /** Stands in place of the back button; an empty element leaves nothing there. */
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Shows the magnifier. */
  onPressSearch?: () => void;
  /** Puts the search field in place of everything else. */
  showSearch?: boolean;
  searchValue?: string;
  placeholderSearch?: string;
  onSearchChange?: (text: string) => void;
  onEndEditing?: () => void;
  onCancelSearch?: () => void;
};

/** The title of a screen, or the search in it: see useHeaderSearch. */
export function HeaderFilterDriver({
  title,
  middleComponent,
  leftComponent = <BackButton />,
  rightComponent,
  containerStyle,
  textStyle,
  onPressSearch,
  showSearch,
  searchValue,
  placeholderSearch,
  onSearchChange,
  onEndEditing,
  onCancelSearch,
}: Props) {
  if (showSearch) {
    return (
      <HeaderBase
        look="light"
        left={<BackButton onPress={onCancelSearch} />}
        middle={
          <ClearableTextField
            autoFocus
            clearable
            returnKeyType="search"
            style={styles.search}
            placeholder={placeholderSearch}
            value={searchValue}
            iconRight={!searchValue && <IconSearchYellow style={styles.searchMark} />}
            onChangeText={onSearchChange}
            onEndEditing={onEndEditing}
          />
        }
      />
    );
  }

  return (
    <HeaderBase
      look="light"
      title={title}
      middle={middleComponent}
      left={leftComponent}
      right={
        <View style={styles.actions}>
          {onPressSearch && (
            <HeaderButton icon="search" size={26} color={ColorPalette.Neutral_2_1} onPress={onPressSearch} />
          )}
          {rightComponent}
        </View>
      }
      style={containerStyle}
      titleStyle={textStyle}
    />
  );
}

const styles = StyleSheet.create({
  search: { flex: 1, width: 'auto', paddingVertical: 2, paddingRight: 10 },
  searchMark: { marginRight: 10 },
  // As wide as the back button, so that the title stands in the middle.
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minWidth: 44 },
});
