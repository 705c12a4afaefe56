import { StyleSheet, View } from 'react-native';

import { navigationGoBack, navigationRef, popToTop as goToTop } from '@/navigation/ref';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';
import { SearchBelow, type SearchBelowProps } from './SearchBelow';
import { useBackKey } from './useBackKey';

type Props = SearchBelowProps & {
  title?: string;
  haveBackButton?: boolean;
  /** Shows a back button that leads to the first screen, unless `haveBackButton` is on. */
  popToTop?: boolean;
  /** What going back does instead, with `haveBackButton`. The Back key follows. */
  customegoback?: () => void;
  // Each of these shows its icon.
  _pressSearch?: () => void;
  handlePressFilter?: () => void;
  handlePressScan?: () => void;
  handlePressFilterStatus?: () => void;
};

/** The title of a list, with up to four actions and a search field below. */
export function HeaderFilter({
  title,
  haveBackButton,
  popToTop,
  customegoback,
  _pressSearch,
  handlePressFilter,
  handlePressScan,
  handlePressFilterStatus,
  placeholder = 'Tìm kiếm...',
  ...search
}: Props) {
  const back = haveBackButton ? (customegoback ?? navigationGoBack) : goToTop;

  useBackKey(() => {
    if (!navigationRef.canGoBack()) return false;
    back();
  });

  return (
    <HeaderBase
      look={search.haveSearchBar ? 'yellow' : 'white'}
      isTitleLeft
      title={title}
      left={(haveBackButton || popToTop) && <BackButton onPress={back} />}
      right={
        <View style={styles.actions}>
          {_pressSearch && <HeaderButton icon="search" onPress={_pressSearch} />}
          {handlePressFilter && <HeaderButton icon="calendar" onPress={handlePressFilter} />}
          {handlePressScan && <HeaderButton icon="maximize" onPress={handlePressScan} />}
          {handlePressFilterStatus && <HeaderButton icon="filter" onPress={handlePressFilterStatus} />}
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
