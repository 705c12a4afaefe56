/*
 * Feeds network states to `readWifi` through `NetInfo.refresh`, one answer per case, and compares
 * the readings that come out.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import { readWifi } from '.';

const on = (ssid: string | null, bssid: string | null) => ({
  type: 'wifi',
  isConnected: true,
  details: { ssid, bssid },
});
/**
 * Also what a nameless access point gives: with a null name even the real address `a:b:c:d:e:f` is
 * dropped. The reverse does not hold, as `Kho` keeps its name when only the address is a
 * placeholder.
 */
const unnamed = { connected: true, ssid: '', bssid: '' };
const none = { connected: false, ssid: '', bssid: '' };

test.each([
  ['a network', on('Kho', 'a:b:c:d:e:f'), { connected: true, ssid: 'Kho', bssid: 'a:b:c:d:e:f' }],
  ['placeholders, for lack of the permission', on('<unknown ssid>', '02:00:00:00:00:00'), unnamed],
  ['a placeholder for the access point', on('Kho', '02:00:00:00:00:00'), { ...unnamed, ssid: 'Kho' }],
  ['an access point without a name', on(null, 'a:b:c:d:e:f'), unnamed],
  ['mobile data', { type: 'cellular', isConnected: true, details: {} }, none],
])('the system tells of %s', async (_, state, reading) => {
  jest.mocked(NetInfo.refresh).mockResolvedValueOnce(state as NetInfoState);
  expect(await readWifi()).toEqual(reading);
});

test('a reading that fails is no network', async () => {
  jest.mocked(NetInfo.refresh).mockRejectedValueOnce(new Error('no service'));
  expect(await readWifi()).toEqual(none);
});
