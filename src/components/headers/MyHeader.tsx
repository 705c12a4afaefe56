import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigationGoBack, popToTop as goToTop } from '@/navigation/ref';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton, type HeaderIcon } from './HeaderButton';
import { SearchBelow, type SearchBelowProps } from './SearchBelow';

type Props = Omit<SearchBelowProps, 'onEndEditing'> & {
  title?: string;
  haveBackButton?: boolean;
  /** The back button leads to the first screen, unless `haveBackButton` is on. */
  popToTop?: boolean;
  /** What the back button does in place of going back. */
  customeBack?: () => void;
  rightIcon?: HeaderIcon;
  rightPress?: () => void;
  /** Stands in place of the title. */
  middleView?: ReactNode;
  /** Stands in place of the right icon. */
  rightComponent?: ReactNode;
};

/** A centred title between a way back and one action. */
export function MyHeader({
  title,
  haveBackButton,
  popToTop,
  customeBack = navigationGoBack,
  rightIcon,
  rightPress,
  middleView,
  rightComponent,
  placeholder = 'Search',
  ...search
}: Props) {
  return (
    <HeaderBase
      look={search.haveSearchBar ? 'yellow' : 'white'}
      title={title}
      middle={middleView}
      left={
        <View style={styles.side}>
          {(haveBackButton || popToTop) && <BackButton onPress={haveBackButton ? customeBack : goToTop} />}
        </View>
      }
      right={
        rightComponent ?? (
          <View style={styles.side}>{rightIcon && <HeaderButton icon={rightIcon} onPress={rightPress} />}</View>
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
