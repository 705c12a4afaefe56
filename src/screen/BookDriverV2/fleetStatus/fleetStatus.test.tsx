/*
 * Checks the fleet status screens, first through their pure helpers and then as whole screens
 * against a sandbox that answers the transport requests. The screen tests set a reply, open a
 * route, act through the visible texts and read the result from the screen or from the recorded
 * queries. Several change the reply halfway, so the order of reply, action and expectation matters
 * in them.
 */
import { setClock, watchVisits } from '@test/clock';
import { currentRoute, logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { empty, pick, press, pressBack, type } from '@test/user';
import { render, screen, waitFor } from '@testing-library/react-native';
import { getdsbHookStatus, getVehicleByHook, getVehicleStatus } from '@/api/transport/fleetStatus';
import { App } from '@/app/App';
import { DRIVER_AUTH, DRIVER_USER_DATA_KEY } from '@/constants/storageKeys';
import { stateAt } from '@/navigation/stateAt';
import { forget } from '@/platform/keyValue';
import { suggestionsFor, withPlate } from './plateSearch';
import { dwellText, loadBand } from './vehicleWork';

// The overnight test moves the clock, which must not carry over into the test after it.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// The limits belong to the upper band: 5000 of 10,000 kg is exactly 50% and no longer '<50%'.
// Weights may come as text. An absent load counts as 0, but a capacity of 0 or none gives no band.
test.each([
  [4999, 10_000, '<50%'],
  ['5000', 10_000, '50 - 75%'],
  [7500, 10_000, '75 - 95%'],
  [9500, 10_000, '>= 95%'],
  [undefined, 10_000, '<50%'],
  [100, 0, undefined],
  [0, undefined, undefined],
])('%s of %s kg is %s', (current_dimension_weight, weight, text) => {
  expect(loadBand({ id: 1, weight, trips: [{ current_dimension_weight }] })?.text).toBe(text);
});

// From 08:00:00 to 10:05:59 are 125 minutes and 59 seconds; the seconds are dropped, which leaves
// 2 hours and 5 minutes.
test('a stay counts whole minutes, from a check-in only', () => {
  const now = Date.parse('2025-03-05T10:05:59Z');
  expect(['2025-03-05T08:00:00Z', null].map((time) => dwellText(time, now))).toEqual(['2 giờ 5 phút', undefined]);
});

// ' 5' suggests where '5' does not, because the length is taken before trimming. 'hino' suggests
// by the vehicle's name but finds nothing, since only a plate can be searched for.
test.each([
  ['5', [], undefined],
  [' 5', [2], undefined],
  ['50d-1 ', [2], 2],
  ['50D1', [2], 2],
  ['hino', [2], undefined],
])('"%s" suggests %j and finds %s', (query, suggested, found) => {
  // The first vehicle has neither plate nor name and must not turn up for any of the queries.
  const vehicles = [{ id: 1 }, { id: 2, license_plate: '50D-1', license_plate_short: '50D1', vehicle_name: 'Hino' }];
  expect(suggestionsFor(query, vehicles).map(({ id }) => id)).toEqual(suggested);
  expect(withPlate(query, vehicles)?.id).toBe(found);
});

test('a plate is not called unknown because the list has failed', async () => {
  let asked = 0;
  sandbox.answer(getVehicleByHook, () => (asked++, new Response('', { status: 500 })));
  openScreen('VehicleDashboardV2');
  // Lets the request made on opening go out before the search, so that the search meets a list
  // that is already being loaded.
  await waitFor(() => expect(asked).toBe(1));
  await type('Nhập biển số xe (VD: 50D-1)', '50D-1');
  await press('TÌM');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');

  // Now the list does come, without vehicles, and only then may the plate be called unknown.
  sandbox.reply(getVehicleByHook, { success: true, data: { data: [] } });
  await press('TÌM');
  await screen.findByText('Không tìm thấy xe với biển số này');
});

test('a refused list of plates leaves a manager without a transport login where they are', async () => {
  sandbox.answer(getVehicleByHook, () => Response.json({ message: 'Không có quyền' }, { status: 401 }));
  logInAs();
  // Has to follow logInAs and precede the render, so that the app starts with a user but without
  // the driver's keys.
  forget([DRIVER_AUTH, DRIVER_USER_DATA_KEY]);
  render(<App start={stateAt('QOV', 'VehicleDashboardV2')} />);
  await type('Nhập biển số xe (VD: 50D-1)', '50D-1');
  await press('TÌM');
  await screen.findByText('Không có quyền');
  expect(currentRoute()?.name).toBe('VehicleDashboardV2');
});

test('a cleared choice travels empty, failed counts leave the old ones, and a tile takes the choices along', async () => {
  openScreen('DashboardXe');
  const total = await screen.findByText(String(sandbox.data.transport.vehicles.length));
  // Recorded only from here on, after the first total is on screen, so the query made on opening
  // is not among them.
  const asked: object[] = [];
  sandbox.answer(getVehicleStatus, (query) => (asked.push(query), { success: false, message: 'Đang bảo trì' }));

  await press('Lọc');
  await pick('Nhóm xe', 'Đầu kéo');
  await empty('Nhóm xe');
  await press('Hoàn tất');
  const cleared = { groupName: '', group_id: '', typeName: '', type_id: '' };
  // The cleared fields are sent as '' and not left out. Page and limit are missing because
  // applying replaces the first question as a whole.
  await waitFor(() => expect(asked).toEqual([{ status_active: 0, ...cleared }]));
  expect(total).toHaveTextContent(String(sandbox.data.transport.vehicles.length));

  await press('Lọc');
  await pick('Loại xe', 'Đầu kéo 15 tấn');
  // Leaves the sheet without applying; the choice has to reach the list all the same.
  await pressBack();
  await press(/Đang vận chuyển/);
  // The second query recorded is already that of ListXe, so closing the sheet asked for nothing.
  // The tile's status 5 has replaced the filter's 0.
  await waitFor(() => expect(asked[1]).toMatchObject({ status_active: 5, type_id: 5, page: 1, limit: 10 }));
  expect(currentRoute()?.name).toBe('ListXe');
});

test.each([
  [
    'VehicleDashboardV2',
    (count: number) => sandbox.reply(getdsbHookStatus, { success: true, data: { vehicle_cont: count } }),
  ],
  [
    'DashboardXe',
    (total: number) => sandbox.reply(getVehicleStatus, { success: true, data: { data: [], page: { total } } }),
  ],
] as const)('%s, left open overnight, counts anew, and an absent count is not 0', async (route, count) => {
  // The clock is set before the screen opens, so that its first load belongs to the evening.
  setClock('2026-01-01T18:00');
  const comeBack = watchVisits();
  count(41);
  openScreen(route);
  await screen.findByText('41');
  // The reply holds a single count, so the other cards have none and must not claim 0.
  expect(screen.queryByText('0')).toBeNull();

  // The new reply has to be in place before the return, because coming back is what asks for it.
  count(57);
  jest.setSystemTime(new Date('2026-01-02T07:00'));
  comeBack();
  await screen.findByText('57');
});

test('a vehicle without a plate stands on the map under its own name', async () => {
  const { id } = sandbox.data.transport.vehicles[0]!;
  sandbox.reply(getVehicleStatus, { success: true, data: { data: [{ id, vehicle_name: 'Isuzu mới' }] } });
  openScreen('ListXe', { type: 1 });
  await press(/^Vị trí xe/);
  expect(await screen.findByLabelText('Xe Isuzu mới')).toBeVisible();
});
