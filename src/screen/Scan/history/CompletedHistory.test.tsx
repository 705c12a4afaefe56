/*
 * Checks which queries the history sends: the default week first, then one for each return from
 * the filter.
 */
import dayjs from 'dayjs';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getListHistoryWH_QOV } from '@/api/courier/warehouseCodes';

// Fixes today at 10 March, so the default week runs from 3 to 10 March.
beforeEach(() => void jest.useFakeTimers({ now: dayjs('2024-03-10T09:00').valueOf() }));
afterEach(() => void jest.useRealTimers());

test('the last week is asked for, and then each filter that comes back, changed or not', async () => {
  const asked: object[] = [];
  // Answers are numbered, so the text X2 shows that the second one has arrived.
  sandbox.answer(
    getListHistoryWH_QOV,
    (query) => (asked.push(query), { ReturnCode: '200', Data: [{ value: `X${asked.length}` }] }),
  );
  // Holds no code or type: `toEqual` treats keys that are `undefined` as absent.
  const week = {
    ClientKey: 'mobileapp',
    StartDate: +dayjs('2024-03-03'),
    EndDate: +dayjs('2024-03-10'),
    CBPartner: 'NV0123',
  };

  openScreen('CompletedHistory', undefined, { as: 'demo' });
  await screen.findByText('X1');
  await press('Lọc');
  await pick('Loại XNK', 'Xuất kho trả hàng');
  await press('HOÀN TẤT');
  await screen.findByText('X2');
  await press('Lọc');
  await press('HOÀN TẤT');
  await waitFor(() => expect(asked).toEqual([week, { ...week, Type: 'WEG' }, { ...week, Type: 'WEG' }]));
});
