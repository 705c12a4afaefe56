import { StyleSheet, View } from 'react-native';

import { navigationGoBack, navigationRef, popToTop as goToTop } from '@/navigation/ref';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';
import { SearchBelow, type SearchBelowProps } from './SearchBelow';
import { useBackKey } from './useBackKey';

type Props = SearchBelowProps & {
  title?: string;
  /** The back button leads to the first screen. */
  popToTop?: boolean;
  /** What going back does instead. The Back key follows. */
  onBack?: () => void;
  // Each of these shows its icon.
  onPressSearch?: () => void;
  onPressDay?: () => void;
  onPressScan?: () => void;
  onPressFilter?: () => void;
};

/** The title of a list, with up to four actions and a search field below. */
export function HeaderFilter({
  title,
  popToTop,
  onBack = navigationGoBack,
  onPressSearch,
  onPressDay,
  onPressScan,
  onPressFilter,
  placeholder = 'Tìm kiếm...',
  ...search
}: Props) {
  const back = popToTop ? goToTop : onBack;

  useBackKey(() => {
    if (!navigationRef.canGoBack()) return false;
    back();
  });

  return (
    <HeaderBase
      look={search.haveSearchBar ? 'yellow' : 'white'}
      isTitleLeft
      title={title}
      left={<BackButton onPress={back} />}
      right={
        <View style={styles.actions}>
          {onPressSearch && <HeaderButton icon="search" onPress={onPressSearch} />}
          {onPressDay && <HeaderButton icon="calendar" onPress={onPressDay} />}
          {onPressScan && <HeaderButton icon="maximize" onPress={onPressScan} />}
          {onPressFilter && <HeaderButton icon="filter" onPress={onPressFilter} />}
        </View>
      }
    >
      <SearchBelow placeholder={placeholder} {...search} />
    </HeaderBase>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
});
