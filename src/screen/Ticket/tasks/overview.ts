/*
 * Supplies the task dashboard with its tiles, its completion rate and its preset of dates, and has
 * its counts fetched anew. A tile ties one count of the answer to the params that narrow the list
 * it opens. Those params are partial: they are meant to be merged with others, such as the dates
 * from `inThisMonth`.
 */
import { getCalendarTasks, getGeneralStaticTask, type TaskCounts, type TaskFilterParams } from '@/api/tickets/tasks';
import { queries } from '@/components/data/queries';
import { ColorPalette } from '@/constants/tokens';
import { dataFilter } from '@/utils/days';

export type Tile = {
  key: keyof TaskCounts;
  label: string;
  /** What it adds to the filter of the list that it opens. */
  params: Partial<TaskFilterParams>;
  background: string;
  color: string;
};

const from_to_by = 'created_at';

/**
 * The label serves twice, on the tile and as the value of `status_filter`. 'Mới' with id 1 gives {
 * status_id: 1, status_filter: { id: 1, value: 'Mới' }, from_to_by: 'created_at' }.
 */
const ofStatus = (key: Tile['key'], label: string, id: number, background: string, color: string): Tile => ({
  key,
  label,
  params: { status_id: id, status_filter: { id, value: label }, from_to_by },
  background,
  color,
});

/**
 * The last tile carries no status, so its list is not narrowed by one.
 */
export const GENERAL_STATIC_TILES: Tile[] = [
  ofStatus('total_new', 'Mới', 1, 'rgb(169, 238, 193)', 'rgb(56, 193, 115)'),
  ofStatus('total_inprocess', 'Đang xử lý', 2, 'rgb(191, 207, 226)', 'rgb(64, 113, 170)'),
  ofStatus('total_delay', 'Hoãn', 4, 'rgb(203, 169, 235)', 'rgb(147, 51, 236)'),
  ofStatus('total_approval', 'Chờ duyệt', 5, '#A9EEC1', ColorPalette.good),
  ofStatus('total_cancel', 'Hủy', 6, ColorPalette.badPale, ColorPalette.bad),
  ofStatus('total_complete', 'Hoàn tất', 3, 'rgb(197, 230, 245)', 'rgb(83, 180, 225)'),
  {
    key: 'total',
    label: 'Tổng cộng',
    params: { from_to_by },
    background: 'rgb(241, 226, 191)',
    color: 'rgb(240, 183, 49)',
  },
];

export const overdue: Tile['params'] = {
  too_time_id: 2,
  too_time_filter: { id: 2, value: 'Quá hạn xử lý' },
  from_to_by,
};

/** In whole per cent, rounded down. */
export const completion = ({ total, total_complete }: TaskCounts) =>
  Math.trunc(((total_complete ?? 0) * 100) / (total || 1));

export function inThisMonth(): Partial<TaskFilterParams> {
  // The preset is found by its value, not its place. The `!` relies on `dataFilter` having a '4';
  // without it the destructuring would throw.
  const { label, value, fromdate, todate } = dataFilter().find((preset) => preset.value === '4')!;
  return { dateOption: label, dateOptionValue: value, from_date: fromdate, to_date: todate };
}

/** After a task has changed its status, wherever it was opened from: the dashboard beneath counts anew. */
export function refreshDashboard() {
  // The key is the address alone. Query keys match by their beginning, so this also reaches the
  // agenda's queries, whose keys add a month to the address.
  for (const { address } of [getGeneralStaticTask, getCalendarTasks])
    void queries.invalidateQueries({ queryKey: [address] });
}
