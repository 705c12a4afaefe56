/*
 * Describes the two rating forms to the shared form checks: the request that stores each, how to
 * open, fill and send it, and the message that ends it.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { addEvaluation } from '@/api/transport/evaluations';
import { navigate } from '@/navigation/ref';
import { newWarehouseRating } from './records';

testForms({
  'rating of drivers': {
    make: addEvaluation,
    open: async () => {
      openScreen('RatingDriver'); // which no longer offers a trip that is rated
      // The form is opened on top of the list, so there is a screen to go back to.
      await act(async () => navigate('DetailsRating', { data: sandbox.data.transport.trips[2]! }));
    },
    fill: () => screen.findByText('Câu hỏi 1:'),
    change: () => type('Nhập góp ý', 'Đến sớm'),
    send: () => press('Hoàn tất'),
    success: 'Đánh giá thành công',
    isOnlyOne: true,
  },
  'rating of a warehouse': {
    make: newWarehouseRating.make,
    // Coming through the list sets `isFinal`, hence a success message about the end of the trip.
    open: async () => {
      openScreen('WarehoureNotEval', { trip_id: 1 });
      await press(/KCT - /);
    },
    // The third question is the last. It starts as yes, so a comment is required before sending.
    fill: async () => {
      await screen.findByText('Câu hỏi 3:');
      await type('Nhập góp ý', 'Cổng hẹp');
    },
    send: () => press('Hoàn tất'),
    success: 'Kết thúc chuyến thành công',
    isNotListed: true,
  },
});
