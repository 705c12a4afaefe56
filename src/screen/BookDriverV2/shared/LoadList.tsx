import dayjs from 'dayjs';
import { useState, type ReactElement } from 'react';

import { PagedList } from '@/components/data/PagedList';
import { usePagedList, type LoadPage } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Screen } from '@/components/screen/Screen';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { ColorPalette } from '@/constants/tokens';
import { ActionButton, navy } from './ActionButton';
import { useReturn } from './useReturn';

/** `day` is the day of the report; all else travels under its own name. */
type Choices = Record<string, string | number | undefined>;
type Query = Choices & { startDate?: number };

/** What was emptied travels as an empty text, the day as its local midnight. */
const queryOf = ({ day, ...choices }: Choices): Query => ({
  ...Object.fromEntries(Object.entries(choices).map(([key, value]) => [key, value ?? ''])),
  startDate: day ? dayjs(day).startOf('day').valueOf() : undefined,
});

type Props<Row, Total> = {
  title: string;
  pages: LoadPage<Query, Row, Total>;
  /** Adds to the query what only this list is asked. */
  more?: (query: Query) => Choices;
  fields: FilterField<string>[];
  renderItem: (row: Row) => ReactElement;
  onAdd?: () => void;
};

/** The list of load reports, planned or incurred. */
export function LoadList<Row, Total>({ title, pages, more, fields, renderItem, onAdd }: Props<Row, Total>) {
  const [isFiltering, setFiltering] = useState(false);
  const [choices, setChoices] = useState<Choices>({});
  const [applied, setApplied] = useState(choices);
  const query = queryOf(applied);
  const list = usePagedList(pages, { ...query, ...more?.(query) }, { keepsRows: 'ifRefused' });

  // Whoever comes back finds the list by what the sheet shows.
  useReturn(() => setApplied(choices));

  function apply(chosen: Choices) {
    setApplied(chosen);
    list.reload();
  }

  return (
    <Screen
      title={title}
      right={<HeaderButton icon="filter" onPress={() => setFiltering(true)} />}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={onAdd && <ActionButton title="Tạo báo tải" icon="plus" onPress={onAdd} />}
    >
      <PagedList list={list} empty="Không tìm thấy kho báo tải" renderItem={renderItem} />
      <FilterSheet
        visible={isFiltering}
        applyText="Hoàn tất"
        fields={fields}
        filter={choices}
        onChange={setChoices}
        onApply={apply}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}
