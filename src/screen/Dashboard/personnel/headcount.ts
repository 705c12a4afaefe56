/*
 * Reshapes the service's headcount answers for the donut, the branch list, its orders and the
 * movement chart. The table of divisions ties them together: its order fixes the places in counts,
 * the sort options and the series, and its names and colours are shared by the views. The
 * functions return new data and leave the service's answers as they were.
 */
import type { HeadcountBlock, HeadcountMonth } from '@/api/courier/dashboards';
import { ColorPalette } from '@/constants/tokens';
import { sumOf } from '@/utils/numbers';
import { sortedBy } from '../shared/figures';

/** The service names a division by `block` in today's headcount, and by `id` in that of past months. */
export const divisions = [
  { block: 'Trực Tiếp', id: 36, name: 'Trực tiếp', color: '#92D050', sortName: 'Khối trực tiếp' },
  { block: 'Gián Tiếp', id: 35, name: 'Gián tiếp', color: ColorPalette.link, sortName: 'Khối gián tiếp' },
  { block: 'Kinh Doanh', id: 37, name: 'Kinh doanh', color: '#FF6B6B', sortName: 'Kinh doanh' },
] as const;

/**
 * Stands in until there is an answer: without total_emp each division becomes a slice of 0.
 */
export const noBlocks: HeadcountBlock[] = divisions.map(({ block }) => ({ department_block_name: block }));

export function divisionSlices(blocks: HeadcountBlock[]) {
  const total = sumOf(blocks, (block) => block.total_emp);
  const slices = blocks.map(({ department_block_name, total_emp: value = 0 }) => {
    const { name, color } = divisions.find(({ block }) => block === department_block_name) ?? divisions[2];
    // One decimal: 1 of 3 gives 333.3, rounded to 333, and so 33.3%. Dividing by 1 when the total
    // is 0 gives 0.0% instead of NaN.
    return { name, color, value, text: `${(Math.round((value * 1000) / (total || 1)) / 10).toFixed(1)}%` };
  });
  return { total, slices };
}

/** Whole percentages that add up to 100: the largest remainders get what rounding down has left. */
export function percentages(counts: number[]) {
  // Must be above 0, as it divides below; buildBranchBreakdown passes on only branches where it
  // is.
  const total = sumOf(counts, (count) => count);
  const wholes = counts.map((count) => Math.floor((count * 100) / total));
  const left = 100 - sumOf(wholes, (whole) => whole);
  // Works on indexes, so that the result keeps the order of counts. For 4, 2, 1 the wholes are 57,
  // 28, 14 and 1 is left; the remainders 1, 4, 2 give it to the second, which makes 57, 29, 14.
  const raised = sortedBy([...counts.keys()], (index) => (counts[index]! * 100) % total, 'desc').slice(0, left);
  return wholes.map((whole, index) => whole + Number(raised.includes(index)));
}

/** `counts` are in the order of `divisions`. */
export type BranchHeadcount = { branchCode: string; branchName: string; counts: number[]; totalEmployees: number };

/**
 * The service lists branches under each division; this turns that round into one entry per branch
 * code. The name comes from the first division that mentions the code.
 */
export function buildBranchBreakdown(blocks: HeadcountBlock[]): BranchHeadcount[] {
  const branches = new Map<string, Omit<BranchHeadcount, 'totalEmployees'>>();
  for (const { department_block_name, child = [] } of blocks) {
    const division = divisions.findIndex(({ block }) => block === department_block_name);
    for (const { org_code = '', org_name = '', total_emp = 0 } of child) {
      const branch = branches.get(org_code) ?? { branchCode: org_code, branchName: org_name, counts: [0, 0, 0] };
      // A division where the branch does not appear stays 0. A block with an unknown name changes
      // no count, and a code given twice in one block keeps the later figure.
      if (division >= 0) branch.counts[division] = total_emp;
      branches.set(org_code, branch);
    }
  }
  const staffed = [...branches.values()]
    .map((branch) => ({ ...branch, totalEmployees: sumOf(branch.counts, (count) => count) }))
    .filter(({ totalEmployees }) => totalEmployees > 0);
  return sortedBy(staffed, ({ totalEmployees }) => totalEmployees, 'desc');
}

/**
 * Four figures, each in both directions, make eight options.
 */
export const sortOptions = [
  ...divisions.map(({ sortName }, index) => ({
    name: sortName,
    // Relies on counts having the order of divisions.
    figureOf: ({ counts }: BranchHeadcount) => counts[index]!,
  })),
  { name: 'Tổng nhân viên', figureOf: ({ totalEmployees }: BranchHeadcount) => totalEmployees },
].flatMap(({ name, figureOf }) => [
  { label: `${name}: Thấp -> Cao`, sort: (rows: BranchHeadcount[]) => sortedBy(rows, figureOf, 'asc') },
  { label: `${name}: Cao -> Thấp`, sort: (rows: BranchHeadcount[]) => sortedBy(rows, figureOf, 'desc') },
]);

export type SortOption = (typeof sortOptions)[number];

export type MovementSeries = { name: string; color: string; values: number[] };

/** The service tells the newest month first. Until it has, there are three months of nothing. */
export function movementOf(newestFirst?: HeadcountMonth[]) {
  // Copied first, because reverse works in place and would turn round the loaded answer itself. An
  // empty list stays empty and gives series without values; only undefined leads to the three
  // zeros.
  const months = newestFirst && [...newestFirst].reverse();
  return {
    labels: months?.map(({ month, year }) => `T${month}/${year}`) ?? [],
    movementData: divisions.map(({ id, name, color }): MovementSeries => ({
      name,
      color,
      values: months?.map(({ data }) => data?.find((one) => one.department_block_id === id)?.total_emp ?? 0) ?? [
        0, 0, 0,
      ],
    })),
  };
}
