/*
 * Stores load reports, in which a warehouse asks for goods to be carried along a road, and derives
 * their progress on each reply. Every line splits its amount into a part already on trips and a
 * part that remains; reportRecord sums these and decides whether the report is waiting or loaded,
 * so no status is stored. Lists, single reads and the check for an existing report share that
 * record. Creating and updating touch the raw lines, and the next read shows the result.
 */
import type { Id } from '../../src/api/client/engine';
import {
  checkTransportBooking,
  createTransportBookings,
  getTransportBookings,
  getTransportBookingsByID,
  updateTransportBookingAPI,
  type TransportBooking,
} from '../../src/api/transport/loadReports';
import { people } from '../cast';
import { asker, type Answers } from '../frame';
import { vehicleGroups } from './masterData';
import { byId, fits, found, inHours, isWithin, nextId, refuse, rowsOf } from './replies';
import { roads, warehouses } from './roads';

/**
 * upload_amt plus remain_amt is the full amount asked for, so moving goods onto a trip should
 * shift between the two and keep the sum.
 */
type Line = { id: number; wh_to_id?: Id; upload_amt: number; remain_amt: number };
type Report = TransportBooking & { lines: Line[] };

const waiting = { status_name: 'Chờ xếp chuyến', status_color: '#B45309' };
const loaded = { status_name: 'Đã xếp chuyến', status_color: '#15803D' };
const keys = ['wh_from_id', 'routing_road_id', 'vehicle_group_id'] as const;

/** The first four still wait, and the third of them is special; all older ones are on their trips. */
export const createLoadReports = () =>
  Array.from({ length: 23 }, (_, n): Report => {
    // The seed walks through five roads, starting at the second, so roads needs at least five
    // entries. The first place of a road is the origin and the rest receive goods.
    const road = roads[(n + 1) % 5]!;
    const [origin, ...receivers] = road.places;
    return {
      id: n + 1,
      type: n % 7 === 2 ? 2 : 1,
      expiration_time: n % 7 === 2 ? inHours(6 - n) : undefined,
      wh_from_id: origin!.warehouse_id,
      routing_road_id: road.id,
      routing_group_id: road.routing_group_id,
      vehicle_group_id: road.id === 4 ? 2 : 1,
      createdAt: inHours(-1 - n * 9),
      created_by: people.storekeeper.name,
      lines: receivers.map(({ warehouse_id }, place) => {
        // For the first report and first receiver this is 350 + (2 * 3 * 85) % 1900 = 860, of
        // which 200 is uploaded and 660 remains. Its second receiver gets 1030 with nothing
        // uploaded. From the fifth report on, the whole amount is uploaded.
        const amount = 350 + (((n + 2) * (place + 3) * 85) % 1900);
        const upload_amt = n > 3 ? amount : place ? 0 : 200;
        return { id: (n + 1) * 100 + place, wh_to_id: warehouse_id, upload_amt, remain_amt: amount - upload_amt };
      }),
    };
  });

function reportRecord({ lines, ...report }: Report) {
  const total = (field: 'upload_amt' | 'remain_amt') => lines.reduce((sum, line) => sum + line[field], 0);
  const [total_upload_amt, total_remain_amt] = [total('upload_amt'), total('remain_amt')];
  // A report with no amount at all also counts as open, otherwise an empty one would show as
  // loaded. The details apply the same test line by line, so a waiting report can hold loaded
  // lines.
  const isOpen = total_remain_amt > 0 || !total_upload_amt;
  const road = byId(roads, report.routing_road_id);
  return {
    ...report,
    ...(isOpen ? waiting : loaded),
    is_edit: Number(isOpen),
    warehouse: byId(warehouses, report.wh_from_id),
    vehicle_group: byId(vehicleGroups, report.vehicle_group_id),
    routing_road: { routing_road_name: road?.routing_road_name },
    routing_group: road?.group,
    total_upload_amt,
    total_remain_amt,
    total_amt: total_upload_amt + total_remain_amt,
    total_system_amt: Math.round((total_upload_amt + total_remain_amt) * 9.6) / 10,
    details: lines.map((line) => ({
      ...line,
      ...(line.remain_amt || !line.upload_amt ? waiting : loaded),
      warehouse_id: line.wh_to_id,
      warehouse: byId(warehouses, line.wh_to_id),
      amount: line.upload_amt + line.remain_amt,
      updatedAt: report.createdAt,
    })),
  };
}

export function answerLoadReports({ answer }: Answers, reports: Report[]) {
  const missing = 'Không tìm thấy báo tải';
  // Records are built after filtering, because the keys sit on the raw report while is_edit and
  // the totals exist on the record alone.
  const like = (query: Pick<Report, (typeof keys)[number]>) =>
    reports.filter((report) => keys.every((key) => fits(report[key], query[key]))).map(reportRecord);

  answer(getTransportBookings, (query) =>
    rowsOf(
      like(query).filter(({ createdAt }) => isWithin(createdAt, query.startDate)),
      query,
    ),
  );
  answer(getTransportBookingsByID, (_, id) => {
    const report = byId(reports, id);
    return found(report && reportRecord(report), missing);
  });
  // Looks for an ordinary report that is still open for the same origin, road and vehicle group.
  // Special ones of type 2 are passed over, and null means there is none.
  answer(checkTransportBooking, (query) => ({
    success: true,
    data: like(query).find(({ type, is_edit }) => type === 1 && is_edit) ?? null,
  }));

  answer(createTransportBookings, ({ to_warehouses, ...form }) => {
    const id = nextId(reports);
    // New reports go to the front to keep the newest first. Line ids follow the seed's scheme, so
    // report 24 gets 2400, 2401 and so on. A type 2 report needs a valid expiration time, since
    // toISOString throws on an invalid date.
    reports.unshift({
      ...form,
      id,
      expiration_time: form.type === 2 ? new Date(form.expiration_time).toISOString() : undefined,
      createdAt: inHours(0),
      created_by: asker().name,
      lines: to_warehouses.map(({ wh_to_id, remain_amt }, n) => ({
        id: id * 100 + n,
        wh_to_id,
        upload_amt: 0,
        remain_amt,
      })),
    });
    return { success: true };
  });

  answer(updateTransportBookingAPI, ({ to_warehouses }, id) => {
    const report = byId(reports, id);
    if (!report) return refuse(missing);
    for (const line of report.lines) {
      // Lines that weren't sent keep their amount, while a sent 0 is accepted because `??`
      // replaces just null and undefined. Setting 0 on a line with 200 uploaded turns it into a
      // loaded one. Ids are compared strictly, so they must arrive as numbers.
      line.remain_amt = to_warehouses.find((sent) => sent.id === line.id)?.remain_amt ?? line.remain_amt;
    }
    return { success: true };
  });
}
