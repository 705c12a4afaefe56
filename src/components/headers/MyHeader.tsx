import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigationGoBack, popToTop as goToTop } from '@/navigation/ref';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton, type HeaderIcon } from './HeaderButton';
import { SearchBelow, type SearchBelowProps } from './SearchBelow';

type Props = Omit<SearchBelowProps, 'onEndEditing'> & {
  title?: string;
  /** The back button leads to the first screen. */
  popToTop?: boolean;
  /** What the back button does in place of going back. */
  onBack?: () => void;
  rightIcon?: HeaderIcon;
  onPressRight?: () => void;
  /** Stands in place of the title. */
  middle?: ReactNode;
  /** Stands in place of the right icon. */
  right?: ReactNode;
};

/** A centred title between a way back and one action. */
export function MyHeader({
  title,
  popToTop,
  onBack = navigationGoBack,
  rightIcon,
  onPressRight,
  middle,
  right,
  placeholder = 'Search',
  ...search
}: Props) {
  return (
    <HeaderBase
      look={search.haveSearchBar ? 'yellow' : 'white'}
      title={title}
      middle={middle}
      left={
        <View style={styles.side}>
          <BackButton onPress={popToTop ? goToTop : onBack} />
        </View>
      }
      right={
        right ?? (
          <View style={styles.side}>{rightIcon && <HeaderButton icon={rightIcon} onPress={onPressRight} />}</View>
        )
      }
    >
      <SearchBelow placeholder={placeholder} {...search} />
    </HeaderBase>
  );
}

const styles = StyleSheet.create({
  side: { minWidth: 44 },
});
