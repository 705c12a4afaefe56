/*
 * Runs the life of maintenance tickets: listing, creating, editing, and recording the repair rules
 * and supplies used on them. A ticket keeps rule ids and supply lines in raw form, and recordOf
 * turns them into priced details with the vehicle and user joined in. Every write passes through
 * change, which refuses tickets that are unknown or no longer editable and stamps the update time;
 * store does the actual work for the ticket form. Prices are summed on each read, so edited lines
 * need no recalculation elsewhere.
 */
import dayjs from 'dayjs';

import type { Id } from '../../src/api/client/engine';
import {
  createMaintenancesAPI,
  createRepaireRuleAPI,
  createRepaireRuleDetailAPI,
  deleteRepaireRuleAPI,
  deleteRepaireRuleDetailAPI,
  getDetailedMantainceAPI,
  getMantainceListAPI,
  getRepaireMaterialAPI,
  getRepaireRuleDetailAPI,
  getRepairRuleListAPI,
  updateMaintenancesAPI,
  updateRepaireRuleDetailAPI,
  type MaintenanceTicket,
  type MaintenanceTicketBody,
} from '../../src/api/transport/maintenances';
import { MANTAINCE_STATUS } from '../../src/constants/fleet';
import { people } from '../cast';
import { asker, type Answers } from '../frame';
import type { Fleet } from './fleet';
import { repairPartners } from './masterData';
import { repairRules, supplies } from './repairs';
import { byId, fits, found, inDays, isSame, isWithin, mentions, nextId, refuse, rowsOf } from './replies';

/**
 * `rule` ties a line to one of the ticket's rules, and `supply` points into the catalogue of
 * supplies.
 */
type Line = { id: number; rule: number; supply: Id; qty: number; unit_price: number };
/**
 * Both `rules` and `lines` are internal; recordOf takes them out of the reply and sends
 * maintenanceDetail instead.
 */
type Ticket = MaintenanceTicket & { vehicle_id?: Id; rules: number[]; lines: Line[] };

/** Tickets 1 to 8 stand in these states, as do the next eight. */
const states = [['O'], ['P'], ['R'], ['E'], ['C', 'W'], ['C', 'P'], ['C', 'R'], ['H']] as const;
const names = [
  'Bảo dưỡng định kỳ 10.000 km',
  'Sửa hệ thống phanh',
  'Thay lốp cầu sau',
  'Kiểm tra hệ thống điện',
  'Sửa máy lạnh ca-bin',
  'Bảo dưỡng cấp lớn',
];

const codeOf = (id: number) => `BD${String(2400 + id).padStart(6, '0')}`;
/** With the local day at its head. */
const localTime = (time: string | number) => dayjs(time).format();

/**
 * Seeds up to 26 tickets, one per vehicle that has at least one user, because the first user
 * becomes the ticket's user.
 */
export const createTickets = ({ vehicles }: Fleet) =>
  vehicles
    .filter(({ users }) => users.length)
    .slice(0, 26)
    .map((vehicle, n): Ticket => {
      const [status, payment_status] = states[n % states.length]!;
      const id = n + 1;
      // These two flags decide how much of a ticket is filled in. O and H have no repair data; P
      // has started; R, E and C are also done and so carry a payment date.
      const hasStarted = !['O', 'H'].includes(status);
      const isDone = hasStarted && status !== 'P';
      // Rule ids count from 1, hence the + 1 after the remainder. The supplies are read by the
      // same number below, so supplies needs an entry for each repair rule.
      const rules = [n, n + 2].map((place) => (place % repairRules.length) + 1);
      // The dates keep their natural order: ticket 3, with n = 2, is created five days ago,
      // repaired four days ago and paid three days ago.
      const made = { created_by: people.fleetManager.name, createdAt: inDays(-3 - n) };
      return {
        ...{ id, status, payment_status, rules, ...made },
        maintenance_code: codeOf(id),
        maintenance_name: names[n % names.length],
        payment_reason: status === 'E' || payment_status === 'R' ? 'Ảnh hóa đơn bị mờ, vui lòng chụp lại.' : undefined,
        org_code: vehicle.org_code,
        org_name: vehicle.org_name,
        vehicle_id: vehicle.id,
        user_id: vehicle.users[0]!.id,
        repairPartner: repairPartners[n % repairPartners.length],
        repair_at: hasStarted ? localTime(inDays(-2 - n)) : undefined,
        payment_at: isDone ? inDays(-1 - n) : undefined,
        km_number: hasStarted ? vehicle.odo_number - 120 * n : undefined,
        desc: hasStarted ? 'Tài xế báo xe có tiếng kêu lạ khi chạy đường dài.' : undefined,
        updatedAt: inDays(-1 - n),
        imgs: ['MAINTENANCE_ODO', 'MAINTENANCE_BILL_1']
          .slice(0, Number(hasStarted) + Number(isDone))
          .map((object_type) => ({ object_type, image_url: `/maintenances/${id}_${object_type}.jpg` })),
        lines: rules
          .slice(0, Number(hasStarted) + Number(isDone))
          .map((rule) => ({ id: id * 10 + rule, rule, supply: rule, ...supplies[rule - 1]!.usual })),
        system_activities: [{ ...made, content: 'Tạo phiếu bảo trì bảo dưỡng' }],
      };
    });

const sumOf = (lines: Line[]) => lines.reduce((sum, { qty, unit_price }) => sum + qty * unit_price, 0);
const done = { success: true };

export function answerMaintenance({ answer }: Answers, data: Fleet & { tickets: Ticket[] }) {
  const { tickets } = data;

  // A rule's unit_price is the sum of its lines and its qty the number of lines, not pieces: lines
  // of 2 * 100 and 1 * 50 give 250 and 2. The detail id joins ticket and rule, so ticket 3 with
  // rule 2 becomes 302. A rule without lines stays listed at 0.
  const recordOf = ({ rules, lines, ...ticket }: Ticket) => ({
    ...ticket,
    vehicle: byId(data.vehicles, ticket.vehicle_id),
    user: byId(data.users, ticket.user_id),
    amount: sumOf(lines),
    maintenanceDetail: rules.map((rule) => {
      const used = lines.filter((line) => line.rule === rule);
      const repairRule = { ...byId(repairRules, rule), unit_price: sumOf(used), qty: used.length };
      return {
        id: Number(ticket.id) * 100 + rule,
        maintenance_id: ticket.id,
        repair_rule_id: rule,
        count: used.length,
        repairRule,
      };
    }),
  });

  // The status is checked before `work` runs, so a save may itself move the ticket out of O, P or
  // E; the next change is then refused. A refused ticket is left untouched, update time included.
  function change(ticket: Ticket | undefined, work: (ticket: Ticket) => unknown) {
    if (!ticket) return refuse('Không tìm thấy phiếu bảo trì');
    if (!['O', 'P', 'E'].includes(ticket.status!)) return refuse('Phiếu không còn được chỉnh sửa');
    work(ticket);
    ticket.updatedAt = inDays(0);
    return done;
  }

  // Overwrites the form's fields even where the form leaves them out, so a missing km_number
  // clears the stored one. Payment status, rules and lines are not part of this and stay as they
  // are.
  function store(ticket: Ticket, form: MaintenanceTicketBody) {
    const { maintenance_name, org_code, org_name, km_number, desc, status, files = [], delete_files = '' } = form;
    // One file or a list of files both work, thanks to flat. The name loses its first character
    // and its extension to give the type: "/maintenance_odo.jpg" becomes MAINTENANCE_ODO. The time
    // in the path gives a replacement photo a new address.
    const photos = [files].flat().map(({ name }) => ({
      object_type: name.slice(1).split('.')[0]!.toUpperCase(),
      image_url: `/maintenances/${ticket.id}_${Date.now()}${name}`,
    }));
    // A new photo also removes the old one of its type, so a ticket doesn't collect two odometer
    // pictures over several saves.
    const gone = [...delete_files.split(','), ...photos.map(({ object_type }) => object_type)];
    // This must be worked out before Object.assign below, which overwrites the old status needed
    // for the comparison.
    const content =
      status === ticket.status
        ? 'Cập nhật phiếu'
        : `Chuyển sang "${byId(Object.values(MANTAINCE_STATUS), status)?.value}"`;
    // Ids and times are turned into numbers first. For the times this matters because dayjs takes
    // a number as milliseconds but parses text as a written date.
    Object.assign(ticket, {
      ...{ maintenance_name, org_code, org_name, km_number, desc, status },
      vehicle_id: Number(form.vehicle_id),
      user_id: Number(form.user_id),
      repairPartner: byId(repairPartners, form.repair_partner_id),
      repair_at: form.repair_at ? localTime(Number(form.repair_at)) : undefined,
      payment_at: form.payment_at ? localTime(Number(form.payment_at)) : undefined,
      imgs: [...(ticket.imgs ?? []).filter(({ object_type }) => !gone.includes(object_type)), ...photos],
      system_activities: [
        { content, created_by: asker().name, createdAt: inDays(0) },
        ...(ticket.system_activities ?? []),
      ],
    });
  }

  answer(getMantainceListAPI, (query) => {
    // Tickets become records before the filter, since group, type and licence plate belong to the
    // joined vehicle. Note that org_id is matched against the organisation code.
    const rows = tickets
      .map(recordOf)
      .filter(
        (one) =>
          fits(one.status, query.status) &&
          fits(one.payment_status, query.payment_status) &&
          fits(one.org_code, query.org_id) &&
          fits(one.vehicle?.group_id, query.group_id) &&
          fits(one.vehicle?.type_id, query.type_id) &&
          fits(one.repairPartner?.id, query.repair_partner_id) &&
          mentions([one.maintenance_code, one.maintenance_name, one.vehicle?.license_plate_short], query.search) &&
          isWithin(one.repair_at, query.repair_from, query.repair_to) &&
          isWithin(one.payment_at, query.payment_from, query.payment_to),
      );
    // The totals cover all rows that pass the filter. total_pay adds up the amounts of tickets
    // whose payment status is W.
    const unpaid = rows.filter(({ payment_status }) => payment_status === 'W');
    return rowsOf(rows, query, {
      total_wait_maintenance: rows.filter(({ status }) => status === 'O').length,
      wait_pay: unpaid.length,
      total_pay: unpaid.reduce((sum, { amount }) => sum + amount, 0),
    });
  });

  answer(getDetailedMantainceAPI, (_, id) => {
    const ticket = byId(tickets, id);
    return found(ticket && recordOf(ticket), 'Không tìm thấy phiếu bảo trì');
  });

  answer(createMaintenancesAPI, (form) => {
    const id = nextId(tickets);
    // The rules arrive as JSON text, so `[{"repair_rule_id":"2"}]` gives [2]. Broken JSON throws
    // here, before a ticket has been added.
    const rules = (JSON.parse(form.repair_rule) as { repair_rule_id: Id }[]).map((item) => Number(item.repair_rule_id));
    tickets.unshift({
      id,
      maintenance_code: codeOf(id),
      status: 'O',
      created_by: asker().name,
      createdAt: inDays(0),
      rules,
      lines: [],
    });
    // The new ticket was put in front, so it is tickets[0]. Its initial O lets it through change,
    // and store then fills in the form; a different status in the form is logged as a move away
    // from O.
    return change(tickets[0], (ticket) => store(ticket, form));
  });

  answer(updateMaintenancesAPI, (form, id) => change(byId(tickets, id), (ticket) => store(ticket, form)));

  answer(getRepairRuleListAPI, () => rowsOf(repairRules));

  answer(createRepaireRuleAPI, ({ repair_rule_id }, id) =>
    change(byId(tickets, id), (ticket) => (ticket.rules = [...new Set([...ticket.rules, Number(repair_rule_id)])])),
  );

  answer(deleteRepaireRuleAPI, ({ maintenance_id, repair_rule_id }) =>
    change(byId(tickets, maintenance_id), (ticket) => {
      ticket.rules = ticket.rules.filter((rule) => !isSame(rule, repair_rule_id));
      // The lines go with their rule. Left behind, they would still count in the ticket's amount
      // without appearing under a rule.
      ticket.lines = ticket.lines.filter(({ rule }) => !isSame(rule, repair_rule_id));
    }),
  );

  const catalogue = supplies.map(({ supply }) => supply);
  // Updates and deletions of a line send just the line's id, so its ticket is found by searching
  // them all. An unknown id gives undefined, which change answers with a refusal.
  const ticketOfLine = (id: unknown) => tickets.find(({ lines }) => byId(lines, id));

  answer(getRepaireMaterialAPI, () => rowsOf(catalogue));

  // Reading skips change, so lines of closed tickets can still be viewed. A rule without lines
  // gives an empty list; undefined means the ticket itself wasn't found.
  answer(getRepaireRuleDetailAPI, ({ maintenance_id, repair_rule_id }) =>
    found(
      byId(tickets, maintenance_id)
        ?.lines.filter(({ rule }) => isSame(rule, repair_rule_id))
        .map(({ id, qty, unit_price, supply }) => ({ id, qty, unit_price, repairSupplies: byId(catalogue, supply) })),
      'Không tìm thấy phiếu bảo trì',
    ),
  );

  answer(createRepaireRuleDetailAPI, ({ maintenance_id, maint_repair_rule_id, repair_supplie_id, qty, unit_price }) => {
    // The id is taken over the lines of all tickets, not just this one, because ticketOfLine
    // relies on line ids being unique across them.
    const id = nextId(tickets.flatMap(({ lines }) => lines));
    const line = { id, rule: Number(maint_repair_rule_id), supply: repair_supplie_id, qty, unit_price };
    return change(byId(tickets, maintenance_id), ({ lines }) => lines.push(line));
  });

  answer(updateRepaireRuleDetailAPI, ({ qty, unit_price }, id) =>
    change(ticketOfLine(id), ({ lines }) => Object.assign(byId(lines, id)!, { qty, unit_price })),
  );

  answer(deleteRepaireRuleDetailAPI, (_, id) =>
    change(ticketOfLine(id), (ticket) => (ticket.lines = ticket.lines.filter((line) => !isSame(line.id, id)))),
  );
}
