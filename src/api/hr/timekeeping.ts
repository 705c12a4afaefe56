import { making, type Id } from '../client/engine';
import { saying, success } from '../client/rules';
import { hr, hrRecords, openHr } from '../client/services';

/** Comes with a check-in or a check-out: from where, and by which phone. */
export type CheckInOutRequest = {
  emp_code: Id;
  Note: string;
  FileName: string;
  /** 0 in, 1 out. */
  CheckInOut: 0 | 1;
  Creater: Id;
  DeviceCode: string;
  WifiCode: string;
  MacAddressID: string;
  IsWFH: 1;
  MaTrangThai: 1;
  CheckInOutApp: 0 | 1;
};

/** For couriers, who need no session at the HR service. */
export const checkInOut = making(openHr<[CheckInOutRequest]>('checkInOut'));
export const checkInOutV2 = making(hr<[CheckInOutRequest]>('checkInOutV2'));

/** One time that somebody came (false) or went (true). */
export type TimekeepingScanRecord = { CheckInOut?: boolean; ScanTime?: string; DayID?: string };

/** The day is written YYYY-MM-DD. A refusal ends no session: couriers ask too. */
export const checkInOutStatusDay = hrRecords<
  [query: { emp_code: Id; day: string }],
  { data?: TimekeepingScanRecord[] }
>('GET v1/ihrpEmpTimekeeping/check-working-emp', undefined, { ends: null });

/** `month` is a day in it, YYYY-MM-DD. */
export const checkInOutStatusMonth = openHr<[{ emp_code: Id; month: string }], { data?: TimekeepingScanRecord[] }>(
  'checkInOutStatusMonth',
  saying(success),
);

/** The working hours of a day. */
export type WorkShiftRecord = { from_hour?: string; to_hour?: string };

export const getInOutShift = openHr<[{ emp_code: Id; day: string }], { data?: WorkShiftRecord }>(
  'getInOutShift',
  saying(success),
);

/** A phone or an access point from which an employee may check in. `checkin3g` "1" allows it from anywhere. */
export type DeviceMacRecord = { DeviceID?: string; wifimac?: string; checkin3g?: string };

export const getDeviceMac = openHr<[{ emp_code: Id }], { data?: DeviceMacRecord[] }>('getDeviceMac', saying(success));

/** When somebody came and went: `day_01_in`, `day_01_out` and so on. */
export type TimekeepingMonthRecord = Partial<Record<`day_${string}_${'in' | 'out'}`, string | null>>;

type Month = { month: string; year: string };
type MonthLog = { data?: { data?: TimekeepingMonthRecord } };

export const getDataLogCheckin = hrRecords<[query: Month & { date_of_entry?: string }, uuid: string], MonthLog>(
  'GET v1/timekeepings/:uuid',
);
/** The month's log of a courier. The second argument is always 0. */
export const getDataLogCheckinV2 = openHr<[Month & { emp_code: Id; date_of_entry: '2024-01-01' }, 0], MonthLog>(
  'getDataLogCheckinV2',
  saying(success),
);

export const checkInStatus = hrRecords<[query: Month & { employee_id: Id }], { data?: TimekeepingMonthRecord }>(
  'GET v1/timekeepings/checkstatus',
);

/** What a month comes to, in minutes and days. */
export type MonthlyTimekeepingSummary = {
  employee_id?: Id;
  total_of_hours?: number;
  total_of_overtime?: number;
  day_of_late?: number;
  day_of_salary?: number;
  day_of_no_salary?: number;
};

/** The first row is the month. */
export const getDataEmpByMonth = hrRecords<
  [query: Month & { employee_id: Id }],
  { data?: MonthlyTimekeepingSummary[] }
>('GET v1/timekeepings');

/** How many notices the employee has not read. */
export const getNotiCount = hrRecords<[query: { employee_id: Id }], { data?: { count_noti?: number } }>(
  'GET v1/notification/count-noti',
);
