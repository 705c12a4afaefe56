/*
 * Describes the happiness vote to testForms: how the screen is opened, filled in and sent, and
 * which message tells of its success.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { press, type } from '@test/user';
import { happinessVote } from './records';

testForms({
  'vote on happiness': {
    make: happinessVote.make,
    open: () => openScreen('HappyNess'),
    fill: async () => {
      await press('Rất hài lòng', 'radio');
      await press('Đồng nghiệp', 'radio');
      await type('Ý kiến của bạn', 'Áo mưa');
    },
    send: () => press('Tiếp tục'),
    success: 'Thành công',
    isNotListed: true,
  },
});
