import type { ReactElement, Ref } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, type FlatListProps } from 'react-native';

import { RetryButton } from '@/components/buttons/RetryButton';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { ColorPalette } from '@/constants/tokens';

export type PagedListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> & {
  list: {
    items: Item[];
    isLoading: boolean;
    isLoadingMore?: boolean;
    reload?: () => void;
    loadMore?: () => void;
    retry?: () => void;
  };
  ref?: Ref<FlatList<Item>>;
  /** What an empty list says. */
  empty?: string;
  renderItem: (item: Item, index: number) => ReactElement;
};

/** The rows of `usePagedList`: pulled down they load anew, scrolled to the end they go on. */
export function PagedList<Item>({ list, empty, renderItem, ...props }: PagedListProps<Item>) {
  const { items, isLoading, isLoadingMore, reload, loadMore, retry } = list;
  const spinner = <ActivityIndicator size="large" color={ColorPalette.kavora} />;

  const nothing = empty ? <EmptyListView title={empty} isLoading={false} /> : null;
  const again = retry && <RetryButton onPress={retry} />;

  return (
    <FlatList
      contentContainerStyle={styles.content}
      tabIndex={0} // keys can scroll it, also when no row is pressed
      keyboardShouldPersistTaps="handled"
      {...props}
      data={items}
      renderItem={({ item, index }) => renderItem(item, index)}
      refreshing={isLoading && items.length > 0}
      onRefresh={reload}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={isLoading ? spinner : retry ? <NoAnswerView onRetry={retry} /> : nothing}
      ListFooterComponent={items.length > 0 ? (isLoadingMore ? spinner : again) : null}
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 12, gap: 10 } });
