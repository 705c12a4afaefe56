import { letPass, setClock } from '@test/clock';
import { NoAnswer } from '@/utils/refusal';
import { forgetScans, lostScans, scanInto, settleScans, type Place } from './scans';

const day = 24 * 60;

test('a code on which the service fails is given up after a week, however often it is sent', async () => {
  setClock('2026-03-02T10:00:00');
  const put = jest.fn().mockRejectedValue(new NoAnswer({ status: 500 }));
  const place: Place = {
    name: 'bag',
    subApp: 'QOV',
    about: { kind: 'bag' },
    put,
    codes: async () => [],
    tellRefused() {},
  };
  await expect(scanInto(place, { code: 'KV1' })).rejects.toThrow(NoAnswer);
  letPass(6 * day);
  await settleScans(place);
  expect(put).toHaveBeenCalledTimes(3);
  expect(lostScans(place)).toEqual(['KV1']);
  letPass(2 * day);
  expect(lostScans(place)).toEqual([]);
  forgetScans(place);
});
