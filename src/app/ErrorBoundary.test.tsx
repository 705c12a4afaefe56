import { act, screen } from '@testing-library/react-native';

import { openScreen } from '@test/openScreen';
import { sent } from '@/platform/firebase/index.web';
import { showMessage, type Message } from '@/utils/messages';

test('a screen that cannot be drawn is reported once, and the user is offered a restart', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {}); // React tells of what a boundary has caught
  openScreen('DetailsListBags'); // without its bag

  expect(await screen.findByRole('button', { name: 'Khởi động lại' })).toBeOnTheScreen();
  expect(sent.filter((one) => 'error' in (one as object))).toEqual([
    {
      error: expect.any(TypeError),
      attributes: { event_datetime: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/) },
    },
  ]);
  log.mockRestore();
});

test('so is a layer above the screens', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  openScreen('FindBill');
  await screen.findByRole('button', { name: 'Quay lại' });
  act(() => showMessage({ text: 'Of no kind' } as Message));

  expect(await screen.findByRole('button', { name: 'Khởi động lại' })).toBeOnTheScreen();
  log.mockRestore();
});
