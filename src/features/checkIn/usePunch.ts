import type { Making } from '@/api/client/engine';
import {
  checkInOut,
  checkInOutStatusDay,
  checkInOutV2,
  type CheckInOutRequest,
  type TimekeepingScanRecord,
} from '@/api/hr/timekeeping';
import { recordKind } from '@/components/data/records/kinds';
import { StoredEarlier, useMake } from '@/components/data/records/make';
import { momentOf, nowDate } from '@/utils/dateTexts';
import { clockOf } from './punches';

/** Scans hold the clock of the office, even where they are marked as UTC. */
const timeOfScan = ({ ScanTime = '' }: TimekeepingScanRecord) => ScanTime.replace(/Z$/, '');

/** If the list of punches does not come, a punch is sent again: one too many does no harm, a missing one does. */
const punchOf = (subApp: 'HRM' | 'QOV', make: Making<[CheckInOutRequest]>) =>
  recordKind(
    {
      name: subApp === 'HRM' ? 'punch' : 'courierPunch',
      subApp,
      make,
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

const punches = { HRM: punchOf('HRM', checkInOutV2), QOV: punchOf('QOV', checkInOut) };

const isOld = (time: number) => Date.now() - time > 120_000;

/** Records that somebody comes or goes. */
export function usePunch(subApp: keyof typeof punches) {
  const make = useMake(punches[subApp]);

  /** Whether an earlier punch, whose answer was lost, has been found in place of this one, and is old. */
  const findsOld = (request: CheckInOutRequest) =>
    make([request]).then(
      ({ row }) => !!row && isOld(momentOf(timeOfScan(row)).valueOf()),
      (error) => {
        if (error instanceof StoredEarlier && isOld(error.at)) return true;
        throw error;
      },
    );

  return async (request: CheckInOutRequest) => {
    // The last check-out ends the day: who leaves much later than the one that was found needs another.
    if ((await findsOld(request)) && request.CheckInOut === 1) await make([request]);
  };
}
