import * as Speech from 'expo-speech';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';

jest.mock('expo-speech', () => ({
  speak: jest.fn(),
  getAvailableVoicesAsync: async () => [
    { identifier: 'en', language: 'en-US' },
    { identifier: 'vi', language: 'vi-VN' },
  ],
}));

test('a hint waits until the one before has been spoken, and gives way to a newer one', async () => {
  const { bills } = sandbox.data.express;
  const { calls } = jest.mocked(Speech.speak).mock;
  const field = 'Nhập mã DO hoặc phiếu gửi';
  openScreen('SortBillQOX');
  for (const { code } of [bills[0]!, bills[1]!, bills[2]!]) {
    await fill(field, code);
    await waitFor(() => expect(screen.getByLabelText(field).props.value).toBe(''));
  }
  await waitFor(() => expect(calls).toMatchObject([['Tuyến Quận Bình Thạnh', { voice: 'vi', rate: 0.6 }]]));

  expect(screen.getByText(bills[0]!.code)).toBeVisible();

  calls[0]![1]!.onDone!();
  await waitFor(() => expect(calls[1]?.[0]).toBe('Tuyến Quận Phú Nhuận'));
  calls[1]![1]!.onDone!();
});
