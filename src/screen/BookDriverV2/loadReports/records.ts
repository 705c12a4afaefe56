/*
 * Tells the shared record code how to make a load report and how to find one again that was stored
 * although its answer got lost. Reports of the same choice are fetched with their details and
 * brought into the shape of the body that was sent, so that the two can be compared.
 */
import {
  createTransportBookings,
  getTransportBookings,
  getTransportBookingsByID,
  type NewLoadReport,
  type TransportBooking,
} from '@/api/transport/loadReports';
import { recordKind } from '@/components/data/records/kinds';
import { asSent } from '@/components/data/records/sameValues';
import { amountText } from '../shared/loads';
import { receiverOf } from './reportDraft';

/** What a warehouse has to send along a route. The list tells no single loads. */
export const newLoadReport = recordKind(
  {
    name: 'loadReport',
    subApp: 'Driver',
    make: createTransportBookings,
    // The amounts are left out: after 500 was sent and 600 typed, it is still the same wish.
    wish: ({ wh_from_id, routing_road_id, vehicle_group_id }) => [wh_from_id, routing_road_id, vehicle_group_id],
  },
  async ({ wh_from_id, routing_road_id, vehicle_group_id }: NewLoadReport) => {
    const { data } = await getTransportBookings({ wh_from_id, routing_road_id, vehicle_group_id, page: 1, limit: 3 });
    // An answer without rows gives an empty list; a single failed detail request fails the whole
    // search.
    return Promise.all((data?.data ?? []).map(async ({ id }) => (await getTransportBookingsByID(id)).data));
  },
  {
    newBy: ({ createdAt }) => createdAt,
    // `amount` goes first because `remain_amt` shrinks as loads are assigned: 500 reported with
    // 200 assigned must still match the 500 sent.
    shown: ({ details = [], ...report }: TransportBooking, { to_warehouses }) => ({
      type: report.type,
      wh_from_id: report.wh_from_id,
      routing_road_id: report.routing_road_id,
      vehicle_group_id: report.vehicle_group_id,
      expiration_time: report.expiration_time,
      to_warehouses: asSent(
        details.map((line) => ({ wh_to_id: receiverOf(line), remain_amt: line.amount ?? line.remain_amt })),
        to_warehouses,
      ),
    }),
    // Names that are missing are dropped, so no stray commas remain.
    tell: ({ warehouse, routing_road, total_amt }) =>
      [warehouse?.warehouse_name, routing_road?.routing_road_name, `${amountText(total_amt)} kg`]
        .filter(Boolean)
        .join(', '),
  },
);
