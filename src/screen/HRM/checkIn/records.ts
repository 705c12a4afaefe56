import { checkInOutStatusDay, checkInOutV2, type TimekeepingScanRecord } from '@/api/hr/timekeeping';
import { recordKind } from '@/components/data/records/kinds';
import { clockOf } from '@/features/checkIn/punches';
import { nowDate } from '@/utils/dateTexts';

/** Scans hold the clock of the office, even where they are marked as UTC. */
export const timeOfScan = ({ ScanTime = '' }: TimekeepingScanRecord) => ScanTime.replace(/Z$/, '');

/** One too many does no harm, a missing one does: where the list does not come, it is sent again. */
export const punch = recordKind(
  {
    name: 'punch',
    subApp: 'HRM',
    make: checkInOutV2,
    about: ({ CheckInOut }) => CheckInOut,
    stamps: ['Note', 'FileName', 'WifiCode', 'MacAddressID'],
  },
  async ({ emp_code }) => (await checkInOutStatusDay({ emp_code, day: nowDate() }).catch(() => undefined))?.data,
  {
    newBy: timeOfScan,
    shown: ({ CheckInOut }) => ({ CheckInOut: Number(CheckInOut) }),
    keyOf: ({ ScanTime }) => ScanTime,
    tell: (scan) => clockOf(scan) ?? '',
  },
);
