/*
 * Seeds and answers the diary of vehicles: one entry per journey, with its crew, road, odometer
 * readings, cost and photos. Entries hold only the ids of the vehicle and the road; `recordOf`
 * joins the records when an entry is told, so later changes to a vehicle show at once. Creating
 * and editing share `store`, which turns the text of a form into stored values, and `log` then
 * notes who did it. An update either moves the entry to another status or rewrites its fields,
 * never both, and is refused if the status is no longer the expected one.
 */
import {
  createDetailedVehicleDiaryAPI,
  getDetailedVehicleDiaryAPI,
  getOverviewDriverDiaryAPI,
  getVehicleDiaryListAPI,
  updateDetailedVehicleDiaryAPI,
  type VehicleDiaryEntry,
  type VehicleDiaryForm,
} from '../../src/api/transport/vehicleDiary';
import { people } from '../cast';
import { asker, type Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, fits, found, inDays, inHours, isWithin, nextId, refuse, rowsOf } from './replies';
import { roads } from './roads';

type Entry = VehicleDiaryEntry & { createdAt: string };

/** Entries 1 to 7 stand in these states, as do the next seven. The first vehicle is still on its way. */
const states = [['O'], ['O'], ['R'], ['C', 'W'], ['C', 'P'], ['E', 'R'], ['H']] as const;
/**
 * The payment status that follows a change of status. A status without an entry here clears it,
 * since the undefined value is assigned as well.
 */
const paymentAfter: Record<string, string> = { C: 'W', E: 'R' };

/**
 * Vehicles without a crew are left out because each entry needs a main driver. Entries start 20
 * hours apart and last six: the third starts 43 hours ago and ends 37 hours ago. The first has no
 * end, no final reading and only the starting photo.
 */
export const createDiary = ({ vehicles }: Fleet) =>
  vehicles
    .filter(({ users }) => users.length)
    .slice(0, 28)
    .map(({ id: vehicle_id, org_code, org_name, users, odo_number }, n): Entry => {
      const [status, payment_status] = states[n % states.length]!;
      const createdAt = inHours(-3 - n * 20);
      return {
        ...{ id: n + 1, status, payment_status, org_code, org_name, vehicle_id, createdAt },
        driver_id: users[0]!.id,
        sub_driver_id: users[1]?.id,
        routing_road_id: roads[n % roads.length]!.id,
        is_routing_road: n % 3 === 2 ? 0 : 1,
        start_at: createdAt,
        end_at: n ? inHours(3 - n * 20) : undefined,
        odo_start: odo_number - 150 - n * 9,
        odo_end: n ? odo_number : 0,
        cost: (n % 5) * 135_000,
        desc: n % 5 ? 'Phí cầu đường và bến bãi' : '',
        imgs: ['ODO_START_IMG', 'ODO_END_IMG']
          .slice(0, n ? 2 : 1)
          .map((object_type) => ({ object_type, image_url: `/diary/${n + 1}_${object_type}.jpg` })),
        system_activities: [{ createdAt, content: 'Tạo nhật ký xe', created_by: people.fleetManager.name }],
      };
    });

export function answerDiary({ answer }: Answers, { diary, vehicles }: Fleet & { diary: Entry[] }) {
  const recordOf = (entry: Entry) => ({
    ...entry,
    vehicle: byId(vehicles, entry.vehicle_id),
    routing_road: byId(roads, entry.routing_road_id),
  });
  // The latest activity comes first. An entry that has no list of activities is left without one.
  const log = (entry: Entry, content: string) =>
    entry.system_activities?.unshift({ content, createdAt: inDays(0), created_by: asker().name });

  // The fields named here are handled one by one; whatever remains in `numbers` is converted to a
  // number. A new text field in the form must be named here too, or it is stored as NaN.
  function store(
    entry: Entry,
    { files = [], start_at, end_at, org_code, org_name, desc, status, ...numbers }: VehicleDiaryForm,
  ) {
    // A single file and a list of files both work. The type of a photo is its file name without
    // the first character and from the first dot on: `_ODO_END_IMG.jpg` gives `ODO_END_IMG`.
    const photos = [files].flat().map(({ name }) => ({
      object_type: name.slice(1).split('.')[0]!,
      image_url: `/diary/${entry.id}_${Date.now()}${name}`,
    }));
    // A new photo replaces the old one of the same type, and photos of other types stay.
    const kept = entry.imgs?.filter((old) => !photos.some(({ object_type }) => object_type === old.object_type)) ?? [];
    // An emptied field becomes undefined rather than 0, which `Number('')` would give.
    for (const [name, value] of Object.entries(numbers))
      Object.assign(entry, { [name]: value === '' ? undefined : Number(value) });
    // The times arrive as milliseconds, possibly as text, hence `Number` before `Date`. A start
    // that is not a number would make `toISOString` throw, whereas a missing end is allowed and
    // means that the journey goes on.
    Object.assign(entry, {
      ...{ org_code, org_name, desc, status },
      start_at: new Date(Number(start_at)).toISOString(),
      end_at: end_at ? new Date(Number(end_at)).toISOString() : undefined,
      imgs: [...kept, ...photos],
    });
  }

  /** The list tells neither drivers nor readings. */
  const rowOf = ({ id, status, payment_status, vehicle, routing_road, ...entry }: VehicleDiaryEntry) => ({
    ...{ id, status, payment_status, vehicle, routing_road },
    start_at: entry.start_at,
    end_at: entry.end_at,
    cost: entry.cost,
    is_routing_road: entry.is_routing_road,
  });

  answer(getVehicleDiaryListAPI, (query) => {
    const keys = ['status', 'payment_status', 'org_code', 'vehicle_id', 'routing_road_id', 'is_routing_road'] as const;
    // The dates of the query apply to the start of the journey when `dateType` is 'moved', and to
    // the creation of the entry otherwise.
    const rows = diary.filter(
      (entry) =>
        keys.every((key) => fits(entry[key], query[key])) &&
        isWithin(query.dateType === 'moved' ? entry.start_at : entry.createdAt, query.startDate, query.endDate),
    );
    // The join comes first, because `rowOf` picks the vehicle and the road that `recordOf` adds.
    return rowsOf(rows.map(recordOf).map(rowOf), query);
  });

  answer(getOverviewDriverDiaryAPI, () => {
    // Only P counts as paid. Entries without a payment status fall under not paid: of the first
    // seven seeded entries one is paid and six are not.
    const total_paid = diary.filter(({ payment_status }) => payment_status === 'P').length;
    // Missing values and the 0 of an entry off the fixed roads add nothing, so `total_price`
    // covers only journeys with `is_routing_road` set.
    const sum = (of: (entry: VehicleDiaryEntry) => unknown) =>
      diary.reduce((all, entry) => all + Number(of(recordOf(entry)) || 0), 0);
    return {
      success: true,
      data: {
        total_count: diary.length,
        total_paid,
        total_not_paid: diary.length - total_paid,
        total_cost: sum(({ cost }) => cost),
        total_price: sum((entry) => entry.is_routing_road && entry.routing_road?.price),
      },
    };
  });

  answer(getDetailedVehicleDiaryAPI, (_, id) => {
    const entry = byId(diary, id);
    return found(entry && recordOf(entry), 'Không tìm thấy nhật ký xe');
  });

  answer(createDetailedVehicleDiaryAPI, (form) => {
    // The id has to exist before `store`, which builds the addresses of the photos from it, and
    // the empty list before `log`, which would otherwise write nothing.
    const entry = { id: nextId(diary), createdAt: inDays(0), system_activities: [] };
    store(entry, form);
    log(entry, 'Tạo nhật ký xe');
    diary.unshift(entry);
    return { success: true };
  });

  answer(updateDetailedVehicleDiaryAPI, (form, id) => {
    const entry = byId(diary, id);
    if (!entry) return refuse('Không tìm thấy nhật ký xe');
    // A change of status carries the status that its sender saw, so a second sender with an
    // outdated view is refused. A plain edit carries none and passes only while the entry is still
    // O.
    if (entry.status !== ('oldStatus' in form ? form.oldStatus : 'O')) return refuse('Trạng thái nhật ký đã thay đổi');
    if ('oldStatus' in form) Object.assign(entry, { status: form.status, payment_status: paymentAfter[form.status] });
    else store(entry, form);
    // The reason given for a change of status becomes the text of the activity, if there is one.
    log(entry, ('oldStatus' in form && form.payment_reason) || 'Cập nhật nhật ký xe');
    return { success: true };
  });
}
