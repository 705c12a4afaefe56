import { StyleSheet, View } from 'react-native';

import { navigationGoBack, navigationRef, popToTop as goToTop } from '@/navigation/ref';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';
import { SearchBelow, type SearchBelowProps } from './SearchBelow';
import { useBackKey } from './useBackKey';

type Props = SearchBelowProps & {
  title?: string;
  hasBack?: boolean;
  /** Shows a back button that leads to the first screen, unless `hasBack` is on. */
  popToTop?: boolean;
  /** What going back does instead, with `hasBack`. The Back key follows. */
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
  hasBack,
  popToTop,
  onBack,
  onPressSearch,
  onPressDay,
  onPressScan,
  onPressFilter,
  placeholder = 'Tìm kiếm...',
  ...search
}: Props) {
  const back = hasBack ? (onBack ?? navigationGoBack) : goToTop;

  useBackKey(() => {
    if (!navigationRef.canGoBack()) return false;
    back();
  });

  return (
    <HeaderBase
      look={search.haveSearchBar ? 'yellow' : 'white'}
      isTitleLeft
      title={title}
      left={(hasBack || popToTop) && <BackButton onPress={back} />}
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
