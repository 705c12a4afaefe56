/*
 * Drives the monitor screens as a user would, with the answers of the transport operations
 * replaced through the sandbox. The cases follow a vehicle from the filter or dashboard to its
 * marker, its position sheet and its journey. Several hold an answer back, or let it fail, to
 * check that nothing of one vehicle shows up at another.
 */
import { currentRoute, inFront, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { empty, pick, press, pressBack, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import {
  checkOutEUP,
  getDetailVehicleRealtimeDSSHook,
  getDetailVehicleRealtimeEUP,
  getLogVehicleDSS,
} from '@/api/transport/vehiclePositions';
import { DEFAULT_MAP_POSITION } from '@/constants/settings';
import { subApps } from '@/constants/subApps';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { forget } from '@/platform/keyValue';
import { commonFailure } from '@/utils/messages';

/**
 * Functions, so that the data are read while a test runs and a change such as the removed plate
 * below is seen.
 */
const vehicle = (index: number) => sandbox.data.transport.vehicles[index]!;
const plate = (index: number) => vehicle(index).license_plate_short!;

test('a plate and its partner stay with their own location', async () => {
  openScreen('monitor');
  await press('Lọc');
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn biển số xe');
  await pick('Đối tác', 'EUP');
  await pick('Biển số xe', plate(0));
  await press('Hoàn tất');
  await screen.findByRole('button', { name: `Xe ${plate(0)}` });

  // The second vehicle is chosen but its answer lacks a longitude, so the search fails and the
  // first must stay on the map.
  await press('Lọc');
  await pick('Biển số xe', plate(2));
  sandbox.reply(checkOutEUP, { success: true, data: { lat: 10 } });
  await press('Hoàn tất');
  await screen.findByText('Không tìm thấy vị trí xe');
  await empty('Biển số xe');
  await pressBack();

  // The address repeats the number that was asked for, which shows whether the old plate or the
  // newly chosen one was sent. Status 0 also checks that a falsy code still gets its text.
  sandbox.answer(getDetailVehicleRealtimeEUP, ({ vehicleNo }) => ({
    success: true,
    data: [{ Address: `Nơi của ${vehicleNo}`, CarStatus: 0 }] as [object],
  }));
  await press(`Xe ${plate(0)}`);
  await screen.findByText(`Nơi của ${plate(0)}`);
  await screen.findByText('Xe đang hoạt động');
});

test('a vehicle without a plate goes by its name', async () => {
  Object.assign(vehicle(0), { license_plate_short: null, vehicle_name: 'Xe nâng 1' });
  openScreen('monitor');
  await press('Lọc');
  await pick('Đối tác', 'EUP');
  await pick('Biển số xe', 'Xe nâng 1');
  await press('Hoàn tất');
  await screen.findByRole('button', { name: 'Xe Xe nâng 1' });

  // Neither the record nor the answer holds a plate here, so the name is the last one left to use.
  sandbox.reply(checkOutEUP, { success: true, data: { lat: 10, lng: 106 } });
  act(() => navigate('MapViewDsb', { data: { id: vehicle(0).id, vehicle_name: 'Xe nâng 2' } }));
  await screen.findByRole('button', { name: 'Xe Xe nâng 2' });
});

test('a journey is drawn in order and listed in reverse, whatever single entries lack; an empty one replaces it', async () => {
  // One entry has its coordinates as text, one lacks a latitude, one has no time. The list must
  // keep all three, while the line leaves out the second.
  const items = [
    { La: '10.5', Lo: '106.25', L: 'Điểm A', T: '/Date(0)/' },
    { La: '', Lo: 106, L: 'Điểm B', T: '/Date(1)/' },
    { La: 11, Lo: 107, L: 'Điểm C' },
  ];
  // The answer is built anew at each call, so emptying `items` later changes what the second
  // request gets.
  sandbox.answer(getLogVehicleDSS, () => Response.json({ success: true, data: { items } }));
  openScreen('MapViewDsb', { data: vehicle(1) });
  await press(`Xe ${plate(1)}`);
  await press('Lịch sử hành trình');
  await pick('Khoảng thời gian', 'Hôm qua');
  await press('Hoàn tất');

  expect((await screen.findAllByText(/^Điểm/)).map((row) => row.children[0])).toEqual(['Điểm C', 'Điểm B', 'Điểm A']);
  expect(screen.getByTestId('line', { includeHiddenElements: true }).props.coordinates).toEqual([
    { latitude: 10.5, longitude: 106.25 },
    { latitude: 11, longitude: 107 },
  ]);

  // Back leads from the list to the form, which still holds its range and can be sent again at
  // once. The empty log comes back as an empty list, so the old line has to go. Hidden elements
  // are searched too, as otherwise a line that is merely covered would count as gone.
  await pressBack();
  items.length = 0;
  await press('Hoàn tất');
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(screen.queryByTestId('line', { includeHiddenElements: true })).toBeNull();
});

// Both requests get a 502 and must show the common failure, not the message for a vehicle or
// journey that was not found.
test.each([
  ['position', getDetailVehicleRealtimeDSSHook],
  ['journey', getLogVehicleDSS],
] as const)('a fault of the server does not read as a missing %s', async (asked, operation) => {
  sandbox.answer(operation as typeof getLogVehicleDSS, () => new Response('', { status: 502 }));
  openScreen('MapViewDsb', { data: vehicle(1) });
  await press(`Xe ${plate(1)}`);
  // The position is answered normally in this case, as its sheet holds the button to the history.
  if (asked === 'journey') {
    await press('Lịch sử hành trình');
    await pick('Khoảng thời gian', 'Hôm qua');
    await press('Hoàn tất');
  }
  await screen.findByText(commonFailure);
});

test('a vehicle that was left while it was looked for says nothing over the next one', async () => {
  // The executor of a promise runs at once, so the real resolver is in place before anyone calls
  // it.
  let answerLate = () => {};
  const late = new Promise<void>((resolve) => (answerLate = resolve));
  const asked = jest.fn();
  // The first vehicle waits and then gets an empty answer, which would raise the message of a
  // missing position. The second is answered straight away.
  sandbox.answer(checkOutEUP, async (_, id) => {
    asked();
    const isFirst = String(id) === String(vehicle(0).id);
    if (isFirst) await late;
    return { success: true, data: isFirst ? {} : { lat: 10, lng: 106, vehicleNo: plate(1) } };
  });
  openScreen('MapViewDsb', { data: vehicle(0) });
  // Leaving before the request is out would prove nothing.
  await waitFor(() => expect(asked).toHaveBeenCalled());
  act(() => navigate('MapViewDsb', { data: vehicle(1) }));
  await screen.findByRole('button', { name: `Xe ${plate(1)}` });
  // Released only when the second vehicle is on the map. Opening its sheet then gives a stray
  // message time to appear before the check.
  answerLate();
  await press(`Xe ${plate(1)}`);
  await screen.findByRole('heading', { name: 'Chi tiết vị trí xe' });
  expect(screen.queryByText('Không tìm thấy vị trí xe')).toBeNull();
});

test('who has left the monitor reads nothing of what it looked for', async () => {
  let answerLate = () => {};
  const late = new Promise<void>((resolve) => (answerLate = resolve));
  sandbox.answer(checkOutEUP, () => late.then(() => ({ success: true, data: {} })));
  openScreen('MainTabDriver', undefined, { as: 'fleetManager' });
  await press('Trực tuyến xe');
  await press('Lọc');
  await pick('Đối tác', 'EUP');
  await pick('Biển số xe', plate(0));
  await press('Hoàn tất');
  // The progress bar shows that the search is running when the screen is left.
  await screen.findByRole('progressbar');
  act(navigationGoBack);
  answerLate();
  // Opening the screen and its filter again gives the late answer time to do harm.
  await press('Trực tuyến xe');
  await press('Lọc');
  await screen.findByRole('combobox', { name: 'Đối tác' });
  expect(screen.queryByText('Không tìm thấy vị trí xe')).toBeNull();
});

test('a manager without a login to transport is offered one, and keeps the dashboard', async () => {
  // The login is dropped only after the dashboard is open, so the missing login is met on the map
  // alone. The dashboard's own drawer must still be in front until the login is pressed.
  openScreen('VehicleDashboardV2', undefined, { in: 'QOV' });
  await type('Nhập biển số xe (VD: 50D-1)', vehicle(0).license_plate!.toLowerCase());
  await act(() => forget(subApps.Driver.expiry.deletes));
  await press('TÌM');
  await screen.findByText(/Bạn cần đăng nhập/);
  expect(inFront()).toBe(subApps.QOV.drawer);
  await press('Đăng nhập');
  expect(currentRoute()?.name).toBe('LoginDriverV2');
});

test('each missing part of a position is replaced on its own', async () => {
  // The latitude given as text is kept, while the longitude of 0 counts as missing.
  openScreen('MapViewDetailDriver', { location: { lat: '10.5', lng: 0 }, license: '' });
  const marker = await screen.findByLabelText('Xe 50H-56789');
  expect(marker.props.coordinate).toEqual({ ...DEFAULT_MAP_POSITION, latitude: 10.5 });
});
