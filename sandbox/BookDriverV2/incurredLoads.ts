/*
 * Holds the extra loads that warehouses report and lets each be decided once. Reports are built
 * with their warehouse names and totals filled in, then listed by status, read by id, or updated
 * in place, so a verdict shows in the next list.
 */
import {
  getIncurredTransportTrip,
  getIncurredTransportTripById,
  updateIncurredTransportTrip,
} from '../../src/api/transport/loadReports';
import type { Answers } from '../frame';
import { byId, fits, found, inHours, refuse, rowsOf } from './replies';
import { warehouses } from './roads';

/**
 * The code must exist in warehouses, because report reads the name from the result straight away.
 */
const house = (code: string) => warehouses.find(({ warehouse_code }) => warehouse_code === code)!;

/**
 * Each key of loads is a receiving warehouse code and each value its amount. Report 1 adds 850.5
 * and 350 to a total of 1200.5. At least one load is needed, as reduce without a start value
 * throws on an empty array. The id also sets the age: report 1 is a third of an hour old, report 2
 * two thirds.
 */
const report = (id: number, from: string, loads: Record<string, number>) => ({
  id,
  status: 'O',
  createdAt: inHours(-id / 3),
  warehouse: house(from),
  wh_from_name: house(from).warehouse_name,
  total_amt: Object.values(loads).reduce((sum, amount) => sum + amount),
  details: Object.entries(loads).map(([to, amount]) => ({ wh_to_name: house(to).warehouse_name, amount })),
});

/** Goods that warehouses ask drivers on the way to take along. */
export const createIncurredLoads = () => [report(1, 'KTD', { KST: 850.5, KBH: 350 }), report(2, 'KLA', { KCT: 420 })];

export function answerIncurredLoads({ answer }: Answers, reports: ReturnType<typeof createIncurredLoads>) {
  const missing = 'Không tìm thấy báo tải phát sinh';

  answer(getIncurredTransportTrip, ({ status }) => rowsOf(reports.filter((one) => fits(one.status, status))));
  answer(getIncurredTransportTripById, (_, id) => found(byId(reports, id), missing));
  answer(updateIncurredTransportTrip, (verdict, id) => {
    const open = byId(reports, id);
    // Once a verdict moves the status away from O, a second one is refused with the same message
    // as an unknown id.
    return open?.status === 'O' ? { success: true, data: Object.assign(open, verdict) } : refuse(missing);
  });
}
