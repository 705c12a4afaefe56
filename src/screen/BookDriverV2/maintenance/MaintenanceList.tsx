/*
 * Lists maintenance tickets under a summary of their totals, with a text search in the header and
 * a filter sheet. Search text and applied filter are merged into one query for the paged list,
 * whose answer supplies both the cards and the totals. A user without the viewing right gets a
 * message in place of the list, and the right is checked again before a ticket opens or a filter
 * is applied.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  maintenancePages,
  type MaintenanceListSummary,
  type MaintenanceQuery,
  type MaintenanceTicket,
} from '@/api/transport/maintenances';
import { figureOf } from '@/components/data/figures';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { Text } from '@/components/text';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { dateFormatDMY_hm, dayText } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { formatCurrency, numberWithCommas } from '@/utils/numbers';
import { CardHead } from '../shared/CardHead';
import { SumaryDriver } from '../shared/SumaryDriver';
import { TicketBadge } from './parts';
import { faultOf, queryOf, useFilterFields, type MaintenanceListFilter } from './ticketFilter';
import { sendDay } from './ticketForm';

/**
 * The one right behind this screen; its `message_errors` is both the text of the error message and
 * the title of the empty view.
 */
const views = FEATURES.FLEET_MANAGEMENT__MAINTENANCES__VIEWS;

export default function MaintenanceList() {
  const { has, check } = useRights();
  const canView = has(views);
  const search = useHeaderSearch('Tìm theo số phiếu, tên, biển số');
  const [isFiltering, setFiltering] = useState(false);
  // What the sheet currently shows. It changes with each choice, but the list does not follow
  // until the filter is applied.
  const [choices, setChoices] = useState<MaintenanceListFilter>({});
  // The applied filter, in the form the request takes. Keeping it apart from `choices` means that
  // half-made choices do not reload the list.
  const [query, setQuery] = useState<MaintenanceQuery>({});
  // Built from the pending group, not the applied one, so the fields that depend on the group
  // follow the choice while the sheet is still open.
  const fields = useFilterFields(choices.group_id);
  // Without the right there is no query at all, only undefined. An empty search text also becomes
  // undefined, so it counts as no search and not as a search for an empty string.
  const tickets = usePagedList(maintenancePages, canView ? { ...query, search: search.text || undefined } : undefined, {
    keepsRows: 'ifRefused',
  });

  // Runs each time the screen gains focus, so the message returns on a later visit. The callback
  // must be memoized: a new function on each render would run the effect again while the screen is
  // in focus.
  useFocusEffect(
    useCallback(() => {
      if (!canView) showErrorMessage(views.message_errors);
    }, [canView]),
  );

  // `check` runs at the moment of the press, on top of the `canView` taken at render. The sheet
  // hands its choices to `queryOf` only when applied, after `faultOf` has been given to it as the
  // test for them.
  return (
    <Screen
      header={
        <HeaderFilterDriver
          {...search.header}
          title="Bảo trì bảo dưỡng"
          right={<HeaderButton icon="filter" onPress={() => setFiltering(true)} />}
        />
      }
      background={ColorPalette.background}
    >
      {canView ? (
        <PagedList
          list={tickets}
          empty="Không tìm thấy phiếu bảo trì"
          ListHeaderComponent={<Overview counts={tickets.total} />}
          renderItem={(ticket) => (
            <TicketCard
              ticket={ticket}
              onPress={() => check(views) && navigate('DetailedMaintenance', { id: ticket.id })}
            />
          )}
        />
      ) : (
        <EmptyListView title={views.message_errors} isLoading={false} />
      )}
      <FilterSheet
        visible={isFiltering}
        fields={fields}
        filter={choices}
        initial={{}}
        check={faultOf}
        onChange={setChoices}
        onApply={(chosen) => check(views) && setQuery(queryOf(chosen))}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

/**
 * `counts` comes from the list's total and may be undefined, which is left to `figureOf`. Once
 * there is an answer, a count missing from it is shown as 0.
 */
const Overview = ({ counts }: { counts?: MaintenanceListSummary & { total?: number } }) => (
  <View style={styles.overview}>
    <SumaryDriver
      topValue="Tổng quan bảo trì bảo dưỡng"
      icon={<MaterialCommunityIcons name="hammer-wrench" size={20} />}
      iconBackground={ColorPalette.Accent_3_4}
      datavalue={[
        { label: 'Tổng phiếu:', value: figureOf(counts, ({ total = 0 }) => numberWithCommas(total)) },
        {
          label: 'Phiếu chờ bảo dưỡng:',
          value: figureOf(counts, ({ total_wait_maintenance = 0 }) => numberWithCommas(total_wait_maintenance)),
        },
        { label: 'Phiếu chờ thanh toán:', value: figureOf(counts, ({ wait_pay = 0 }) => numberWithCommas(wait_pay)) },
        { label: 'Tiền chờ thanh toán (Vnđ):', value: figureOf(counts, ({ total_pay }) => formatCurrency(total_pay)) },
      ]}
    />
    <CardHead title="Danh sách bảo trì/bảo dưỡng" />
  </View>
);

/**
 * A ticket without an odometer reading gives an empty string here instead of the text "undefined",
 * and `Fact` then shows a dash. A reading of 0 becomes "0" and stays visible.
 */
const TicketCard = ({ ticket, onPress }: { ticket: MaintenanceTicket; onPress: () => void }) => (
  <Card onPress={onPress}>
    <View style={styles.line}>
      <Text style={styles.label}>{ticket.maintenance_code}</Text>
      <TicketBadge ticket={ticket} />
    </View>
    <CardHead title={ticket.maintenance_name} />
    <Fact icon="truck" label="Xe:" value={ticket.vehicle?.license_plate_short} />
    <Fact icon="calendar" label="Ngày gửi:" value={dayText(sendDay(ticket), dateFormatDMY_hm)} />
    <Fact icon="calendar" label="Ngày trả:" value={dayText(ticket.payment_at, dateFormatDMY_hm)} />
    <Fact icon="speedometer" label="Số km bảo trì:" value={String(ticket.km_number ?? '')} />
    <Fact icon="currency-usd" label="Tổng chi phí (VNĐ):" value={formatCurrency(ticket.amount)} />
  </Card>
);

/**
 * The icon name is typed from the icon component itself, so a name that it does not accept fails
 * at compile time.
 */
type FactProps = { icon: ComponentProps<typeof MaterialCommunityIcons>['name']; label: string; value?: string };

/**
 * One labelled line of a card. `||` is used rather than `??` so that an empty string turns into a
 * dash just as undefined does.
 */
const Fact = ({ icon, label, value }: FactProps) => (
  <View style={styles.line}>
    <MaterialCommunityIcons name={icon} size={18} color={ColorPalette.secondaryText} />
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value || '-'}</Text>
  </View>
);

/**
 * `flex: 1` on the label takes up the free width and pushes the value, or the ticket's badge, to
 * the right edge.
 */
const styles = StyleSheet.create({
  overview: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, color: ColorPalette.secondaryText },
  value: { fontWeight: '500', color: ColorPalette.black },
});
