/*
 * Describes three changes to diary entry 2 for the shared change tests: editing its text,
 * confirming it, and closing it once it is confirmed. Each case names the request, the steps on
 * screen and the values expected afterwards.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { updateDetailedVehicleDiaryAPI } from '@/api/transport/vehicleDiary';

/**
 * Returns a function, so that the entry is looked up in the sandbox at the time of use and not
 * when this module loads.
 */
const entry = (id: number) => () => sandbox.data.transport.diary.find((one) => one.id === id)!;
const success = 'Cập nhật thành công';

/**
 * The driver's name comes from a second request after the entry, so waiting for it means that both
 * have arrived.
 */
const open = (id: number) => () => {
  openScreen('DetailedVehicleDiary', { id, isEdit: true });
  const { profile } = sandbox.data.transport.users.find((user) => user.id === entry(id)().driver_id)!;
  return screen.findByText(new RegExp(`- ${profile!.full_name}`));
};

testChanges({
  'diary entry': {
    change: updateDetailedVehicleDiaryAPI,
    stored: entry(2),
    open: open(2),
    edit: () => type('Diễn giải', 'Kẹt xe'),
    send: () => press('Lưu'),
    success,
    becomes: { desc: 'Kẹt xe' },
    elsewhere: { cost: 500_000, odo_end: 99_999_999 },
    same: { desc: 'Mưa lớn' },
    standing: { status: 'R' },
  },
  'diary entry that is confirmed': {
    change: updateDetailedVehicleDiaryAPI,
    stored: entry(2),
    open: open(2),
    send: () => press('Xác nhận').then(() => press('Đồng ý')),
    success,
    becomes: { status: 'R' },
    standing: { cost: 500_000 },
  },
  'confirmed diary entry': {
    change: updateDetailedVehicleDiaryAPI,
    stored: entry(2),
    // Closing starts from status R, which has to be set before the screen reads the entry.
    open: () => {
      entry(2)().status = 'R';
      return open(2)();
    },
    // The first press opens the question, the second one answers it with a button of the same
    // name.
    send: () => press('Chốt').then(() => press('Chốt')),
    success,
    becomes: { status: 'C' },
    standing: { cost: 500_000 },
  },
});
