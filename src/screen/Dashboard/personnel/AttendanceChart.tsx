/*
 * Shows the attendance of one day: a donut of the categories, then a list of branches with their
 * shares. The day, the chosen branch and the rows belong to the parent and come in as props; this
 * component keeps just the sort direction, the open sheet and the search text. The helpers of
 * attendance derive totals, list and pickable names from the same rows on each render. The day
 * controls and both sheets stand outside Figures, so another day can be picked even while there
 * are no figures to draw.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AttendanceRow } from '@/api/courier/dashboards';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { IconPress } from '@/components/buttons/IconPress';
import { RadioRow } from '@/components/buttons/RadioRow';
import { DaySheet } from '@/components/calendar/DaySheet';
import { fixed } from '@/components/data/useOptions';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { DonutWithLegend } from '@/components/rows/DonutWithLegend';
import { OptionList } from '@/components/sheets/OptionList';
import { Text } from '@/components/text';
import { dayText } from '@/utils/dateTexts';
import { numberWithCommasDot } from '@/utils/numbers';
import { DashboardStyles, navy } from '../shared/DashboardStyles';
import { daysAfter } from '../shared/figures';
import { Shares } from '../shared/Shares';
import { attendanceTotals, buildBranchAttendance, pickableBranches } from './attendance';
import { BranchList, ChartCard, Figures, type Load } from './parts';

type Props = {
  /** "YYYY-MM-DD". */
  day: string;
  /**
   * Takes the day in the same form as the day prop, from the two arrows and from the calendar
   * sheet alike.
   */
  setDay: (day: string) => void;
  timekeepingData: AttendanceRow[];
  /** Narrows the donut; the list shows every branch. */
  selectedBranch?: string;
  /**
   * Called with undefined to go back to all branches.
   */
  onFilterByBranch: (name?: string) => void;
  load: Load;
};

export function AttendanceChart({ day, setDay, timekeepingData, selectedBranch, onFilterByBranch, load }: Props) {
  // False at first, so the branches with the highest late share lead the list.
  const [isAscending, setIsAscending] = useState(false);
  // One state for both sheets, so that opening one can never leave the other open; undefined means
  // that neither is.
  const [sheet, setSheet] = useState<'day' | 'branch'>();
  // Held here because the sheet's options and its empty text both depend on it.
  const [search, setSearch] = useState('');
  const { total, shares } = attendanceTotals(timekeepingData, selectedBranch);
  // The direction is also the start of BranchList, so a change of order builds the list anew and
  // scrolls it back to the top.
  const branches = buildBranchAttendance(timekeepingData, isAscending ? 'asc' : 'desc');

  const close = () => setSheet(undefined);
  // The search text outlives the sheet, as it is state of this component. Without the reset the
  // next opening would begin with the old text and a shortened list.
  function closePicker() {
    setSearch('');
    close();
  }
  // The row for all branches is the header of the sheet and not one of its options, so it has to
  // set the filter and close the sheet by itself. It passes undefined because attendanceTotals
  // takes that alone as no filter; an empty string would be compared with the branch names.
  function pickAll() {
    onFilterByBranch(undefined);
    close();
  }

  return (
    <ChartCard title={'Tình trạng chấm công ' + (selectedBranch ? `- ${selectedBranch}` : '')}>
      <View style={[DashboardStyles.inline, styles.day]}>
        <Action icon="chevron-left" label="Ngày trước" onPress={() => setDay(daysAfter(day, -1))} />
        <IconPress label={`Chọn ngày ${dayText(day)}`} onPress={() => setSheet('day')}>
          <Text style={DashboardStyles.title}>{dayText(day)}</Text>
        </IconPress>
        <Action icon="chevron-right" label="Ngày sau" onPress={() => setDay(daysAfter(day, 1))} />
      </View>
      <Figures load={load}>
        <DonutWithLegend
          look="above"
          total={numberWithCommasDot(total)}
          slices={shares.map((share) => ({
            ...share,
            text: `${share.percent}%`,
            figure: numberWithCommasDot(share.value),
          }))}
        />
        <View style={DashboardStyles.inline}>
          <Text style={[DashboardStyles.heading, DashboardStyles.col]}>Phân bổ theo chi nhánh</Text>
          <Action icon="map-marker-outline" label="Chọn chi nhánh" onPress={() => setSheet('branch')} />
          <Action icon="swap-vertical" label="Đổi thứ tự" onPress={() => setIsAscending(!isAscending)} />
        </View>
        <Text style={[DashboardStyles.note, styles.order]}>
          {isAscending ? 'Sắp xếp: Tỷ lệ đi trễ/về sớm tăng dần' : 'Sắp xếp: Tỷ lệ đi trễ/về sớm giảm dần'}
        </Text>
        <BranchList start={String(isAscending)} maxHeight={300}>
          {branches.length === 0 && <Text style={DashboardStyles.subtitle}>Không có dữ liệu hiển thị</Text>}
          {branches.map((branch, index) => (
            <BranchRow key={index} {...branch} />
          ))}
        </BranchList>
      </Figures>

      <DaySheet visible={sheet === 'day'} value={day} onPick={setDay} onClose={close} />
      <OptionList
        visible={sheet === 'branch'}
        title="Chọn chi nhánh"
        search="Tìm chi nhánh..."
        searchState={[search, setSearch]}
        onSearch={setSearch}
        empty={search ? 'Không tìm thấy chi nhánh' : 'Không có dữ liệu chi nhánh'}
        options={fixed(pickableBranches(timekeepingData, search))}
        textOf={(name) => name}
        isChosen={(name) => name === selectedBranch}
        onPick={onFilterByBranch}
        onClose={closePicker}
        header={<RadioRow label="Tất cả chi nhánh" checked={!selectedBranch} style={styles.all} onPress={pickAll} />}
        footer={<ButtonCustom title="Đóng" type="ghost" onPress={closePicker} />}
      />
    </ChartCard>
  );
}

type ActionProps = {
  icon: 'chevron-left' | 'chevron-right' | 'map-marker-outline' | 'swap-vertical';
  label: string;
  onPress: () => void;
};

/**
 * Label and onPress travel on together in press; the icon is the one prop used up here.
 */
const Action = ({ icon, ...press }: ActionProps) => (
  <IconPress {...press}>
    <MaterialCommunityIcons name={icon} size={24} color={navy} />
  </IconPress>
);

/**
 * latePercent is undefined when nobody in the branch was late, and then no figure is drawn instead
 * of 0%. The stronger red begins above 20: a share of 20 still has '#FF6B6B', 21 has '#FF0000'.
 */
const BranchRow = ({ name, total, shares, latePercent }: ReturnType<typeof buildBranchAttendance>[number]) => (
  <View>
    <View style={DashboardStyles.row}>
      <Text style={styles.branch}>
        {name} | Tổng NV: {total}
      </Text>
      {latePercent !== undefined && (
        <Text style={[styles.late, { color: latePercent > 20 ? '#FF0000' : '#FF6B6B' }]}>{latePercent}%</Text>
      )}
    </View>
    <Shares isBarFirst shares={shares} />
  </View>
);

const styles = StyleSheet.create({
  day: { justifyContent: 'center' },
  order: { fontStyle: 'italic' },
  all: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
  branch: { flexShrink: 1, marginBottom: 4, fontSize: 13, fontWeight: '600', color: navy },
  late: { fontSize: 13, fontWeight: '700' },
});
