/*
 * Describes the two things a user can do with a handover, making it and answering it, as record
 * kinds. Each joins the call that sends it with a lookup that reads it back from the service, and
 * with a text that names it by the short plate.
 */
import {
  addVehicleHandoverAPI,
  getVehicleHandoverAPI,
  getVehicleHandoverId,
  updateVehicleHandoverAPI,
  type VehicleHandover,
} from '@/api/transport/vehicleHandovers';
import { recordKind } from '@/components/data/records/kinds';
import { given } from '../shared/given';

/** Refused by its receiver, or taken back by its sender. */
export const isCalledOff = ({ status }: VehicleHandover) => status === 'R' || status === 'H';

export const newHandover = recordKind(
  { name: 'vehicleHandover', subApp: 'Driver', make: addVehicleHandoverAPI, about: ({ vehicle_id }) => vehicle_id },
  async ({ from_user_id, to_user_id }) =>
    (await getVehicleHandoverAPI(from_user_id ? { from_user_id } : { to_user_id })).data?.data,
  {
    newBy: 'list',
    shown: given('vehicle_id', 'from_user_id', 'to_user_id'),
    tell: ({ vehicle }) => vehicle?.license_plate_short ?? '',
    isOver: isCalledOff,
  },
);

/**
 * A status without an entry, such as P, gives undefined, which `tell` filters out so that the
 * plate stands alone.
 */
const answers: Record<string, string | undefined> = { C: 'Nhận xe', R: 'Từ chối nhận xe', H: 'Hủy lệnh bàn giao' };

/** The service takes one answer to a handover, and would refuse a second. */
export const handoverAnswer = recordKind(
  { name: 'handoverAnswer', subApp: 'Driver', make: updateVehicleHandoverAPI, about: (id) => id },
  async (id) => [(await getVehicleHandoverId(id)).data],
  {
    newBy: 'content',
    // The id in the middle is passed over: status and reason are what identify an answer.
    shown: (handover, _, answer) => given('status', 'reason')(handover, answer),
    tell: ({ status = '', vehicle }) => [answers[status], vehicle?.license_plate_short].filter(Boolean).join(' '),
  },
);
