/*
 * Lists the dashboard screens with the parameters they open with; an array holds several variants
 * of one screen. The warehouse cards come from `stockOf` with its default day count and seed, cut
 * to four roads.
 */
import { warehouses } from '../cast';
import type { Tour } from '../tour';
import { stockOf } from './stock';

function cardOf(typeDb: string) {
  const house = warehouses[0]!;
  return { warehouseId: house.code, warehouseName: house.name, details: stockOf(house, typeDb).details!.slice(0, 4) };
}

export const tour: Tour = {
  Dashboard: [{}, { label: 'refused', as: 'courier' }],
  DashboardErp: { params: { params: 29 } },
  RevenueDetails: {},
  DsbKetoan: {},
  DsbKetoanDetails: {},
  DsbDetailCSVH: {},
  DsbNhansu: {},
  DsbVanhanh: {},
  DsbVanhanhDetails: [
    { params: () => ({ type: 2, data: cardOf('wiw') }) },
    { label: 'trips', params: () => ({ type: 1, data: cardOf('wew_with_trip') }) },
  ],
  NewCustomerRevenue: {},
  RevenuePs: {},
  SalaryExpenses: {},
};
