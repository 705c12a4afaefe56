/*
 * Runs the shared form tests on what a driver sends during a trip: problems, check-ins, check-outs
 * and skipped stops. Three base objects hold what cases have in common, and each case spreads one
 * and adds how to open, fill, change or send its form. Trip 5 stands for regular trips and trip 6
 * for inner ones, whose screens differ.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { newProblem } from './problem';
import { arrivalAt, departureAt, skipAt } from './steps';

/**
 * The place is a position in details counted from 0, so stopOf(5, 2) is the third stop of trip 5.
 */
const stopOf = (trip: number, place: number) =>
  sandbox.data.transport.trips.find(({ id }) => id === trip)!.details[place]!;

/**
 * Waiting for the labelled preview keeps the test from sending before the photo is in the form.
 */
async function addPhoto(tile: string, shown: string) {
  await press(tile);
  await press('Chọn ảnh');
  await screen.findByLabelText(shown);
}

const openRegular = () => openScreen('DetailTrip', { id: 5 });
const openInner = () => openScreen('DetailTripInner', { id: 6 });

const problem = {
  make: newProblem.make,
  isOnlyOne: true,
  send: () => press('Bắt đầu'),
  success: 'Báo cáo sự cố thành công',
  whenStored: /Kết thúc sự cố/,
  hasUploads: true,
};

const arrival = {
  make: arrivalAt({ id: 0 }).make,
  isOnlyOne: true,
  hasUploads: true,
  // There is nothing to fill in, so this just waits for the trip to show. It finds all matches, as
  // a single-match query fails when several cards carry the button.
  fill: () => screen.findAllByText('Vào trạm'),
  send: () => press('Vào trạm'),
  success: 'Vào trạm thành công',
  whenStored: 'Đã đến',
};

const departure = {
  make: departureAt({ id: 0 }).make,
  isOnlyOne: true,
  hasUploads: true,
  change: () => type('Số ODO', '52001'),
  // The first press raises the question and the second agrees to it; without the second nothing is
  // sent.
  send: () => press('Hoàn tất').then(() => press('Đồng ý')),
};

testForms({
  'problem, regular trip': {
    ...problem,
    open: openRegular,
    fill: async () => {
      // The pattern accepts the button's text with or without a leading space.
      await press(/^ ?Sự cố/);
      await pick('Loại sự cố', 'Kẹt xe');
      await addPhoto('Thêm ảnh', 'Xem ảnh 1');
    },
    change: () => pick('Loại sự cố', 'Nổ lốp'),
    isKept: () => press(/^ ?Sự cố/),
  },
  'problem, inner trip': {
    ...problem,
    open: openInner,
    fill: async () => {
      await press(/^ ?Sự cố/);
      // On an inner trip the reason is typed, where a regular trip has a type to pick.
      await type('Nhập lý do sự cố', 'Ngập nước');
      await addPhoto('Thêm ảnh', 'Xem ảnh 1');
    },
    change: () => type('Nhập lý do sự cố', 'Cây đổ'),
    isKept: () => press(/^ ?Sự cố/),
  },
  'check-in past a stop, regular trip': {
    ...arrival,
    open: openRegular,
    // Earlier stops are still undone here, so checking in first asks whether they may be passed
    // by.
    send: () => press('Vào trạm').then(() => press('Đồng ý')),
  },
  'check-in past a stop, inner trip': {
    ...arrival,
    open: openInner,
    send: () => press('Vào trạm').then(() => press('Đồng ý')),
  },
  'check-out, regular trip': {
    ...departure,
    open: () => {
      // Has to come before the screen opens, so that the loaded trip already has the driver at
      // this stop. An existing check-in time is kept.
      stopOf(5, 2).checkin_time ??= new Date().toISOString();
      openRegular();
    },
    fill: async () => {
      await press('Rời trạm');
      await type('Số ODO', '52000');
      await type('Số SEAL', '12345');
    },
    success: 'Rời trạm thành công',
    whenStored: 'Đang đến',
  },
  'check-out with photos, inner trip': {
    ...departure,
    // Opens the check-out screen directly with parameters of the sort checkOutParams builds: the
    // last stop, with 602 and 603 as the undone stops already agreed to.
    open: () =>
      openScreen('CheckOutTripInner', { id: 604, idTrip: 6, idVehicle: 302, isFinal: true, agreed: [602, 603] }),
    fill: async () => {
      await type('Số ODO', '52000');
      // Several photos can be changed, and the first button belongs to the odometer, as the label
      // awaited at the end confirms.
      const [changesOdo] = await screen.findAllByRole('button', { name: 'Đổi ảnh' });
      await act(async () => void fireEvent.press(changesOdo!)); // the photo of an earlier try is still there
      await press('Chọn ảnh');
      await screen.findByLabelText('Xem ảnh Hình ảnh ODO');
    },
    success: 'Kết thúc chuyến thành công',
  },
  'skipped stop': {
    make: skipAt({ id: 0 }).make,
    isOnlyOne: true,
    open: openRegular,
    fill: async () => {
      fireEvent.press((await screen.findAllByRole('button', { name: 'Bỏ qua trạm' }))[0]!); // that of the next stop
      await type('Nhập lý do bỏ qua trạm dừng', 'Kho đóng cửa');
    },
    change: () => type('Nhập lý do bỏ qua trạm dừng', 'Đường ngập'),
    send: () => press('Gửi'),
    success: 'Bỏ trạm thành công',
    whenStored: '2 / 4 Trạm',
  },
});
