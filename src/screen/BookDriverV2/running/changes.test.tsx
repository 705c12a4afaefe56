/*
 * Runs the shared change tests on two edits: the trailer of a trip and the confirming of an
 * incurred load. Each case gives the API call, the stored record, the presses that lead to it and
 * the fields expected afterwards.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { updateIncurredTransportTrip } from '@/api/transport/loadReports';
import { changeTrailer } from '@/api/transport/trips';

/**
 * A function, so each call reads the sandbox as it is then.
 */
const trip = () => sandbox.data.transport.trips.find(({ id }) => id === 11)!;

const trailer = {
  change: changeTrailer,
  stored: trip,
  open: () => {
    openScreen('DetailTrip', { id: 11 }, { as: 'coordinator' });
    return press('Đổi Romooc');
  },
  send: () => press('Thay đổi'),
  success: 'Thay đổi romooc thành công',
};
/**
 * Touches the same fields as picking 401, but nothing edited in the case without a pick, hence
 * same there and elsewhere here.
 */
const theirs = { romooc_id: 402, romooc_number: '51R07788' };

testChanges({
  'another trailer': {
    ...trailer,
    edit: () => pick('Romooc', '51R04512'),
    becomes: { romooc_id: 401 },
    same: theirs,
  },
  'no other trailer': {
    ...trailer,
    // The plate appears once the trailer list has loaded; sending before that would throw.
    edit: () => screen.findByText(trip().romooc_number!),
    becomes: {},
    elsewhere: theirs,
  },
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
