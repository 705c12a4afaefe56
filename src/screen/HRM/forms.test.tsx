/*
 * Describes two forms, a shift registration and a check-out, to the shared `testForms` helper.
 * Each entry names the request, the steps to open, fill and send the form, and the text that marks
 * success. The steps are functions, so nothing happens until the helper calls them.
 */
import dayjs from 'dayjs';

import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { pick, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { checkInOutV2 } from '@/api/hr/timekeeping';
import { newShift } from './shifts/records';

/** The last day of the month is still to come, or today. */
const lastDay = new RegExp(`, ${dayjs().daysInMonth()} Tháng`);

testForms({
  shift: {
    make: newShift.make,
    open: () => openScreen('DangkyCaLV'),
    fill: async () => {
      await press(lastDay);
      await press(lastDay);
      await pick(/Ca làm việc/, /CA1/);
    },
    // Swaps CA1 for CA2 and leaves the day as `fill` chose it.
    change: () => pick(/Ca làm việc/, /CA2/),
    send: () => press('Gửi yêu cầu'),
    changeStored: () => press('Gửi yêu cầu'),
    success: /hành công$/,
  },
  'check-out': {
    make: checkInOutV2,
    open: () => openScreen('MainTabHRM', { screen: 'CheckinV2' }),
    // Nothing is typed here: filling means waiting until the network's name is shown and no
    // progress bar is left, so that the press on the button does not come too early.
    fill: async () => {
      await screen.findByText('Wi-Fi: VAN-PHONG');
      await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    },
    send: () => press('Check out'),
    success: 'Checkout thành công! ✨',
  },
});
