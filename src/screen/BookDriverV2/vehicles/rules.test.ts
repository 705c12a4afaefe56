/*
 * Checks the rules behind the vehicle screens as plain functions, without rendering anything: who
 * sits where, how documents are numbered and named, what a request carries and what a filter asks.
 * Most are tables of inputs and expected results.
 */
import type { VehicleDriver } from '@/api/transport/vehicles';
import { crewAfter, crewOf } from '../shared/crew';
import { documentParts, nameOf, nextNumber } from './documents';
import { faultOf, queryOf } from './vehicleFilter';
import { bodyOf, formOf } from './vehicleForm';

/**
 * Without `is_main` the driver carries no mark at all, which is a different case from the 0 of a
 * support driver.
 */
const driver = (id: number, is_main?: number): VehicleDriver => ({ id, Driver: { is_main } });
const [main, support, unmarked] = [driver(1, 1), driver(2, 0), driver(3)];

// Marks count before order, but not entirely: in the third row the unmarked driver stands before
// the marked main one and takes the main place, and the marked one gets none.
test.each([
  [[support, main], { main, support }],
  [[unmarked, main], { main, support: unmarked }],
  [[support, unmarked, main], { main: unmarked, support }],
  [[support], { support }],
  [[main], { main }],
])('the places of the drivers %j', (users, crew) => expect(crewOf(users)).toEqual(crew));

// `toEqual` treats an undefined key like an absent one, so a driver who leaves without a successor
// may be either in the result.
test.each([
  [[main, support], support, 9, { main_driver_id: 1, support_driver_id: 9 }],
  [[main, support], main, 9, { main_driver_id: 9, support_driver_id: 2 }],
  [[main, support], main, undefined, { support_driver_id: 2 }],
  [[support], support, 9, { support_driver_id: 9 }],
  [[main], main, 9, { main_driver_id: 9 }],
  [[main], main, undefined, {}],
])('a change of drivers states the whole crew (%#)', (users, leaving, successor, crew) =>
  expect(crewAfter(users, leaving, successor)).toEqual(crew),
);

const stored = (number: number | string) => ({ image_url: '', object_type: `VEHICLE_DOCUMENT_${number}` });
const added = (number: number) => ({ uri: 'file:///a.jpg', fileName: 'a.jpg', type: 'image/jpeg', number });

// The number follows the highest one in use, not the count: 3, 1 and "cu" give 4, with the
// unnumbered "cu" passed over. Documents not yet sent count too, so 3 and an added 4 give 5.
test.each([
  [[], [], 1],
  [[stored(3), stored(1), stored('cu')], [], 4],
  [[stored(3)], [added(4)], 5],
])('the next document is numbered (%#)', (old, fresh, number) => expect(nextNumber(old, fresh)).toBe(number));

// The added numbers 2 and 4 are sent as 0 and 1, in their order.
test('the documents of a new vehicle are numbered without gaps', () => {
  const { files } = documentParts({ added: [added(2), added(4)], removed: [] }, true);
  expect(files.map(({ name }) => name)).toEqual(['VEHICLE_DOCUMENT_0_systms_a.jpg', 'VEHICLE_DOCUMENT_1_systms_a.jpg']);
});

// The name is what follows the last `_systms_`; without that mark the whole path serves.
test.each([
  ['/a/1_systms_x_systms_b.pdf', 'b.pdf'],
  ['/a/b.pdf', '/a/b.pdf'],
])('the document %s is called %s', (image_url, name) => expect(nameOf({ image_url, object_type: '' })).toBe(name));

// The typed height 200 replaces the stored 190 before the sizes are joined, hence 420x180x200. The
// odometer's 0 is dropped as empty, the missing status becomes "A", and `type` survives only as
// `type_name`.
test('a vehicle travels back with its plain, filled fields alone', () => {
  const sizes = { base_size: '420x180x190', body_size: '300x170x180' };
  const vehicle = { id: 7, ...sizes, odo_number: 0, created_by: 'An', users: [], type: { id: 1, type_name: 'Tải' } };
  expect(bodyOf({ ...formOf(vehicle), base_high: '200' }, vehicle)).toEqual({
    ...{ id: 7, status: 'A', created_by: 'An', type_name: 'Tải', ...sizes, base_size: '420x180x200' },
    ...{ base_length: '420', base_width: '180', base_high: '200' },
    ...{ body_length: '300', body_width: '170', body_high: '180' },
  });
});

// Months count from 0 in `Date`, so 2 is March. Comparing with a local date keeps the test
// independent of the time zone.
test('a range needs its kind and the kind its range; it goes as local midnights', () => {
  const range = { limit: 10, startDate: '2026-03-01', endDate: undefined };
  expect(faultOf(range)).toBe('Vui lòng chọn loại thời gian!');
  expect(faultOf({ limit: 10, type_date: 'exp_insurance_at' })).toBe('Vui lòng chọn từ ngày đến ngày!');
  expect(faultOf({ ...range, type_date: 'exp_insurance_at' })).toBeUndefined();
  expect(queryOf(range)).toEqual({ limit: 10, startDate: new Date(2026, 2, 1).getTime(), endDate: '' });
});
