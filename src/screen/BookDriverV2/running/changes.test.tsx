import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { updateIncurredTransportTrip } from '@/api/transport/loadReports';

testChanges({
  'goods to take along': {
    change: updateIncurredTransportTrip,
    stored: () => sandbox.data.transport.incurredLoads[1]!,
    open: () => {
      openScreen('IncurredTransportTrips');
      return screen.findByText('1.200,5');
    },
    send: () => press('Xác nhận'),
    success: 'Cập nhật thành công',
    becomes: { status: 'C' },
    standing: { total_amt: 900 },
  },
});
