/*
 * Computes what lies in a warehouse, or is on trips, for the roads to the other branches.
 * `stockOf` makes the goods of each road from a base table, and `figuresOf` adds them up twice:
 * over all roads for the warehouse row and per road for its details. Both come from the same
 * goods, so they agree.
 */
import { getDashBoardWarehouse, type WarehouseRow } from '../../src/api/courier/dashboards';
import { branches, warehouses, type Warehouse } from '../cast';
import type { Answers } from '../frame';
import { chance, cityOf, sizeOf, sum } from './company';

/** The bills of a day on the busiest road, and what one weighs. */
const inStock = { hoa_toc: [22, 1.35], cpn: [120, 3.2], tk: [70, 11.45], mes: [14, 0.4], noi_vung: [18, 2.5] };
const onTrips = { hoa_toc: [18, 1.35], cpn_ngoai_mien: [80, 3.2], db_ngoai_mien: [45, 14.15], noi_mien: [60, 4.6] };

type Goods = { service: string; sl: number; tl: number };

const rounded = (value: number, decimals: number) => Number(value.toFixed(decimals));

/** The totals of some goods, and the part of each service in them. */
function figuresOf(goods: Goods[]) {
  const totals = { sl: sum(goods, ({ sl }) => sl), tl: sum(goods, ({ tl }) => tl) };
  const figures = [...new Set(goods.map(({ service }) => service))].flatMap((service) =>
    (['sl', 'tl'] as const).flatMap((measure) => {
      // With 30 of 120 bills, a service gets 30 and a part of 25. The `|| 1` turns a total of zero
      // into parts of 0 rather than NaN.
      const value = sum(goods, (one) => (one.service === service ? one[measure] : 0));
      return [
        [`${measure}_${service}`, rounded(value, 2)] as const,
        [`p_${measure}_${service}`, rounded((100 * value) / (totals[measure] || 1), 1)] as const,
      ];
    }),
  );
  return { total_bill: totals.sl, total_tl: rounded(totals.tl, 2), ...Object.fromEntries(figures) };
}

export function stockOf(house: Warehouse, typeDb: string, days = 1, seed = 0): WarehouseRow {
  const roads = branches
    .filter(({ code }) => code !== house.branch)
    .map((branch) => ({
      branch,
      goods: Object.entries(typeDb === 'wew_with_trip' ? onTrips : inStock).map(([service, [bills, weight]]) => {
        // The random factor lies between 0.5 and 1.5. Bills are rounded before the weight is
        // taken, so `tl` fits a whole number of bills.
        const sl = Math.round(
          bills! * days * sizeOf(branch) * (0.5 + chance(house.id, branch.id, bills!, typeDb.length, seed)),
        );
        return { service, sl, tl: sl * weight! };
      }),
    }));
  return {
    warehourse_code: house.code,
    warehourse_name: house.name,
    ...figuresOf(roads.flatMap(({ goods }) => goods)),
    details: roads.map(({ branch, goods }) => ({ org_id: branch.id, ...cityOf(branch), ...figuresOf(goods) })),
  };
}

export function answerStock({ answer }: Answers) {
  // The span sets the number of days, and the day of the month of `fromDate` seeds the figures.
  answer(getDashBoardWarehouse, ({ fromDate, toDate, typeDb }) => ({
    data: warehouses.map((house) =>
      stockOf(house, typeDb, (toDate - fromDate) / 86_400_000, new Date(fromDate).getDate()),
    ),
  }));
}
