/*
 * Shows revenue by branch for the month up to a chosen day, with the nationwide row on top when it
 * has revenue. The filter holds the day, order and branch; the query made from it drives the load,
 * so a changed filter asks for new figures. The arrows and the three sheets change the filter
 * through one function, which reloads instead when nothing differs. The sheets share one state, so
 * opening one hides another.
 */
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { getRevenueDataWh } from '@/api/courier/dashboards';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { DaySheet } from '@/components/calendar/DaySheet';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { fixed } from '@/components/data/useOptions';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import { ModalWithSearch } from '@/components/sheets/ModalWithSearch';
import { OptionList } from '@/components/sheets/OptionList';
import { OptionsState } from '@/components/sheets/OptionsState';
import { Text } from '@/components/text';
import { FILTERDASHBOARD } from '@/constants/dashboard';
import { ColorPalette } from '@/constants/tokens';
import { dayText, nowDate } from '@/utils/dateTexts';
import { DashboardStyles } from '../shared/DashboardStyles';
import { daysAfter } from '../shared/figures';
import { useAreas, useFilter, type Filter } from '../shared/useAreas';
import { useFigures } from '../shared/useFigures';
import { isNationwide } from './revenue';
import { RevenueCard } from './RevenueCard';

export default function RevenueDetails() {
  // The query carries no day as such: it gets the span from the first of the day's month to that
  // day, beside the order and branch. The day itself stays in the filter for the bar, the day
  // sheet and the cards.
  const { filter, query, change } = useFilter(() => ({ day: nowDate(), order: 'rev_desc' }));
  const { items, isLoading, reload, retry } = listOf(useFigures(getRevenueDataWh, [query]));
  const areas = useAreas();

  const [sheet, setSheet] = useState<'day' | 'branch' | 'sort'>();
  const [search, setSearch] = useState('');
  // Area names are built as value-name, so the search finds a branch by either part. The match is
  // case-sensitive.
  const found = areas.items.filter(({ name }) => name.includes(search));

  const close = () => setSheet(undefined);
  const choose = (changes: Partial<Filter>) => change(changes, reload);
  // Crossing a month moves the start of the span too: one day back from 2025-03-01 gives
  // 2025-02-28, and the figures then run from 1 February.
  const step = (days: number) => choose({ day: daysAfter(filter.day, days) });

  const total = items.find(isNationwide);
  // The total leads only if its accumulated revenue is neither missing nor 0. Rows without a macn
  // are then kept out of the rest, so the total can't appear twice: [HCM, total, HN] becomes
  // [total, HCM, HN].
  const rows = [...(total?.revenue_acc ? [total] : []), ...items.filter((row) => !isNationwide(row))];

  return (
    <Screen
      header={<HeaderStyle1 title="Thống kê doanh thu" actions={[{ icon: 'refresh-cw', onPress: reload }]} />}
      background={ColorPalette.background}
      busy={isLoading}
    >
      <View style={styles.bar}>
        <Text style={[DashboardStyles.title, DashboardStyles.col]}>{dayText(filter.day)}</Text>
        <FilterButton icon="arrow-left" label="Ngày trước" onPress={() => step(-1)} />
        <FilterButton icon="calendar-blank-outline" label="Chọn ngày" onPress={() => setSheet('day')} />
        <FilterButton icon="arrow-right" label="Ngày sau" onPress={() => step(1)} />
        <FilterButton icon="filter-outline" label="Chọn chi nhánh" onPress={() => setSheet('branch')} />
        <FilterButton icon="sort-ascending" label="Sắp xếp" onPress={() => setSheet('sort')} />
      </View>
      <PagedList
        list={{ items: rows, isLoading: false, retry, start: JSON.stringify(filter) }}
        showsVerticalScrollIndicator={false}
        initialNumToRender={4}
        windowSize={5}
        renderItem={(row) => <RevenueCard row={row} day={filter.day} />}
      />

      <DaySheet visible={sheet === 'day'} value={filter.day} onPick={(day) => choose({ day })} onClose={close} />
      <OptionList
        visible={sheet === 'sort'}
        title="Sắp xếp"
        options={fixed(FILTERDASHBOARD)}
        textOf={({ name }) => name}
        isChosen={({ order }) => order === filter.order}
        onPick={({ order }) => choose({ order })}
        onClose={close}
      />
      <ModalWithSearch
        modalVisible={sheet === 'branch'}
        setModalVisible={() => {
          // The value that the modal passes is ignored: any call counts as closing and clears the
          // search.
          setSearch('');
          close();
        }}
        search={search}
        setSearch={setSearch}
        Content={
          <>
            {found.map(({ id, name }) => (
              <PressBase
                key={id}
                style={styles.area}
                onPress={() => {
                  // The id and name must change together, or the filter would pair one branch with
                  // another's name. Picking the current branch matches both values and so only
                  // reloads.
                  choose({ orgid: id, orgName: name });
                  close();
                }}
              >
                <Text style={DashboardStyles.title}>{name}</Text>
              </PressBase>
            ))}
            <OptionsState options={areas} isEmpty={found.length === 0} />
          </>
        }
      />
    </Screen>
  );
}

type ButtonProps = { icon: ComponentProps<typeof MaterialCommunityIcons>['name']; label: string; onPress: () => void };

/**
 * Only the icon is taken out here; the label and the press handler go on to IconPress.
 */
const FilterButton = ({ icon, ...press }: ButtonProps) => (
  <IconPress {...press}>
    <View style={styles.buttonfilter}>
      <MaterialCommunityIcons name={icon} size={20} color={ColorPalette.white} />
    </View>
  </IconPress>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 8, paddingVertical: 4 },
  buttonfilter: { padding: 8, borderRadius: 10, backgroundColor: ColorPalette.Neutral_2_2 },
  area: { padding: 14, borderBottomWidth: 1, borderBottomColor: ColorPalette.divider },
});
