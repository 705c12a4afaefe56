/*
 * Lists the destinations of one warehouse from the records in the route params, without a request
 * of its own. The rows pass from details through the applied branches to the chosen order, and the
 * totals above them are given those same rows. Ticks in the branch sheet are kept apart from the
 * applied branches until the button copies them over. A single state names the open sheet, so the
 * two cannot be open together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WarehouseDestination } from '@/api/courier/dashboards';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { fixed } from '@/components/data/useOptions';
import { useSelection } from '@/components/data/useSelection';
import { Header } from '@/components/headers/Header';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import { OptionList } from '@/components/sheets/OptionList';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '../shared/colors';
import { DashboardStyles } from '../shared/DashboardStyles';
import { sortedBy } from '../shared/figures';
import { Legend } from '../shared/Shares';
import { DestinationCard, destinationName, ServiceTotals } from './DestinationCards';
import { services } from './tabs';

/**
 * The chosen order is one of these very objects and the sheet marks it by identity, so they are
 * made once, outside the component. The key names the row's figure that is compared.
 */
const sortOptions = [
  { label: 'Tổng số Vận đơn: Thấp -> Cao', key: 'total_bill', direction: 'asc' },
  { label: 'Tổng sản lượng (Kg): Thấp -> Cao', key: 'total_tl', direction: 'asc' },
  { label: 'Tổng số Vận đơn: Cao -> Thấp', key: 'total_bill', direction: 'desc' },
  { label: 'Tổng sản lượng (Kg): Cao -> Thấp', key: 'total_tl', direction: 'desc' },
] as const;

/**
 * The screen can open without params: the texts and the list are then empty. The defaults stand in
 * for undefined but not for null, which cardRecordOf has already replaced.
 */
export default function DsbVanhanhDetails({ route }: ScreenProps<'DsbVanhanhDetails'>) {
  const { warehouseId = '', warehouseName = '', details = [] } = route.params?.data ?? {};
  // Anything but 1 counts as layout 2, so services[type] finds a list even when the param is
  // absent.
  const type = route.params?.type === 1 ? 1 : 2;
  const [sheet, setSheet] = useState<'branches' | 'sort'>();
  // Undefined keeps the rows in the order in which details has them.
  const [order, setOrder] = useState<(typeof sortOptions)[number]>();
  const [applied, setApplied] = useState<WarehouseDestination[]>([]);
  // Ticks are told apart by org_id, and this is the draft that the branch sheet edits.
  const pending = useSelection(details, (row) => row.org_id);
  const search = useState('');

  // An empty choice means no filter, not an empty list: applying with nothing ticked brings back
  // the full details.
  const kept = applied.length > 0 ? applied : details;
  // A row without the figure is sorted as 0, among those that really have 0.
  const rows = order ? sortedBy(kept, (row) => row[order.key] ?? 0, order.direction) : kept;

  const close = () => setSheet(undefined);
  // Closing by this link clears the ticks, while the sheet's own onClose keeps them for the next
  // opening. Neither touches applied, so the rows behind the sheet stay as they are.
  function dropTicks() {
    pending.clear();
    close();
  }
  // This is the one place where ticks reach the list; ticking alone changes nothing behind the
  // sheet.
  function applyFilter() {
    setApplied(pending.selected);
    close();
  }

  // The list's start is built from the order's label and the applied codes, so it changes with
  // either: codes 5 and 7 without an order give ',5,7'. The legend uses each service's detail
  // label and colour, which differ from the card's: 'Trả nội miền' there is 'Nội miền' here.
  // Totals by service are shown for layout 2 only.
  return (
    <Screen
      header={<Header title={`${warehouseId} - ${warehouseName}`} />}
      background={ColorPalette.background}
      footer={
        <Legend style={styles.legend} inTwoColumns={type === 1} entries={services[type].map(({ detail }) => detail)} />
      }
    >
      <View style={[DashboardStyles.inline, styles.bar]}>
        <Text style={[DashboardStyles.heading, DashboardStyles.col]}>Tỉnh đến</Text>
        <IconPress label="Chọn chi nhánh" onPress={() => setSheet('branches')}>
          <MaterialCommunityIcons name="map-marker-outline" size={24} color={colors.Secondary} />
        </IconPress>
        <IconPress label="Sắp xếp" onPress={() => setSheet('sort')}>
          <MaterialCommunityIcons name="sort-alphabetical-ascending" size={24} color={colors.Secondary} />
        </IconPress>
      </View>
      <PagedList
        list={{ items: rows, isLoading: false, start: [order?.label, ...applied.map(({ org_id }) => org_id)].join() }}
        ListHeaderComponent={type === 2 ? <ServiceTotals rows={rows} /> : null}
        renderItem={(row) => <DestinationCard row={row} type={type} />}
      />

      <OptionList
        visible={sheet === 'sort'}
        title="Sắp xếp"
        options={fixed(sortOptions)}
        textOf={({ label }) => label}
        isChosen={(option) => option === order}
        onPick={setOrder}
        onClose={close}
      />
      <OptionList
        many
        visible={sheet === 'branches'}
        title="Chi nhánh"
        search="Tìm kiếm chi nhánh"
        searchState={search}
        options={fixed(details)}
        textOf={destinationName}
        isChosen={pending.isSelected}
        onPick={pending.toggle}
        onClose={close}
        header={
          <View style={DashboardStyles.row}>
            <Link text="Đóng" onPress={dropTicks} />
            <Link
              text={pending.selected.length === details.length ? 'Bỏ chọn' : 'Chọn tất cả'}
              onPress={pending.toggleAll}
            />
          </View>
        }
        footer={
          <ButtonCustom
            title="Áp dụng"
            color={colors.Primary}
            style={styles.apply}
            textStyle={DashboardStyles.heading}
            onPress={applyFilter}
          />
        }
      />
    </Screen>
  );
}

/**
 * The style gives even a short word a pressable area of at least 44 by 44.
 */
const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <PressBase style={styles.link} onPress={onPress}>
    <Text style={DashboardStyles.title}>{text}</Text>
  </PressBase>
);

const styles = StyleSheet.create({
  bar: { paddingLeft: 12, paddingRight: 4, backgroundColor: colors.Neutral },
  legend: { flex: 1, justifyContent: 'space-evenly', paddingVertical: 6 },
  link: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  apply: { alignSelf: 'stretch' },
});
