import { useState, type ReactElement } from 'react';

import { groupedBy } from '@/utils/groupedBy';
import { PagedList, type PagedListProps } from './PagedList';

/** The rows that share a key. There is one at least. */
export type Section<Item> = { key: string; items: Item[] };

type Row<Item> = { section: Section<Item> } | { item: Item; key: string };

type Props<Item> = Pick<PagedListProps<Item>, 'list' | 'empty' | 'renderItem' | 'ListHeaderComponent'> & {
  /** The key of the section that an item belongs to. */
  sectionOf: (item: Item) => string;
  /** Tells the items of one section apart. Without it, their place does. */
  keyOf?: (item: Item) => string;
  /** `onFold` takes the section's key, and folds or unfolds it. */
  renderHeader: (section: Section<Item>, isFolded: boolean, onFold: (key: string) => void) => ReactElement;
};

/** A `PagedList` whose rows stand under headers, in the order in which the sections first appear. */
export function FoldableList<Item>({ list, sectionOf, keyOf, renderHeader, renderItem, ...props }: Props<Item>) {
  const [folded, setFolded] = useState<string[]>([]);
  const fold = (key: string) =>
    setFolded((before) => (before.includes(key) ? before.filter((other) => other !== key) : [...before, key]));

  const rows = groupedBy(list.items, sectionOf).flatMap(([key, items]): Row<Item>[] => {
    const shown = folded.includes(key) ? [] : items;
    return [
      { section: { key, items } },
      ...shown.map((item, place) => ({ item, key: `${key}/${keyOf?.(item) ?? place}` })),
    ];
  });

  return (
    <PagedList
      {...props}
      list={{ ...list, items: rows }}
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={9}
      keyExtractor={(row) => ('section' in row ? row.section.key : row.key)}
      renderItem={(row, index) =>
        'section' in row
          ? renderHeader(row.section, folded.includes(row.section.key), fold)
          : renderItem(row.item, index)
      }
    />
  );
}
