import type { Id } from '@/api/client/engine';
import {
  checkTransportBooking,
  getTransportBookingsByID,
  type LoadReportForm,
  type TransportBooking,
} from '@/api/transport/loadReports';
import { getRoutingRoadByID, type Warehouse } from '@/api/transport/roads';
import { amountOf, type Amount } from '@/utils/numbers';

export type ReportForm = Partial<LoadReportForm>;

/** A receiving warehouse: a line of a report, or a place of its route. */
type Line = { id?: Id; wh_to_id?: Id; warehouse_id?: Id; warehouse?: Partial<Warehouse>; remain_amt?: Amount };

/** The lines of one choice, with the report that saving them updates. */
export type ReportLines = { target?: TransportBooking; lines: Line[] };

/** The kilograms that were typed, by `keyOf` their line. */
export type Typed = Record<string, number>;

export const noRoad = { routing_road_id: undefined, routing_road_name: undefined };

export const formOf = (report: TransportBooking): ReportForm => ({
  wh_from_id: report.wh_from_id,
  wh_from_name: report.warehouse?.warehouse_name,
  vehicle_group_id: report.vehicle_group_id,
  vehicle_group_name: report.vehicle_group?.group_name,
  routing_group_id: report.routing_group_id,
  routing_group_name: report.routing_group?.routing_group_name,
  routing_road_id: report.routing_road_id,
  routing_road_name: report.routing_road?.routing_road_name,
});

export const linesOf = (target: TransportBooking): ReportLines => ({ target, lines: target.details ?? [] });

/** Where a route goes after its origin. A route without that origin gives all its places. */
function placesAfter<Place extends { warehouse_id: Id; seq_no: number }>(places: Place[], originId?: Id) {
  const isOrigin = ({ warehouse_id }: Place) => String(warehouse_id) === String(originId);
  const origin = places.find(isOrigin);
  return origin ? places.filter((place) => place.seq_no > origin.seq_no && !isOrigin(place)) : places;
}

/** A regular report that is open for this choice is taken up. A special one is never changed, and always new. */
async function findLines(form: ReportForm, isSpecial: boolean): Promise<ReportLines> {
  const isComplete = form.wh_from_id && form.vehicle_group_id;
  const open = isComplete ? (await checkTransportBooking(form as LoadReportForm)).data : undefined;
  if (open?.id && open.type !== 2 && !isSpecial) return linesOf((await getTransportBookingsByID(open.id)).data);

  const { places = [] } = (await getRoutingRoadByID(form.routing_road_id!)).data;
  return { lines: isComplete ? placesAfter(places, form.wh_from_id) : places };
}

export const loadLines = Object.assign(findLines, { address: 'lines of a load report' });

export const receiverOf = (line: Line) => line.wh_to_id ?? line.warehouse_id;

/** Its warehouse, and which visit there it is: so what was typed finds its line again when the lines are replaced. */
export function keyOf(lines: Line[], index: number) {
  const receiver = String(receiverOf(lines[index]!));
  return `${receiver}/${lines.slice(0, index).filter((line) => String(receiverOf(line)) === receiver).length}`;
}

export const kilogramsOf = (lines: Line[], index: number, typed: Typed) =>
  typed[keyOf(lines, index)] ?? (amountOf(lines[index]!.remain_amt) || 0);

/** The kilograms of all lines, as a record of their own: others may change some of them. */
export const loadsOf = ({ lines }: ReportLines, typed: Typed = {}): Typed =>
  Object.fromEntries(lines.map((_, index) => [keyOf(lines, index), kilogramsOf(lines, index, typed)]));

export const receiversOf = ({ target, lines }: ReportLines, typed: Typed) =>
  lines.map((line, index) => ({
    id: target && line.id,
    wh_to_id: receiverOf(line),
    wh_to_code: line.warehouse?.warehouse_code,
    wh_to_name: line.warehouse?.warehouse_name,
    remain_amt: kilogramsOf(lines, index, typed),
    seq_no: index + 1,
  }));

export const isOver = 'Vui lòng chọn thời gian lớn hơn thời gian hiện tại';

/** A special report needs the time at which it expires. */
export function faultOf(form: ReportForm, isSpecial: boolean, expiry?: number) {
  if (!form.wh_from_id) return 'Vui lòng chọn kho báo tải !!!';
  if (!form.vehicle_group_id) return 'Vui lòng chọn loại xe!!!';
  if (!form.routing_road_id) return 'Vui lòng chọn tuyến!!!';
  if (isSpecial && !expiry) return 'Vui lòng chọn chọn thời gian hết hiệu lực!!!';
  if (isSpecial && expiry! <= Date.now()) return isOver;
}
