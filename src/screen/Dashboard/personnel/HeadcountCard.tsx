/*
 * Shows today's headcount twice: as a donut by division and as a list of branches with the shares
 * of the divisions. Both views are computed from the same blocks on each render. The chosen orders
 * belong to the parent: picking one calls onSort, the parent sends back a longer list, and the
 * branches are sorted again from the start. The highlighted slice and the open sheet are local
 * state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HeadcountBlock } from '@/api/courier/dashboards';
import { PressBase } from '@/components/buttons/PressBase';
import { fixed } from '@/components/data/useOptions';
import { Feather } from '@/components/icons/Feather';
import { DonutWithLegend } from '@/components/rows/DonutWithLegend';
import { OptionList } from '@/components/sheets/OptionList';
import { Text } from '@/components/text';
import { numberWithCommasDot } from '@/utils/numbers';
import { DashboardStyles, navy } from '../shared/DashboardStyles';
import { Shares } from '../shared/Shares';
import {
  buildBranchBreakdown,
  divisions,
  divisionSlices,
  percentages,
  sortOptions,
  type SortOption,
} from './headcount';
import { BranchList, ChartCard, Figures, type Load } from './parts';

type Props = {
  blocks: HeadcountBlock[];
  /** The orders chosen so far: each one sorts what the one before has left. */
  sorts: SortOption[];
  /**
   * Reports one picked order; adding it to sorts is up to the parent.
   */
  onSort: (option: SortOption) => void;
  load: Load;
};

export function HeadcountCard({ blocks, sorts, onSort, load }: Props) {
  // Holds the name of a division, which is also the name of its slice in divisionSlices; the first
  // division is highlighted at the start.
  const [selected, setSelected] = useState<string>(divisions[0].name);
  const [isSorting, setIsSorting] = useState(false);
  // This total adds up the blocks' own total_emp, while the list below counts the entries in
  // child, so neither figure is derived from the other.
  const { total, slices } = divisionSlices(blocks);
  // Starts from the largest branch down and runs the orders one after the other. With the total
  // ascending and then a division descending, the division is sorted last and decides the order.
  // With no orders the reduce returns the breakdown as it came. The joined labels of the orders
  // restart the scrolling list, so each new choice shows its first rows.
  const branches = sorts.reduce((rows, { sort }) => sort(rows), buildBranchBreakdown(blocks));

  return (
    <ChartCard title="Nhân sự theo khối" unit="ĐVT: Nhân sự">
      <Figures load={load}>
        <DonutWithLegend
          look="large"
          slices={slices.map((slice) => ({ ...slice, figure: numberWithCommasDot(slice.value) }))}
          total={numberWithCommasDot(total)}
          unit="Nhân viên"
          selected={selected}
          onSelect={setSelected}
        />
        <View style={DashboardStyles.row}>
          <Text style={DashboardStyles.heading}>Phân bổ theo chi nhánh</Text>
          <PressBase style={[DashboardStyles.inline, styles.sort]} onPress={() => setIsSorting(true)}>
            <Text style={DashboardStyles.subtitle}>Sắp xếp</Text>
            <Feather name="filter" size={16} color={navy} />
          </PressBase>
        </View>
        <BranchList start={sorts.map(({ label }) => label).join()} maxHeight={400}>
          {branches.map(({ branchCode, branchName, counts, totalEmployees }) => (
            <View key={branchCode}>
              <Text style={styles.branch}>
                {branchCode}-{branchName} | Tổng NV: {totalEmployees}
              </Text>
              <Shares
                separator="•"
                shares={percentages(counts).map((percent, n) => ({
                  color: divisions[n]!.color,
                  value: counts[n]!,
                  percent,
                }))}
              />
            </View>
          ))}
        </BranchList>
      </Figures>
      <OptionList
        visible={isSorting}
        title="Sắp xếp"
        options={fixed(sortOptions)}
        textOf={({ label }) => label}
        isChosen={() => false}
        onPick={onSort}
        onClose={() => setIsSorting(false)}
      />
    </ChartCard>
  );
}

const styles = StyleSheet.create({
  sort: { minHeight: 44 },
  branch: { marginBottom: 2, fontSize: 13, fontWeight: '600', color: navy },
});
