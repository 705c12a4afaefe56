/*
 * Drives the handover screens against the sandbox, from the form through the photos to the home,
 * and checks both what the user sees and what the sandbox has stored. Most of the flows lose,
 * delay or refuse an answer, or change the sandbox's data behind the open app. The sandbox starts
 * with one handover, so the first one made in a test gets id 2 and stands at the front of the
 * list. Photos carry a side: type 1 for the sender, type 2 for the one who takes the vehicle.
 */
import { people } from '@sandbox/cast';
import { isOf, loseAnswer, loseAnswers, silence } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { UploadImageBill } from '@/api/common/uploads';
import { getDetailedDriverAPI } from '@/api/transport/drivers';
import {
  addVehicleHandoverAPI,
  getVehicleHandoverId,
  updateVehicleHandoverAPI,
} from '@/api/transport/vehicleHandovers';
import { startFollowUps } from '@/app/followUps';
import { allDoubts } from '@/components/data/records/doubts';
import { goneMeanwhile } from '@/components/data/useChange';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { outbox } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';
import { duePhotos } from './duePhotos';
import { plateInCode } from './plate';

/**
 * Read anew at each call, so that a check sees the list as it is then. The newest handover comes
 * first.
 */
const handovers = () => sandbox.data.transport.handovers;

/**
 * Needs the photo screen to be open. Each photo must be shown before the next side is pressed, and
 * the text at the end confirms that the set was accepted, not that it has been uploaded: it
 * appears with the line down too.
 */
async function takePhotos() {
  for (const side of ['Trước xe', 'Sau xe', 'Bên trái xe', 'Bên phải xe']) {
    await press(side);
    await press('Chọn ảnh');
    await screen.findByLabelText(`Xem ảnh ${side}`);
  }
  await press('Hoàn tất');
  await press('Đồng ý');
  await screen.findByText('Chụp ảnh thành công');
}

// In the second case the line break does not end the plate: "51H-123.45\nLoại" loses its signs and
// the "ạ", which gives "51H12345Loi", and then "Loi" is cut. In the third the label is decomposed
// and is found only after normalising, while "Hino" stays because no rule removes it. A code
// without the label names no plate.
test.each([
  ['Xe 1 Biển số xe: 51H-123.45 Loại xe: tải', '51H12345'],
  ['Biển số xe: 51H-123.45\nLoại xe: tải', '51H12345'],
  ['Biển số xe: 51h-123.45\nHino 5'.normalize('NFD'), '51h12345Hino'],
  ['51H12345', undefined],
])('the code %j names the plate %s', (code, plate) => expect(plateInCode(code)).toBe(plate));

test('a vehicle goes only to a driver who has none, and the sender can take that back', async () => {
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Bàn giao xe/);
  await pick('Chi nhánh', /Hồ Chí Minh/);
  await pick('Tài xế', /NV0123/);
  await screen.findByText('Tài xế đang quản lý xe khác');
  // Leaves the list without a choice, so the form still lacks a driver when it is sent.
  pressBack();
  await press('Bàn giao');
  await screen.findByText('Vui lòng chọn tài xế');

  await press(/Quản lý đội xe/, 'radio');
  await pick(/Quản lý đội xe/, /NV0152/);
  await press('Bàn giao');
  // The sender is led to the photos of the new handover, with type 1 for the sender's side.
  await waitFor(() => expect(currentRoute()?.params).toEqual({ id: 2, isHome: true, type: 1 }));
  expect(handovers()[0]).toMatchObject({ vehicle_id: 301, from_user_id: 151, to_user_id: 152, typeHandover: 2 });

  // Leaves without taking photos, which makes the home ask for them.
  act(navigationGoBack);
  await screen.findByText('Chưa có ảnh xe');
  sandbox.answer(getVehicleHandoverId, silence); // its photos are not due any more, whether the service tells or not
  await press('Hủy lệnh bàn giao xe');
  // Without a reason the order is not taken back; the second press, after typing, goes through.
  await press('Hủy lệnh');
  await screen.findByText('Vui lòng nhập lý do từ chối');
  await type('Nhập lý do hủy lệnh bàn giao xe', 'Nhầm người');
  await press('Hủy lệnh');
  await screen.findByRole('button', { name: /Chi tiết xe/ });
  expect(handovers()[0]).toMatchObject({ status: 'H', reason: 'Nhầm người' });
  await waitFor(() => expect(screen.queryByText('Chưa có ảnh xe')).toBeNull());
});

test('a vehicle that a colleague has given to somebody else meanwhile is not handed over by its last driver', async () => {
  const vehicle = sandbox.data.transport.vehicles.find(({ id }) => id === 301)!;
  // Any other vehicle that has a user will do: its users are lent to vehicle 301 to play the
  // colleague's change.
  const { users } = sandbox.data.transport.vehicles.find((one) => one.id !== 301 && one.users.length > 0)!;
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Bàn giao xe/);
  await press(/Quản lý đội xe/, 'radio');
  await pick('Chi nhánh', /Hồ Chí Minh/);
  await pick(/Quản lý đội xe/, /NV0152/);
  // Changed after everything was picked, so the form still believes that the vehicle is the
  // driver's own when it is sent.
  Object.assign(vehicle, { users, user_handle_id: users[0]!.id });
  await press('Bàn giao');
  await screen.findByText(goneMeanwhile);
  // Still the one handover from the start: nothing was made.
  expect(handovers()).toHaveLength(1);
});

test('a driver of whom it is not known whether they have a vehicle gets none', async () => {
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Bàn giao xe/);
  await pick('Chi nhánh', /Hồ Chí Minh/);
  // Set before the driver is picked, because picking is what asks whether they have a vehicle.
  sandbox.answer(getDetailedDriverAPI, silence);
  await pick('Tài xế', /NV0123/);
  await screen.findByText(commonFailure);
  // The unanswered driver was not taken into the form, so it asks for one again.
  await press('Bàn giao');
  await screen.findByText('Vui lòng chọn tài xế');
});

test('only the vehicle of the plate in the field is taken, and only once', async () => {
  const [first, second] = [7, 23].map((place) => sandbox.data.transport.vehicles[place]!);
  openScreen('AddVehicle', { user_id: people.demo.id });
  await fill('Nhập BSX hoặc quét QR', first!.license_plate!);
  await screen.findByText(first!.license_plate_short!);

  // The field now names the second vehicle while the first is the one last found. Pressing at once
  // must not take the first, so the list still has its single handover once the second is shown.
  await type('Nhập BSX hoặc quét QR', second!.license_plate!);
  await press('Hoàn tất');
  await screen.findByText(second!.license_plate_short!);
  expect(handovers()).toHaveLength(1);

  // The second visit presses the same button on the same form and must arrive at the photos of
  // handover 2 again, without making a third.
  for (let visit = 0; visit < 2; visit++) {
    await press('Hoàn tất');
    await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'ImageVehicle', params: { id: 2, type: 2 } }));
    act(navigationGoBack);
  }
  // Newest first: the vehicle just taken, then 332 from the handover that was there at the start.
  expect(handovers().map(({ vehicle_id }) => vehicle_id)).toEqual([second!.id, 332]);
});

test('a refused rejection keeps its reason', async () => {
  sandbox.reply(updateVehicleHandoverAPI, { success: false, message: 'Lệnh đã bị hủy' });
  openScreen('DetailsVehicleHandover', { id: 1 }, { as: 'coordinator' });
  await screen.findByLabelText('Xem ảnh 4');
  await press('Từ chối');
  await type('Nhập lý do từ chối nhận xe', 'Xe móp cửa');
  await press('Từ chối');
  await screen.findByText('Lệnh đã bị hủy');
  // The typed reason is still in its field, so the user can send it again without retyping.
  expect(screen.getByDisplayValue('Xe móp cửa')).toBeVisible();
});

test('what was accepted is neither accepted again nor rejected', async () => {
  openScreen('DetailsVehicleHandover', { id: 1 }, { as: 'coordinator' });
  await screen.findByLabelText('Xem ảnh 4');
  for (let visit = 0; visit < 2; visit++) {
    await press('Đồng ý'); // the service would refuse a second answer
    await waitFor(() => expect(currentRoute()?.name).toBe('ImageVehicle'));
    act(navigationGoBack);
  }
  // Once accepted, the handover no longer offers a rejection.
  expect(screen.queryByRole('button', { name: 'Từ chối' })).toBeNull();
});

test.each([
  ['again', false],
  ['still down', true],
])('a vehicle that was taken without an answer gets its photos from the home, with the line %s', async (_, isDown) => {
  const vehicle = sandbox.data.transport.vehicles[7]!;
  openScreen('AddVehicle', { user_id: people.demo.id });
  await fill('Nhập BSX hoặc quét QR', vehicle.license_plate!);
  await screen.findByText(vehicle.license_plate_short!);
  // The sandbox stores the handover but the app does not hear of it, and the line stays down until
  // `mend` is called.
  const mend = loseAnswer(addVehicleHandoverAPI, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  if (!isDown) mend();

  // Plays a new start of the app: the screen is gone, and the follow-ups are started before the
  // home opens, so only what was kept can lead to the photos.
  screen.unmount();
  startFollowUps();
  openScreen('MainTabDriver');
  await press('Chụp ảnh xe');
  await takePhotos();
  // With the line down the four photos wait in the outbox. They are checked there first, then the
  // line is mended and the outbox told to try again.
  if (isDown) {
    await waitFor(() => expect(outbox.held()).toHaveLength(4));
    mend();
    outbox.retry();
  }
  await waitFor(() => expect(handovers()[0]!.imgs?.map(({ type }) => type)).toEqual([2, 2, 2, 2]));
  // Once the photos are stored, no doubt about the handover may be left behind.
  expect(allDoubts()).toEqual([]);
});

test.each([
  ['slow answer', 'leaves before it comes'],
  ['quick answer', 'leaves the photos'],
])('a %s: who %s finds the way to the photos on the home, until they are taken', async (speed) => {
  let arrive = () => {};
  // The promise runs its function at once, so `arrive` is the real resolver before anything can
  // call it.
  const arrived = new Promise<void>((resolve) => (arrive = resolve));
  const vehicle = sandbox.data.transport.vehicles[7]!;
  openScreen('MainTabDriver');
  act(() => navigate('AddVehicle', { user_id: people.demo.id }));
  await fill('Nhập BSX hoặc quét QR', vehicle.license_plate!);
  await screen.findByText(vehicle.license_plate_short!);
  if (speed === 'slow answer') {
    // The former `fetch` is kept before it is replaced, since the new one passes requests on to
    // it. Only the request that makes the handover waits.
    const { fetch } = sandbox;
    sandbox.fetch = async (request) => {
      if (isOf(addVehicleHandoverAPI, request)) await arrived;
      return fetch(request);
    };
    // Not awaited, because the form has to be left while the answer is still held back. The
    // progress bar shows that sending has begun.
    void press('Hoàn tất');
    await screen.findByRole('progressbar');
    act(navigationGoBack);
    arrive();
  } else {
    await press('Hoàn tất');
    await waitFor(() => expect(currentRoute()?.name).toBe('ImageVehicle'));
    act(() => navigate('MainTabDriver'));
  }

  await press('Chụp ảnh xe');
  expect(currentRoute()).toMatchObject({ name: 'ImageVehicle', params: { id: 2, type: 2 } });
  await takePhotos();
  await waitFor(() => expect(handovers()[0]!.imgs).toHaveLength(4));
  expect(screen.queryByText('Chưa có ảnh xe')).toBeNull();
});

test.each([
  ['P', true],
  ['C', true],
  ['R', false],
  ['H', false],
])('the sender of a handover that is %s by now is asked for its photos: %s', async (status, isAsked) => {
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Bàn giao xe/);
  await press(/Quản lý đội xe/, 'radio');
  await pick('Chi nhánh', /Hồ Chí Minh/);
  await pick(/Quản lý đội xe/, /NV0152/);
  await press('Bàn giao');
  await waitFor(() => expect(currentRoute()?.name).toBe('ImageVehicle'));
  // Set in the sandbox while the photo screen is open, so the home has to learn the status from
  // the service.
  Object.assign(handovers()[0]!, { status });
  act(() => navigate('MainTabDriver'));
  // Waits for the vehicle's block, so that a missing request for photos is not just a home that
  // has yet to load.
  await screen.findByText(/Chi tiết xe|Hủy lệnh bàn giao xe/);
  if (isAsked) await screen.findByText('Chưa có ảnh xe');
  else await waitFor(() => expect(screen.queryByText('Chưa có ảnh xe')).toBeNull());
});

test.each([
  ['still finds the way to its photos', false],
  ['is not asked for photos that are on their way', true],
])('who hears from a new form that a vehicle was taken then %s', async (_, hasPhotos) => {
  const vehicle = sandbox.data.transport.vehicles[7]!;
  // Opens a new form each time, so the second call does not build on the state of the first form.
  const take = async () => {
    act(() => navigate('AddVehicle', { user_id: people.demo.id }));
    await fill('Nhập BSX hoặc quét QR', vehicle.license_plate!);
    await screen.findByText(vehicle.license_plate_short!);
    await press('Hoàn tất');
  };
  openScreen('MainTabDriver');
  const mend = loseAnswer(addVehicleHandoverAPI, { staysDown: true });
  await take();
  await screen.findByText(commonFailure);
  act(navigationGoBack);
  if (hasPhotos) {
    await press('Chụp ảnh xe');
    await takePhotos();
    await waitFor(() => expect(outbox.held()).toHaveLength(4));
  }
  mend();
  // Uploads stay unanswered from here on, which keeps the photos on their way while the result is
  // checked.
  sandbox.answer(UploadImageBill, silence);
  await take();
  await screen.findByText(/đã được ghi nhận/);
  act(navigationGoBack);
  if (hasPhotos) {
    // Photos that are on their way are not noted as due a second time.
    expect(duePhotos()).toEqual([]);
  } else {
    await press('Chụp ảnh xe');
    expect(currentRoute()?.params).toMatchObject({ id: handovers()[0]!.id, type: 2 });
  }
});

test('a sender whose answer was lost goes on to the photos', async () => {
  loseAnswers(addVehicleHandoverAPI);
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Bàn giao xe/);
  await press(/Quản lý đội xe/, 'radio');
  await pick('Chi nhánh', /Hồ Chí Minh/);
  await pick(/Quản lý đội xe/, /NV0152/);
  await press('Bàn giao');
  // Although the answer was lost, the stored handover was found, and its id 2 leads to the photos.
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'ImageVehicle', params: { id: 2, type: 1 } }));
});

test('a vehicle whose lost handover was taken back is handed over anew', async () => {
  openScreen('MainTabDriver', undefined, { as: 'driver' });
  await press(/Bàn giao xe/);
  await press(/Quản lý đội xe/, 'radio');
  await pick('Chi nhánh', /Hồ Chí Minh/);
  await pick(/Quản lý đội xe/, /NV0152/);
  const mend = loseAnswer(addVehicleHandoverAPI, { staysDown: true });
  await press('Bàn giao');
  await screen.findByText(commonFailure);
  mend();
  // The form is left and the home loads again, now with the line mended, so it finds the stored
  // handover and offers to take it back.
  pressBack();
  await press('Thử lại');
  await press('Hủy lệnh bàn giao xe');
  await type('Nhập lý do hủy lệnh bàn giao xe', 'Nhầm xe');
  await press('Hủy lệnh');
  await screen.findByRole('button', { name: /^ ?Bàn giao xe/ });
  await waitFor(() => expect(screen.queryByText('Chưa có ảnh xe')).toBeNull());
  await press(/Bàn giao xe/);
  // Nothing is picked this time: the form must still hold the receiver from before, and must make
  // a new handover instead of settling for the one called off.
  await press('Bàn giao');
  await screen.findByText('Bàn giao xe thành công');
  // From the newest: the handover made anew, the one taken back, and the one from the start.
  expect(handovers().map(({ status }) => status)).toEqual(['P', 'H', 'P']);
});
