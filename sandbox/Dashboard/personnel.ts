/*
 * Answers with head counts by department block and with a day's attendance per branch. Everything
 * starts from `staffOf`, which gives the same number for the same branch and block, so the current
 * totals, the branch rows and the attendance agree with one another.
 */
import dayjs from 'dayjs';

import { getHookDsbEmpCurrent, getHookDsbEmpLastMonth, getOverallTimekeeping } from '../../src/api/courier/dashboards';
import { branches, type Branch } from '../cast';
import type { Answers } from '../frame';
import { chance, cityOf, sizeOf, sum } from './company';

const blocks = [
  { id: 36, name: 'Trực Tiếp', most: 430 },
  { id: 35, name: 'Gián Tiếp', most: 120 },
  { id: 37, name: 'Kinh Doanh', most: 75 },
];

type Block = (typeof blocks)[number];

const staffOf = (branch: Branch, { id, most }: Block) =>
  Math.round(most * sizeOf(branch) * (0.8 + 0.4 * chance(branch.id, id)));
const totalOf = (block: Block) => sum(branches, (branch) => staffOf(branch, block));

export function answerPersonnel({ answer }: Answers) {
  answer(getHookDsbEmpCurrent, () => ({
    data: blocks.map((block) => ({
      department_block_name: block.name,
      total_emp: totalOf(block),
      child: branches.map((branch) => ({ ...cityOf(branch), total_emp: staffOf(branch, block) })),
    })),
  }));

  answer(getHookDsbEmpLastMonth, ({ month, year }) => ({
    success: true,
    result: [0, 1, 2].map((ago) => {
      // Starting from the 1st keeps the subtraction from landing on a missing date, and it crosses
      // years: January 2024 less one is December 2023.
      const first = dayjs(`${year}-${month}-01`).subtract(ago, 'month');
      return {
        month: first.month() + 1,
        year: first.year(),
        data: blocks.map((block) => ({
          department_block_id: block.id,
          total_emp: Math.round(totalOf(block) * (1 - 0.04 * ago)),
        })),
      };
    }),
  }));

  answer(getOverallTimekeeping, ({ day, month, year }) => {
    const rows = branches.map((branch) => {
      const total_emp = sum(blocks, (block) => staffOf(branch, block));
      // `most` is also a seed, so the three figures vary apart. Their shares stay below 0.25, 0.10
      // and 0.09, together 0.44, which leaves people for `total_on_time`.
      const some = (most: number) => Math.round(total_emp * (0.03 + most * chance(branch.id, +day, +month, most)));
      const absent = { total_late: some(0.22), total_leave: some(0.07), total_no_in_out: some(0.06) };
      return { ...cityOf(branch), total_emp, ...absent, total_on_time: total_emp - sum(Object.values(absent), Number) };
    });
    // A day still to come has no rows.
    return { data: dayjs(`${year}-${month}-${day}`).isAfter(dayjs()) ? [] : rows };
  });
}
