/*
 * Drives the kept codes through `scanInto` and `settleScans` against a mocked `put`, whose outcome
 * decides whether a code stays, is dropped or is told to the user. No kinds of place are
 * registered here, so no timer for a later try is set, and codes go out only when a test asks for
 * it. The maps of running and unnamed codes outlive a test, and `forgetScans` does not empty them,
 * so each test waits for its sends to end.
 */
import { letPass, setClock } from '@test/clock';
import { LOST_SCANS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { forgetScans, keptCodes, listenTo, lostScans, scanInto, settleScans, type Place } from './scans';

const place: Place = {
  name: 'bag',
  subApp: 'QOV',
  about: { kind: 'bag' },
  put: jest.fn(),
  codes: async () => [],
  tellRefused: jest.fn(),
};
const put = jest.mocked(place.put);
afterEach(() => forgetScans(place));

test('a code on which the service fails is given up after a week, however often it is sent', async () => {
  const day = 24 * 60;
  setClock('2026-03-02T10:00:00');
  put.mockRejectedValue(new NoAnswer({ status: 500 }));
  await expect(scanInto(place, { code: 'KV1' })).rejects.toThrow(NoAnswer);
  letPass(6 * day);
  await settleScans(place);
  // `scanInto` tries twice. The code is then kept, so `settleScans` sends it as a repeat, which
  // goes once.
  expect(put).toHaveBeenCalledTimes(3);
  expect(lostScans(place)).toEqual(['KV1']);
  // Eight days now count from the first scan: a new try keeps the old `at`, or the one on day six
  // would have begun another week.
  letPass(2 * day);
  expect(lostScans(place)).toEqual([]);
});

describe('many codes that were scanned without a line', () => {
  const codes = ['KV1', 'KV2', 'KV3', 'KV4', 'KV5', 'KV6', 'KV7', 'KV8'];
  beforeEach(() => {
    const scans = codes.map((code) => ({ code, at: Date.now(), isLost: true }));
    storage.keep(LOST_SCANS_KEY, { [place.name]: { about: place.about, scans } });
    jest.clearAllMocks();
  });

  test('leave some of it to their user, and go once each, whoever asks for them', async () => {
    let underWay = 0;
    let most = 0;
    put.mockImplementation(async () => {
      most = Math.max(most, ++underWay);
      // Holding each call open for a turn lets others start meanwhile, so that `most` can see them
      // overlap.
      await new Promise((resolve) => setTimeout(resolve));
      underWay--;
    });
    await Promise.all([settleScans(place), settleScans(place)]);
    expect(put.mock.calls.map(([{ code }]) => code).sort()).toEqual(codes);
    expect([most, lostScans(place)]).toEqual([3, []]);
  });

  test('wait for the next try when it breaks again', async () => {
    put.mockRejectedValue(new NoAnswer({}));
    await settleScans(place);
    // A failure without a status cuts the round off: three codes are on their way by then, and the
    // other five are not tried.
    expect(put).toHaveBeenCalledTimes(3);
    expect(lostScans(place).sort()).toEqual(codes);
  });

  test('are kept until they are named, also when they are refused: the app may end before', async () => {
    let goOn = () => {};
    const held = new Promise<void>((resolve) => (goOn = resolve));
    put.mockImplementation(async ({ code }) => {
      if (code !== 'KV1') return held;
      throw new Refusal('Đơn chưa được xác nhận', {});
    });
    const settled = settleScans(place);
    // KV1 has been refused by now, but the held codes are still running, so `nameRefused` puts its
    // message off.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(keptCodes(place)).toContain('KV1');
    expect(lostScans(place)).not.toContain('KV1'); // nothing sends it again
    goOn();
    await settled;
    // The naming runs in a timeout of its own after a code has ended, so it needs one more turn.
    await new Promise((resolve) => setTimeout(resolve));
    expect(place.tellRefused).toHaveBeenCalledWith('KV1', expect.anything());
    expect(lostScans(place)).toEqual([]);
    expect(put).toHaveBeenCalledTimes(codes.length);
  });

  test('are named together when a colleague has closed their place meanwhile', async () => {
    const closed = 'Mã xuất nhập kho đã đóng';
    put.mockImplementation(async ({ code }) => {
      throw new Refusal(code === 'KV3' ? 'Đơn chưa được xác nhận' : closed, {});
    });
    const leave = listenTo(place, () => {}); // a screen that has no list for them
    await settleScans(place);
    await new Promise((resolve) => setTimeout(resolve));
    leave();
    const told = jest.mocked(place.tellRefused).mock.calls.map(([refused, { message }]) => [refused, message]);
    // One message for each reason, in the order in which the reasons first came up: KV1 brings the
    // first, KV3 the second.
    expect(told).toEqual([
      ['KV1, KV2, KV4, KV5, KV6, KV7, KV8', closed],
      ['KV3', 'Đơn chưa được xác nhận'],
    ]);
    expect(lostScans(place)).toEqual([]);
  });
});
