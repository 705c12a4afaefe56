/*
 * Keeps the orders that hand a vehicle from one user to another and applies them to the fleet. An
 * order starts as P when somebody sends the vehicle, or as C when the receiver takes it alone;
 * reaching C runs pass, which rewrites the drivers on the shared vehicle object. A vehicle has at
 * most one pending order at creation time, and an order that has left P can't be changed. Photos
 * arrive separately, after the order exists, through the upload listener.
 */
import { UploadImageBill } from '../../src/api/common/uploads';
import {
  addVehicleHandoverAPI,
  getVehicleHandoverAPI,
  getVehicleHandoverId,
  updateVehicleHandoverAPI,
  type VehicleHandover,
} from '../../src/api/transport/vehicleHandovers';
import { people } from '../cast';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, fits, found, isSame, nextId, refuse, rowsOf } from './replies';
import { asDriver } from './vehicles';

/** A free vehicle waits for the coordinator. Newest first. */
export const createHandovers = ({ vehicles }: Fleet): VehicleHandover[] => [
  {
    id: 1,
    vehicle_id: vehicles[31]!.id,
    from_user_id: people.fleetManager.id,
    to_user_id: people.coordinator.id,
    status: 'P',
    imgs: ['truoc', 'sau', 'trai', 'phai'].map((side) => ({ type: 1, image_url: `/handovers/1_${side}.jpg` })),
  },
];

const missing = 'Không tìm thấy lệnh bàn giao';

export function answerHandovers({ answer, listen }: Answers, data: Fleet & { handovers: VehicleHandover[] }) {
  // Vehicle and sender are looked up when the reply is made, so the stored order holds just ids
  // and shows their present data.
  const record = (handover: VehicleHandover) => ({
    ...handover,
    vehicle: byId(data.vehicles, handover.vehicle_id),
    from_user: byId(data.users, handover.from_user_id),
  });

  /** The receiver takes the place of the main driver, and of whoever handed it over. */
  function pass({ vehicle_id, from_user_id, to_user_id }: VehicleHandover) {
    // Both ids must exist in the fleet; an unknown one fails here, before the vehicle is touched.
    const vehicle = byId(data.vehicles, vehicle_id)!;
    const receiver = byId(data.users, to_user_id)!;
    // With main driver A and second driver B, a handover from A to C leaves C and B. From B to C
    // it leaves C alone, since A goes as main driver and B as sender. Leaving out the receiver
    // avoids listing them twice if they already drove this vehicle.
    const staying = vehicle.users.filter(
      ({ id, Driver }) => Driver?.is_main !== 1 && !isSame(id, from_user_id) && id !== receiver.id,
    );
    vehicle.users = [asDriver(receiver, 1), ...staying];
    vehicle.user_handle_id = receiver.id;
  }

  answer(getVehicleHandoverAPI, (query: Partial<VehicleHandover>) =>
    rowsOf(
      data.handovers
        .filter((one) => (['from_user_id', 'to_user_id', 'status'] as const).every((key) => fits(one[key], query[key])))
        .map(record),
    ),
  );

  answer(getVehicleHandoverId, (_, id) => {
    const handover = byId(data.handovers, id);
    return found(handover && record(handover), missing);
  });

  // Whoever takes a vehicle by themselves has it at once; one that is sent waits for its receiver.
  answer(addVehicleHandoverAPI, (body) => {
    if (data.handovers.some(({ vehicle_id, status }) => status === 'P' && isSame(vehicle_id, body.vehicle_id))) {
      return refuse('Xe đang có lệnh bàn giao chờ xác nhận');
    }
    // Status and imgs come after the spread, so they override what the body sends. The empty imgs
    // array is what later uploads push into.
    const handover = { ...body, id: nextId(data.handovers), status: body.from_user_id ? 'P' : 'C', imgs: [] };
    data.handovers.unshift(handover);
    if (handover.status === 'C') pass(handover);
    return { success: true, data: handover };
  });

  answer(updateVehicleHandoverAPI, (change, id) => {
    const handover = byId(data.handovers, id);
    if (handover?.status !== 'P') return refuse(handover ? 'Lệnh bàn giao đã được xử lý' : missing);
    // The change is merged before pass runs, so pass works with the updated order. A status other
    // than C is stored without touching the drivers.
    Object.assign(handover, change);
    if (change.status === 'C') pass(handover);
    return { success: true };
  });

  listen(UploadImageBill, ({ section, data: photo }) => {
    // The same upload call serves other sections too, so those are ignored here. Just a path is
    // recorded, and an unknown order id is skipped silently.
    if (section !== 'section_img_vehicle_handover') return;
    const image_url = `/handovers/${photo.object_id}_${photo.object_type}.jpg`;
    byId(data.handovers, photo.object_id)?.imgs?.push({ type: Number(photo.type), image_url });
  });
}
