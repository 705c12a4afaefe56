/*
 * Supplies the frame and the card list that the extra information screens of a ticket share.
 * `InfoScreen` keeps the index of the active tab and renders that tab's page, and `Cards` draws
 * one card per item from a table of rows. The screens import `timeText` and `paragraph` for their
 * row tables.
 */
import { useState, type ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { LIMIT_PER_PAGE } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';

/**
 * The caller creates the elements of all pages up front, but only the active one is placed in the
 * tree.
 */
type Props = { tabs: { name: string; page: ReactElement }[]; busy?: boolean };

/** More about a ticket. A single page needs no tabs. */
export function InfoScreen({ tabs, busy }: Props) {
  // Starts at the first tab, which is also how a lone page is found when no tab bar is drawn.
  const [active, setActive] = useState(0);
  const page = tabs[active]?.page;

  return (
    <Screen title="Thông tin thêm" background={ColorPalette.background} busy={busy}>
      {tabs.length > 1 ? (
        <SwipeTabs tabs={tabs} active={active} onChange={setActive}>
          {page}
        </SwipeTabs>
      ) : (
        page
      )}
    </Screen>
  );
}

/**
 * `items` may be undefined, for instance while loading. The list then shows its empty view, which
 * receives `isLoading` and `retry`.
 */
type CardsProps<Item> = { items?: Item[]; rows: InfoRow<Item>[]; isLoading?: boolean; retry?: () => void };

/** A card for each item. A long list is drawn as it is scrolled. */
export const Cards = <Item,>({ items, rows, isLoading = false, retry }: CardsProps<Item>) => (
  <FlatList
    data={items}
    tabIndex={0}
    keyExtractor={(_, index) => String(index)}
    initialNumToRender={LIMIT_PER_PAGE}
    maxToRenderPerBatch={LIMIT_PER_PAGE}
    showsVerticalScrollIndicator={false}
    contentContainerStyle={styles.list}
    ListEmptyComponent={<EmptyListView title="Không có dữ liệu" isLoading={isLoading} retry={retry} />}
    renderItem={({ item }) => (
      <Card>
        <InfoRows item={item} rows={rows} />
      </Card>
    )}
  />
);

/**
 * Adds hours and minutes to the pattern, which callers that pass no pattern to `dayText` do not
 * ask for.
 */
export const timeText = (time?: string) => dayText(time, 'DD/MM/YYYY HH:mm');

/** A text below its label, which stands alone without one. */
export const paragraph = { isLong: true, missing: '' };

const styles = StyleSheet.create({ list: { padding: 12, gap: 10 } });
