/*
 * Checks how trips are asked for and shown, from the filter's query to the screens as the user
 * works them. The first test calls queryOf directly; the others open a screen and set the
 * service's answers through the sandbox. Leaving for another screen and going back stands for a
 * return.
 */
import dayjs from 'dayjs';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { empty, pick, press } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { getRoutingGroup, getRoutingRoad } from '@/api/transport/roads';
import { getTransportTrips } from '@/api/transport/trips';
import { getVehicleAPI, getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { queryOf } from './tripFilter';

test('days travel as their local midnights, and what was emptied as an empty text', () => {
  // A text without a zone is parsed as local time on both sides, so the expected numbers hold in
  // whatever zone the tests run.
  expect(queryOf({ created_from: '2026-03-01', created_to: '2026-03-05', status: undefined })).toEqual({
    created_from: dayjs('2026-03-01T00:00').valueOf(),
    created_to: dayjs('2026-03-05T00:00').valueOf(),
    status: '',
  });
});

const cancelled = { status: 'H', status_name: 'Đã hủy' };

// Inner trips keep the chosen status after a return, while the general list goes back to its bare
// query.
test.each([
  ['TripInnerList', { isInner: 'true' }, cancelled],
  ['TripList', { isAllTrip: 'false' }, {}],
] as const)('%s asks with %j, and after a return with %j', async (route, kind, onReturn) => {
  // Each query is recorded before the reply is given. The reply has no data, which brings up the
  // text for an empty list.
  const asked: object[] = [];
  sandbox.answer(getTransportTrips, (query) => (asked.push(query), { success: true }));
  openScreen(route);
  await screen.findByText('Không tìm thấy chuyến xe');

  await press('Lọc');
  await pick('Trạng thái chuyến', 'Đã hủy');
  await press('Hoàn tất');
  // The filtered request must be in before the screen is left, or the order of the three queries
  // would not be certain.
  await waitFor(() => expect(asked).toHaveLength(2));

  act(() => navigate('ActivityLog'));
  act(navigationGoBack);
  const first = { page: '1', limit: '10', ...kind };
  await waitFor(() => expect(asked).toEqual([first, { ...first, ...cancelled }, { ...first, ...onReturn }]));
});

test.each([
  ['Nhóm xe', ['Loại xe', 'Biển số xe']],
  ['Nhóm tuyến', ['Tuyến']],
])('another "%s" ends the choice of %j, an emptied one does not', async (parent, children) => {
  // One set of rows serves several lists, as each row carries its name under every property those
  // lists read.
  const rows = [1, 2].map((id) => {
    const name = `Số ${id}`;
    return { id, group_name: name, type_name: name, license_plate_short: name, routing_group_name: name };
  });
  const reply = { success: true, data: { data: rows } };
  sandbox.reply(getVehicleGroupAPI, reply);
  sandbox.reply(getVehicleTypeAPI, reply);
  sandbox.reply(getVehicleAPI, reply);
  sandbox.reply(getRoutingGroup, reply);
  sandbox.reply(getRoutingRoad, { success: true, data: { data: [{ id: 1, routing_road_name: 'Số 1' }] } });
  openScreen('TripInnerList');
  await press('Lọc');
  // The parent is picked first, because a later pick of it would clear its children.
  for (const field of [parent, ...children]) await pick(field, 'Số 1');
  await empty(parent);
  // The emptied parent no longer shows the name but its children do: two fields for the vehicle
  // group, one for the route group.
  expect(screen.getAllByText('Số 1')).toHaveLength(children.length);
  await pick(parent, 'Số 2');
  expect(screen.queryByText('Số 1')).toBeNull();
});

test('the trips stay when they are refused after a return', async () => {
  openScreen('TripList', undefined, { as: 'driver' });
  await screen.findByText('CX250001');
  // The refusal is set after the first load has shown its row, so it meets the request made on
  // return.
  sandbox.reply(getTransportTrips, { success: false, message: 'Hệ thống bận' });
  act(() => navigate('ActivityLog'));
  act(navigationGoBack);
  await screen.findByText('Hệ thống bận');
  expect(screen.getByText('CX250001')).toBeVisible();
});
