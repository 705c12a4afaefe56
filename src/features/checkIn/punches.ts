import type { Id } from '@/api/client/engine';
import type { CheckInOutRequest, TimekeepingMonthRecord, TimekeepingScanRecord } from '@/api/hr/timekeeping';
import type { WifiReading } from '@/platform/wifi';
import { dayText } from '@/utils/dateTexts';
import { groupedBy } from '@/utils/groupedBy';

/** When somebody came and went on one day, "HH:mm:ss". A punch whose time cannot be read is an empty text. */
export type DayTimes = { checkIn?: string; checkOut?: string };

export const noTime = '--:--:--';

/** "bc:5e:6f:c2:1:f" is "BC-5E-6F-C2-01-0F" to the HR service. */
export const macOf = (bssid: string) =>
  bssid &&
  bssid
    .toUpperCase()
    .split(':')
    .map((part) => part.padStart(2, '0'))
    .join('-');

type Punch = { empCode: Id; isOut: boolean; deviceId: string; wifi: WifiReading; isMobileData: boolean };

export function punchRequest({ empCode, isOut, deviceId, wifi, isMobileData }: Punch): CheckInOutRequest {
  const isByWifi = !isMobileData && wifi.ssid !== '';
  return {
    emp_code: empCode,
    Note: isByWifi ? 'Check in out internet' : 'Check in out mobile data',
    FileName: isByWifi ? 'Wifi' : 'Internet',
    CheckInOut: isOut ? 1 : 0,
    Creater: empCode,
    DeviceCode: deviceId,
    WifiCode: wifi.ssid,
    MacAddressID: macOf(wifi.bssid),
    IsWFH: 1,
    MaTrangThai: 1,
    CheckInOutApp: isOut ? 1 : 0,
  };
}

/** Scans hold the clock of the office, even where they are marked as UTC: they are read as written. */
export const clockOf = (scan?: TimekeepingScanRecord) => scan && (scan.ScanTime?.match(/\d\d:\d\d:\d\d/)?.[0] ?? '');

/** The first check-in and the last check-out. */
export const timesOfScans = (scans: TimekeepingScanRecord[] = []): DayTimes => ({
  checkIn: clockOf(scans.find((scan) => scan.CheckInOut === false)),
  checkOut: clockOf(scans.filter((scan) => scan.CheckInOut === true).at(-1)),
});

/** The times of each day that has scans, by "YYYY-MM-DD". */
export function daysOfScans(scans: TimekeepingScanRecord[] = []) {
  const dayOf = ({ DayID }: TimekeepingScanRecord) => DayID?.slice(0, 10) ?? '';
  const days = groupedBy(scans, dayOf).filter(([day]) => day);
  return Object.fromEntries(days.map(([day, ofDay]) => [day, timesOfScans(ofDay)]));
}

/** The local times of a day, "YYYY-MM-DD", in the record of its month. */
export function timesInMonth(record: TimekeepingMonthRecord | undefined, day: string): DayTimes {
  const clock = (moment?: string | null) => (moment == null ? undefined : dayText(moment, 'HH:mm:ss'));
  const number = day.slice(8);
  return { checkIn: clock(record?.[`day_${number}_in`]), checkOut: clock(record?.[`day_${number}_out`]) };
}
