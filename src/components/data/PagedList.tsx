import {
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  type ReactElement,
  type Ref,
} from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View, type FlatListProps, type ViewToken } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { failureText } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';
import { tellInPlace } from './failures';

export type PagedListProps<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem' | 'onViewableItemsChanged'> & {
  list: {
    items: Item[];
    isLoading: boolean;
    isLoadingMore?: boolean;
    reload?: () => void;
    /** May be called at any time: it asks for nothing that is on its way, has failed or does not exist. */
    loadMore?: () => void;
    retry?: () => void;
    /** Off: the rows are as they now are, and what did not come is a further page. */
    isStale?: boolean;
    /** Of a load: only a reply can say that there are no rows, so a request that was refused can be repeated, too. */
    error?: Error | null;
    askAgain?: () => void;
    /** Filter and order of the rows. With another one the list begins at its first row. */
    start?: string;
  };
  ref?: Ref<FlatList<Item>>;
  /** What an empty list says. */
  empty?: string;
  renderItem: (item: Item, index: number) => ReactElement;
};

/** The rows of `usePagedList`: pulled down they load anew, scrolled to the end they go on. */
export function PagedList<Item>({ list, empty, renderItem, ref, ...props }: PagedListProps<Item>) {
  const { items, isLoading, isLoadingMore, reload, loadMore, error, askAgain, start } = list;
  const retry = list.retry ?? (isDeclined(error) ? undefined : askAgain);
  const spinner = <ActivityIndicator size="large" color={ColorPalette.kavora} />;

  const nothing = empty ? <EmptyListView title={empty} isLoading={false} /> : null;
  useEffect(() => {
    if (retry && error) tellInPlace(error); // before the screen would tell it in a message
  }, [retry, error]);

  const rows = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => rows.current!, []);
  useLayoutEffect(() => rows.current?.scrollToOffset({ offset: 0, animated: false }), [start]);

  return (
    <>
      {items.length > 0 && retry && <Missing error={error} isPage={list.isStale === false} onRetry={retry} />}
      <FlatList
        contentContainerStyle={styles.content}
        tabIndex={0} // keys can scroll it, also when no row is pressed
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={rows}
        data={items}
        renderItem={({ item, index }) => renderItem(item, index)}
        refreshing={isLoading && items.length > 0}
        onRefresh={reload}
        onEndReached={loadMore}
        onEndReachedThreshold={0.5}
        onViewableItemsChanged={useEndInView(items.length, loadMore)}
        ListEmptyComponent={
          isLoading ? spinner : retry ? <NoAnswerView onRetry={retry} reason={failureText(error)} /> : nothing
        }
        ListFooterComponent={items.length > 0 && isLoadingMore ? <View style={styles.foot}>{spinner}</View> : null}
      />
    </>
  );
}

type MissingProps = { error?: Error | null; isPage: boolean; onRetry: () => void };

/** Stands above old rows, or some of them, wherever the list is scrolled to. */
const Missing = ({ error, isPage, onRetry }: MissingProps) => (
  <View style={styles.missing}>
    <Text style={styles.reason} accessibilityLiveRegion="polite">
      {(error instanceof Refusal && error.message) ||
        (isPage ? 'Chưa tải hết danh sách.' : 'Danh sách chưa được cập nhật.')}
    </Text>
    <PressBase label="Thử lại" style={styles.again} onPress={onRetry}>
      <Text style={styles.againText}>Thử lại</Text>
    </PressBase>
  </View>
);

/**
 * A FlatList tells of its end while it is scrolled, and once for each length. Where all rows fit the screen it may stay
 * silent, so the list also goes on as long as its last row can be seen.
 */
function useEndInView(count: number, goOn?: () => void) {
  const lastSeen = useRef(-1);
  const goOnAtEnd = useRef(() => {});

  useEffect(() => {
    goOnAtEnd.current = () => {
      if (count > 0 && lastSeen.current >= count - 1) goOn?.();
    };
    goOnAtEnd.current();
  });

  return useCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    lastSeen.current = viewableItems.at(-1)?.index ?? -1;
    goOnAtEnd.current();
  }, []);
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 12, gap: 10 },
  foot: { minHeight: 48, justifyContent: 'center' },
  missing: { flexDirection: 'row', alignItems: 'center', backgroundColor: ColorPalette.warningBackground },
  reason: { ...textStyle(14, 'regular', 400, ColorPalette.black), flex: 1, paddingLeft: 12, paddingVertical: 4 },
  again: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  againText: textStyle(14, 'medium', 600, ColorPalette.Primary_Color_1_1),
});
