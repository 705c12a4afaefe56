/*
 * Describes how the three kinds of trip are filled in, changed and sent, for a shared set of form
 * tests. Regular and inner trips are planned by a driver, whose own data comes filled in; the trip
 * for a booking is planned by a coordinator, who picks the vehicle by hand. Each entry pairs those
 * steps with the make record that the screen uses.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { goneMeanwhile } from '@/components/data/useChange';
import { navigate } from '@/navigation/ref';
import { newInnerTrip, newTrip, newTripOfBooking } from './records';

/**
 * Waits for a stop of the route, since the stops arrive after the pick and the later steps need
 * them.
 */
async function pickRoad() {
  await pick('Tuyến', 'Tân Bình - Quận 7 - Thủ Đức');
  await screen.findByText('Kho Quận 7');
}

const plan = { send: () => press('Hoàn tất'), success: 'Tạo mới thành công' };

/** A driver plans with their own vehicle. */
const drive = { ...plan, change: () => press('Xoá Kho Quận 7') };

testForms({
  'regular trip': {
    ...drive,
    make: newTrip(false).make,
    open: async () => {
      openScreen('TripList', {}, { as: 'driver' });
      await act(async () => navigate('AddTrip', {}));
    },
    // The driver's name has to be there before anything else is picked, because it is filled in by
    // a load and not by the test.
    fill: async () => {
      await screen.findAllByText(/Huỳnh Tấn Tài/);
      await pick('Nhóm tuyến', 'Nội đô TP. Hồ Chí Minh');
      await pickRoad();
    },
  },
  'inner trip': {
    ...drive,
    make: newInnerTrip.make,
    open: async () => {
      openScreen('TripInnerList', {}, { as: 'driver' });
      await press('Thêm mới');
    },
    // The group is not picked here: it is locked for a driver on an inner trip, so the test waits
    // until it is filled in.
    fill: async () => {
      await screen.findByText('Nội đô TP. Hồ Chí Minh');
      await screen.findAllByText(/Huỳnh Tấn Tài/);
      await pickRoad();
    },
  },
  'trip for a booking': {
    ...plan,
    make: newTripOfBooking.make,
    isOnlyOne: true,
    storedAgain: new RegExp(goneMeanwhile),
    open: async () => {
      const { details } = sandbox.data.transport.bookingDrafts[0]!;
      openScreen('WaitingBookIncurred', {}, { as: 'coordinator' });
      // The stops travel with the navigation, as this screen takes them from its route and not
      // from the booking it loads.
      await act(async () => navigate('AddTripIncurred', { booking_draft_id: 1, details }));
    },
    // No driver is picked by hand; agreeing to the vehicle is the last step.
    fill: async () => {
      const plate = sandbox.data.transport.vehicles[0]!.license_plate_short!;
      await pick('Nhóm tuyến', 'Nội đô TP. Hồ Chí Minh');
      await pick('Tuyến', 'Tân Bình - Quận 7 - Thủ Đức');
      await press('Biển số xe', 'combobox');
      await fill('Nhập biển số xe', plate);
      await press(plate, 'radio');
      await press('Đồng ý');
    },
    // Another route is picked instead of a stop removed, because stops that come from the booking
    // have no remove button.
    change: () => pick('Tuyến', 'Vòng Thủ Đức - Sóng Thần'),
  },
});
