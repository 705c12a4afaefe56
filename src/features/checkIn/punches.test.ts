/*
 * Checks how a punch describes its network and how the two kinds of stored times become clock
 * texts. Scans keep the digits they were written with, while the month's record is turned into
 * local time, so the two must not share one way of reading.
 */
import { daysOfScans, punchRequest, timesInMonth } from './punches';

const office = { connected: true, ssid: 'Kho', bssid: 'bc:5e:6f:c2:1:f' };

// Mobile data decides over a Wi-Fi that is also connected: the second row changes the note and the
// file name, but still sends the network's name and address.
test.each([
  ['on Wi-Fi', office, false, ['Check in out internet', 'Wifi', 'Kho', 'BC-5E-6F-C2-01-0F']],
  ['by mobile data, on Wi-Fi', office, true, ['Check in out mobile data', 'Internet', 'Kho', 'BC-5E-6F-C2-01-0F']],
  ['without Wi-Fi', { connected: false, ssid: '', bssid: '' }, false, ['Check in out mobile data', 'Internet', '', '']],
])('a punch %s says where it comes from', (_, wifi, isMobileData, said) => {
  const { Note, FileName, WifiCode, MacAddressID } = punchRequest({
    empCode: 'NV1',
    isOut: false,
    deviceId: 'd',
    wifi,
    isMobileData,
  });
  expect([Note, FileName, WifiCode, MacAddressID]).toEqual(said);
});

test('scans are read as written, whatever their zone: the first check-in, the last check-out', () => {
  const scan = (DayID: string, CheckInOut: boolean, ScanTime: string) => ({ DayID, CheckInOut, ScanTime });
  expect(
    daysOfScans([
      scan('2026-04-10T00:00:00', false, '2026-04-10T06:55:00'),
      scan('2026-04-10T00:00:00', false, '2026-04-10T09:00:00'),
      scan('2026-04-11T00:00:00Z', true, '2026-04-11T12:00:00.000Z'),
      scan('2026-04-11T00:00:00Z', true, '2026-04-11T23:30:00.000Z'),
    ]),
  ).toEqual({ '2026-04-10': { checkIn: '06:55:00' }, '2026-04-11': { checkOut: '23:30:00' } });
});

// 01:02:03 UTC is expected as 08:02:03, which holds only where the tests run seven hours ahead of
// UTC.
test('a month is read in local time, and an empty value is no punch', () => {
  const record = { day_05_in: '2026-04-05T01:02:03Z', day_05_out: '' };
  expect(timesInMonth(record, '2026-04-05')).toEqual({ checkIn: '08:02:03', checkOut: '' });
});
