/*
 * Turns attendance rows into shares by category, for the donut and for each branch in the list.
 * Both go through sharesOf, which adds up one field per category and sets it against the employees
 * of the same rows. The other exports order the branches and find the names offered in the picker.
 */
import type { AttendanceRow } from '@/api/courier/dashboards';
import { ColorPalette } from '@/constants/tokens';
import { sumOf } from '@/utils/numbers';
import { percentOf, sortedBy } from '../shared/figures';

/**
 * In these four, type is the field of the row that holds the count, so it must match the service's
 * name.
 */
const onTime = { type: 'total_on_time', color: '#92D050', name: 'Đúng giờ' } as const;
const late = { type: 'total_late', color: '#FF6B6B', name: 'Đi trễ/Về sớm' } as const;
const leave = { type: 'total_leave', color: ColorPalette.link, name: 'Nghỉ phép' } as const;
const noInOut = { type: 'total_no_in_out', color: '#FF7A45', name: 'Không chấm công' } as const;

type Category = typeof onTime | typeof late | typeof leave | typeof noInOut;

/** The categories that somebody of these rows is in. */
function sharesOf(rows: AttendanceRow[], categories: Category[]) {
  const total = sumOf(rows, (row) => row.total_emp);
  const shares = categories.map((category) => {
    const value = sumOf(rows, (row) => row[category.type]);
    return { ...category, value, percent: percentOf(value, total) };
  });
  // Empty categories are dropped after the percentages are taken, so the rest keep their share of
  // all employees.
  return { total, shares: shares.filter(({ value }) => value > 0) };
}

/** The attendance of one branch, or of all. */
export const attendanceTotals = (rows: AttendanceRow[], branch?: string) =>
  sharesOf(
    rows.filter(({ org_name }) => branch === undefined || org_name === branch),
    [onTime, late, noInOut, leave],
  );

/**
 * Each row becomes a branch of its own. Branches without employees are left out, and one where
 * nobody was late sorts as 0.
 */
export function buildBranchAttendance(rows: AttendanceRow[], direction: 'asc' | 'desc') {
  const branches = rows.map((row) => {
    const { total, shares } = sharesOf([row], [onTime, late, leave, noInOut]);
    return { name: row.org_name, total, shares, latePercent: shares.find(({ type }) => type === late.type)?.percent };
  });
  return sortedBy(
    branches.filter(({ total }) => total > 0),
    ({ latePercent }) => latePercent ?? 0,
    direction,
  );
}

/**
 * Offers named branches with somebody on time, most of them first. Case and outer spaces of the
 * search don't matter, and an empty search keeps all names.
 */
export const pickableBranches = (rows: AttendanceRow[], search: string) =>
  sortedBy(rows, (row) => row.total_on_time ?? 0, 'desc')
    .flatMap(({ org_name, total_on_time = 0 }) => (org_name && total_on_time > 0 ? [org_name] : []))
    .filter((name) => name.toLowerCase().includes(search.trim().toLowerCase()));
