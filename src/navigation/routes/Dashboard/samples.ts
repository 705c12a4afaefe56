/*
 * Registers three sample dashboard routes; two of their components are named exports of one
 * module, `SampleRevenue`.
 */
import SalaryExpenses from '@/screen/Dashboard/samples/SalaryExpenses';
import { NewCustomerRevenue, RevenuePs } from '@/screen/Dashboard/samples/SampleRevenue';
import type { Screens } from '../../params';

export const samples: Screens = {
  NewCustomerRevenue: () => NewCustomerRevenue,
  RevenuePs: () => RevenuePs,
  SalaryExpenses: () => SalaryExpenses,
};
