/*
 * Describes the two records that a driver can create, a ticket and a material line, to the shared
 * `recordKind`. Each gives the call that makes it, a way to read the stored ones that could be the
 * same, and a `shown` that puts a stored one into the fields of the request, so the two can be
 * compared.
 */
import {
  createMaintenancesAPI,
  createRepaireRuleDetailAPI,
  getDetailedMantainceAPI,
  getMantainceListAPI,
  getRepaireRuleDetailAPI,
} from '@/api/transport/maintenances';
import { recordKind } from '@/components/data/records/kinds';
import { isSameValue } from '@/components/data/records/sameValues';
import { momentOf } from '@/utils/dateTexts';
import { numberWithCommas } from '@/utils/numbers';

/** The service keeps only the day of the time that it is sent. */
const sameDay = (stored: string | undefined, sent: string) =>
  stored && sent && momentOf(stored).isSame(momentOf(sent), 'day') ? sent : stored;

/** The list may not tell who sent the vehicle there, nor why. */
export const newMaintenance = recordKind(
  { name: 'maintenance', subApp: 'Driver', make: createMaintenancesAPI, wish: ({ vehicle_id }) => vehicle_id },
  async ({ org_code, repair_partner_id, maintenance_name }) => {
    // Looks through the first 20 tickets of this branch and partner, and reads at most five with
    // the same name in full.
    const { data } = await getMantainceListAPI({ org_id: org_code, repair_partner_id, page: 1, limit: 20 });
    const alike = data?.data?.filter((ticket) => isSameValue(ticket.maintenance_name, maintenance_name)) ?? [];
    return Promise.all(alike.slice(0, 5).map(async ({ id }) => (await getDetailedMantainceAPI(id)).data));
  },
  {
    newBy: ({ createdAt }) => createdAt,
    // For a time sent as 15:00 and stored as 00:00 of that day, `sameDay` returns the sent value,
    // so the two match; another day stays as stored and differs.
    shown: ({ maintenance_name, vehicle, user_id, km_number, desc, ...ticket }, sent) => ({
      maintenance_name,
      vehicle_id: vehicle?.id,
      user_id,
      km_number,
      desc,
      repair_at: sameDay(ticket.repair_at, sent.repair_at),
      payment_at: sameDay(ticket.payment_at, sent.payment_at),
    }),
    // Parts that are missing drop out, so no empty commas remain.
    tell: ({ maintenance_code, maintenance_name, vehicle }) =>
      [maintenance_code, maintenance_name, vehicle?.license_plate_short].filter(Boolean).join(', '),
  },
);

/** What a repair has used. */
export const newMaterial = recordKind(
  {
    name: 'repairMaterial',
    subApp: 'Driver',
    make: createRepaireRuleDetailAPI,
    // The same pair by which the stored lines are read below.
    about: ({ maintenance_id, maint_repair_rule_id }) => [maintenance_id, maint_repair_rule_id],
  },
  async ({ maintenance_id, maint_repair_rule_id: repair_rule_id }) =>
    (await getRepaireRuleDetailAPI({ maintenance_id, repair_rule_id })).data,
  {
    newBy: 'list',
    // The id sits inside the nested supply when read, but is sent flat.
    shown: ({ repairSupplies, qty, unit_price }) => ({ repair_supplie_id: repairSupplies?.id, qty, unit_price }),
    tell: ({ repairSupplies, qty, unit_price }) =>
      `${repairSupplies?.repair_supply_name}, ${numberWithCommas(qty || 0)} x ${numberWithCommas(unit_price || 0)}`,
  },
);
