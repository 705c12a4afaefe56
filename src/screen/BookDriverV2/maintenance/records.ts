import {
  createMaintenancesAPI,
  createRepaireRuleDetailAPI,
  getMantainceListAPI,
  getRepaireRuleDetailAPI,
} from '@/api/transport/maintenances';
import { recordKind } from '@/components/data/records/kinds';
import { momentOf } from '@/utils/dateTexts';
import { numberWithCommas } from '@/utils/numbers';

/** Of the time that is sent, the service keeps the day. */
const sameDay = (stored: string | undefined, sent: string) =>
  stored && sent && momentOf(stored).isSame(momentOf(sent), 'day') ? sent : stored;

export const newMaintenance = recordKind(
  { name: 'maintenance', subApp: 'Driver', make: createMaintenancesAPI },
  async ({ org_code, repair_partner_id }) => {
    const { data } = await getMantainceListAPI({ org_id: org_code, repair_partner_id, page: 1, limit: 20 });
    return data?.data;
  },
  {
    newBy: ({ createdAt }) => createdAt,
    shown: ({ maintenance_name, vehicle, user_id, km_number, desc, ...ticket }, sent) => ({
      maintenance_name,
      vehicle_id: vehicle?.id,
      user_id,
      km_number,
      desc,
      repair_at: sameDay(ticket.repair_at, sent.repair_at),
      payment_at: sameDay(ticket.payment_at, sent.payment_at),
    }),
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
    about: ({ maintenance_id, maint_repair_rule_id }) => [maintenance_id, maint_repair_rule_id],
  },
  async ({ maintenance_id, maint_repair_rule_id: repair_rule_id }) =>
    (await getRepaireRuleDetailAPI({ maintenance_id, repair_rule_id })).data,
  {
    newBy: 'list',
    shown: ({ repairSupplies, qty, unit_price }) => ({ repair_supplie_id: repairSupplies?.id, qty, unit_price }),
    tell: ({ repairSupplies, qty, unit_price }) =>
      `${repairSupplies?.repair_supply_name}, ${numberWithCommas(qty || 0)} x ${numberWithCommas(unit_price || 0)}`,
  },
);
