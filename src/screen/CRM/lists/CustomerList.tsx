/*
 * One component shows all five customer lists, and the list it is given decides the request, the
 * filter fields and the cards. Three layers make up a filter: the list's own, the draft in the
 * sheet and the choices that were applied. Own and applied choices go through the list's query and
 * sentOf to the paged list, while the sheet shows own and draft. Typing therefore asks the service
 * nothing until the search is pressed.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { useToday } from '@/components/data/useDay';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { IconArrowRight } from '@/components/icons/IconArrowRight';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { CustomerName } from '../shared/CustomerName';
import { Facts } from '../shared/Facts';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { SearchSheet } from '../shared/SearchSheet';
import { nothingFound } from '../shared/texts';
import { changesOf, sentOf, type Choices, type ListParams } from './filter';
import { companies, leads, pendingContracts, referrals, refusedContracts, type List } from './lists';
import { useFilterFields } from './useFilterFields';

type Customer = { id: Id; lead_type?: number | null };
type Props = { route: { params?: ListParams } };

export const PotentialCustomers = ({ route }: Props) => <CustomerList list={leads} params={route.params} />;
/**
 * Takes no params, because the first filter and the query of this list use none; the refused
 * contracts are alike.
 */
export const ReferredCustomers = () => <CustomerList list={referrals} />;
export const ContractPendings = ({ route }: Props) => <CustomerList list={pendingContracts} params={route.params} />;
export const ContractRefused = () => <CustomerList list={refusedContracts} />;
export const Company = ({ route }: Props) => <CustomerList list={companies} params={route.params} />;

/**
 * A constant, so a list opened without params gets the same object on each render.
 */
const noParams: ListParams = {};

/** Leads, contracts or companies. Each visit begins with the list's own filter again. */
function CustomerList<Row extends Customer, Query extends object>({
  list,
  params = noParams,
}: {
  list: List<Row, Query>;
  params?: ListParams;
}) {
  // Worked out again when the day changes, so a period that ends today does not stay at yesterday.
  const own = useToday(() => list.first(params));
  // Holds only what differs from `own`; a copy of the whole filter would pin its dates.
  const [applied, setApplied] = useState<Choices>({});
  const [draft, setDraft] = useState<Choices>({}); // outlasts the sheet, and counts once it is applied
  const [isFiltering, setFiltering] = useState(false);

  // Runs on the first visit and on each return. Without useCallback the effect would be new on
  // every render, run again and wipe the choices at once.
  useFocusEffect(
    useCallback(() => {
      setApplied({});
      setDraft({});
    }, []),
  );

  // A choice that was cleared is a key with the value undefined. It still overrides `own`, and the
  // query then puts in its default or sentOf drops it.
  const filter = sentOf(list.query({ ...own, ...applied }, params));
  // Keeps the rows on show while another filter is asked for, also when the service refuses it.
  const customers = usePagedList(list.pages, filter, { keepsRows: 'always' });
  const shown = { ...own, ...draft };
  const fields = useFilterFields(list.fields, shown);

  function apply(choices: Choices) {
    // With 'Lan' typed as the name and the rest left alone, this keeps just last_name.
    setApplied(changesOf(own, choices));
    // Asks again even if the choices are the ones already applied.
    customers.reload();
  }

  const filterButton = <HeaderButton icon="filter" onPress={() => setFiltering(true)} />;

  // Rows are keyed by their place in the list, so an id that turns up twice causes no clash of
  // keys.
  return (
    <Screen header={<HeaderFilterCRM title={list.title} right={filterButton} />} background={ColorPalette.background}>
      <PagedList
        list={customers}
        empty={nothingFound}
        keyExtractor={(_, index) => String(index)}
        renderItem={(row) => <CustomerCard list={list} row={row} />}
      />
      <SearchSheet
        visible={isFiltering}
        fields={fields}
        filter={shown}
        onChange={(choices) => setDraft(changesOf(own, choices))}
        onApply={apply}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

/**
 * The name is part of the label of the link, which tells the links of several cards apart when
 * they are read aloud; a missing name leaves it blank.
 */
function CustomerCard<Row extends Customer, Query>({ list, row }: { list: List<Row, Query>; row: Row }) {
  const name = list.name(row);
  return (
    <Card>
      <CustomerName name={name} priority={row.lead_type} />
      <Facts item={row} rows={list.rows} />
      <View style={styles.foot}>
        <View style={styles.badges}>{list.badges(row)}</View>
        <PressBase
          label={`Xem thêm ${name ?? ''}`}
          style={styles.link}
          onPress={() => navigate(list.opens, { id: row.id })}
        >
          <Text style={styles.linkText}>{'Xem thêm  '}</Text>
          <IconArrowRight />
        </PressBase>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', marginBottom: -4 },
  badges: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingVertical: 6 },
  link: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: 12 },
  linkText: textStyle(14, 'regular', 400, ColorPalette.salesBlue),
});
