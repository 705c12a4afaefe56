/*
 * Checks what the sorting screen says and shows when hints arrive in turn, fail or overtake one
 * another. The mocked speak never ends an utterance by itself: a test ends one by calling the
 * onDone that was handed over with it, and so decides when the voice is free. Routes come from the
 * sandbox or from an answer the test holds back.
 */
import * as Speech from 'expo-speech';

import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { fetchRouterQOX } from '@/api/courier/expressDeliveries';

// Jest hoists this above the imports, so the screen gets the mock as well. Of the two voices the
// Vietnamese one has to be chosen, which the first test checks by voice 'vi'.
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
    // The field empties once a hint has come, so waiting here makes the hints arrive in the order
    // of the bills.
    await waitFor(() => expect(screen.getByLabelText(field).props.value).toBe(''));
  }
  // Three hints have come, yet one has been spoken, because its onDone has not been called.
  await waitFor(() => expect(calls).toMatchObject([['Tuyến Quận Bình Thạnh', { voice: 'vi', rate: 0.6 }]]));

  // A route is shown when its hint begins to be spoken, so the first code is still the one on
  // screen.
  expect(screen.getByText(bills[0]!.code)).toBeVisible();

  // Frees the voice. The next call is the hint of the third bill; the second one's was displaced
  // while it waited.
  calls[0]![1]!.onDone!();
  await waitFor(() => expect(calls[1]?.[0]).toBe('Tuyến Quận Phú Nhuận'));
  calls[1]![1]!.onDone!();
});

test('the hint of the last parcel does not stand for one whose lookup got no answer', async () => {
  const { bills } = sandbox.data.express;
  openScreen('SortBillQOX');
  await fill('Nhập mã DO hoặc phiếu gửi', bills[0]!.code);
  await screen.findByText('Tuyến Quận Bình Thạnh');
  // The request is lost after the first hint is on screen, so there is an old hint that could
  // wrongly remain.
  loseRequest(fetchRouterQOX);
  await fill('Nhập mã DO hoặc phiếu gửi', bills[1]!.code);
  await screen.findByText(bills[1]!.code);
  expect(screen.queryByText('Tuyến Quận Bình Thạnh')).toBeNull();
});

test('a hint that comes when the next parcel is in hand is shown with its code, and not spoken', async () => {
  const { bills } = sandbox.data.express;
  const { speak } = jest.mocked(Speech);
  // Calls left from the tests above would shift index 0 and spoil the count at the end.
  speak.mockClear();
  let answerFirst = () => {};
  const isDue = new Promise<void>((resolve) => (answerFirst = resolve));
  sandbox.answer(fetchRouterQOX, async ({ q }) => {
    // Holds back the first bill's answer until answerFirst is called, so that the second bill's
    // hint overtakes it.
    if (q === bills[0]!.code) await isDue;
    return { success: true, data: { audio: `Tuyến của ${q}` } };
  });
  openScreen('SortBillQOX');
  await fill('Nhập mã DO hoặc phiếu gửi', bills[0]!.code);
  await fill('Nhập mã DO hoặc phiếu gửi', bills[1]!.code);
  await screen.findByText(`Tuyến của ${bills[1]!.code}`);
  // Call 0 is the second bill's hint. Ending it first means that a busy voice cannot be why the
  // late hint stays unspoken.
  speak.mock.calls[0]![1]!.onDone!();
  answerFirst();
  await screen.findByText(`${bills[0]!.code}: Tuyến của ${bills[0]!.code}`);
  expect(screen.getByText(`Tuyến của ${bills[1]!.code}`)).toBeVisible();
  expect(speak).toHaveBeenCalledTimes(1);
});
