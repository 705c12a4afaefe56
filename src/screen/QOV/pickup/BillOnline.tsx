/*
 * Lists the orders waiting at their senders, grouped by sender, and lets the courier act on one.
 * The search text, the period and the type form the request, so changing one of them asks for
 * another list. A tap on a row fetches its full order and opens a sheet with three ways on: take
 * it over, see its issues, or report that it could not be picked up. Each of them closes the sheet
 * first and works on the row and order handed to it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { scanDOBILL, type DeliveryOrderRecord } from '@/api/courier/bills';
import { fetchListBillOnline, postBillManager, type WaitingOrderRecord } from '@/api/courier/pickups';
import { CustomButton } from '@/components/buttons/CustomButton';
import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { FoldableList } from '@/components/data/FoldableList';
import { listOf } from '@/components/data/listOf';
import { useAction, useAsk } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useNow } from '@/components/data/useNow';
import { SearchBox } from '@/components/fields/SearchBox';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Card } from '@/components/rows/Card';
import { SearchChip } from '@/components/rows/SearchChip';
import { Screen } from '@/components/screen/Screen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ColorPalette } from '@/constants/tokens';
import { withoutTaken } from '@/features/billPhotos/taken';
import { IssueSheet } from '@/features/issues/IssueSheet';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { today } from '@/utils/days';
import { localize } from '@/utils/localize';
import { openConfirmation } from './routing';
import { SenderHeader, WaitingOrder } from './WaitingOrder';

/**
 * Both are kept because they serve different steps: the row is what gets changed in the list, and
 * the order is what the next screens receive.
 */
type Opened = { row: WaitingOrderRecord; order: DeliveryOrderRecord };

/** Until a period is chosen, whatever waits is listed. */
const anyTime = { label: '', value: '', fromdate: '', todate: '' };

/** Orders that wait at their senders: those of projects ("01"), or those placed online ("02"). */
export default function BillOnline({ route }: ScreenProps<'BillOnline'>) {
  // Opened without parameters, the screen shows the online orders.
  const type = route.params?.params ?? '02';
  const androidKey = useCourier()?.androidKey;
  const now = useNow();
  // Follows each keystroke, while the search below is what the request uses. Kept apart, they
  // spare the service a request per letter.
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  const [period, setPeriod] = useState(anyTime);
  const [isFiltering, setFiltering] = useState(false);
  // The sender whose cards are highlighted; it filters nothing. Choosing the same sender again
  // clears it. Rows without a user are grouped under an empty key, so undefined, not an empty
  // string, means that nobody is marked.
  const [marked, setMarked] = useState<string>();
  const [opened, setOpened] = useState<Opened>();
  // The DOCode whose issues are shown; undefined while that sheet is closed.
  const [issuesOf, setIssuesOf] = useState<string>();

  const { fromdate } = period;
  // Without a start there is no end either, and the list is not bound to a period. A start without
  // an end runs up to today.
  const todate = fromdate && (period.todate || today());
  // Without an androidKey there are no arguments to ask with, so undefined is passed in their
  // place.
  const orders = useLoad(
    fetchListBillOnline,
    androidKey ? [{ androidKey, type, search, fromdate, todate }] : undefined,
  );

  // The order is fetched before anything is opened. If that fails, setOpened is not reached and
  // the sheet stays closed, so no action can run without its order.
  const [open, isOpening] = useAsk(async (_, row: WaitingOrderRecord) =>
    setOpened({ row, order: await scanDOBILL({ Bill: row.DOCode, androidKey }) }),
  );

  // Rows are told apart by their DOCode, which is also the key of the list below.
  const { change } = useChange<WaitingOrderRecord>({
    read: rowIn(
      async () => (await orders.current())?.data,
      ({ DOCode }) => DOCode,
    ),
    isJudged: true,
  });
  // The sheet closes at once, but leaving waits for the change: if that throws, the courier stays
  // on the list. Online orders then go on to CalculatorIndex, and those of projects straight to
  // the confirmation.
  const [takeOver, isTaking] = useAction(async ({ leave }, { row, order }: Opened) => {
    setOpened(undefined);
    await change(postBillManager, ({ DOCode }) => [{ AndroidKey: androidKey ?? '', Bill: DOCode }], row);
    leave(() =>
      type === '02' ? navigate('CalculatorIndex', { screen: 'BillOnline', databill: order }) : openConfirmation(order),
    );
  });

  // Each action gets the opened pair as an argument, so clearing the state first does not take the
  // row or order away from it. The titles serve as keys and must differ from one another.
  const actions: [title: string, color: string, act: (opened: Opened) => void][] = [
    ['Nhận', ColorPalette.kavora, takeOver],
    [
      localize('danhsachsuco'),
      ColorPalette.background,
      ({ row }) => {
        // Both updates belong together: the issue sheet takes the place of this one instead of
        // opening over it.
        setOpened(undefined);
        setIssuesOf(row.DOCode);
      },
    ],
    [
      'Không lấy được',
      ColorPalette.errorBackground,
      ({ order }) => {
        setOpened(undefined);
        navigate('ReportBill', { screen: 'BillOnline', databill: order });
      },
    ],
  ];

  return (
    <Screen
      header={
        <HeaderStyle1
          title={localize(type === '01' ? 'vandonduan' : 'vandononline')}
          actions={[{ icon: 'calendar', onPress: () => setFiltering(true) }]}
        />
      }
      background={ColorPalette.background}
      busy={isOpening || isTaking}
    >
      <SearchBox
        placeholder="Tìm kiếm mã khách hàng"
        style={styles.search}
        value={typed}
        setValue={(text) => {
          // Emptying the box lifts the search at once. Any other text waits until editing ends and
          // is trimmed then, so " KH1 " is searched as "KH1".
          setTyped(text);
          if (!text) setSearch('');
        }}
        onEndEditing={() => setSearch(typed.trim())}
      />
      {!!fromdate && <SearchChip isAlone text={period.label} onClear={() => setPeriod(anyTime)} />}
      <FoldableList
        list={withoutTaken('pickup', listOf(orders), ({ DOCode }) => [DOCode])}
        empty="Không có đơn chờ lấy"
        sectionOf={({ user = '' }) => user}
        keyOf={({ DOCode }) => DOCode}
        renderHeader={({ key, items }, isFolded, fold) => (
          <SenderHeader
            user={key}
            count={items.length}
            isFolded={isFolded}
            onFold={() => fold(key)}
            onChoose={() => setMarked(key === marked ? undefined : key)}
          />
        )}
        renderItem={(row) => (
          <Card style={(row.user ?? '') === marked && styles.marked} onPress={() => open(row)}>
            <WaitingOrder order={row} now={now} />
          </Card>
        )}
      />
      {opened && (
        <ModalListLocation visible title={opened.row.DOCode} style={styles.sheet} onClose={() => setOpened(undefined)}>
          <WaitingOrder order={opened.row} now={now} />
          {actions.map(([title, color, act]) => (
            <CustomButton
              key={title}
              title={title}
              color={color}
              textColor={ColorPalette.black}
              onPress={() => act(opened)}
            />
          ))}
        </ModalListLocation>
      )}
      <IssueSheet code={issuesOf} type="01" onClose={() => setIssuesOf(undefined)} />
      <PeriodSheet visible={isFiltering} value={period} onPick={setPeriod} onClose={() => setFiltering(false)} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 12 },
  marked: { backgroundColor: ColorPalette.Accent_3_4 },
  sheet: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
});
