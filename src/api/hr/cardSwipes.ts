/*
 * Lets employees ask for working hours to be added to a day, and managers decide on it. An
 * employee creates or edits a request and lists their own by partner id; the pending ones are read
 * by span of dates and decided by id. Reads go through `hrRecords`, writes through `hr`.
 */
import { changing, making, type Id } from '../client/engine';
import { hr, hrRecords } from '../client/services';
import type { HrRequest, OwnRequestFilter, PendingQuery } from './hrRequests';

/** Asks for the working hours of a day on which the card was not swiped. */
export type AddTimekeepingRecord = HrRequest & {
  date?: string;
  hour_start?: string;
  hour_end?: string;
  reason_id?: Id;
  reason_code?: string;
  reason_name?: string;
  note?: string;
  status_name?: string;
  updated_at?: string;
};

export const createAddTimeKeeping = making(hr<[Omit<AddTimekeepingRecord, 'id'>]>('POST v1/employees/add-timekeeping'));
export const updateAddTimeKeepingId = changing(
  hr<[AddTimekeepingRecord, id: Id]>('PUT v1/employees/add-timekeeping/:id'),
);
export const getAddTimeKepping = hrRecords<[query: OwnRequestFilter, partnerId: Id], { data?: AddTimekeepingRecord[] }>(
  'GET v1/employees/add-timekeeping/:partnerId',
);
export const getAddTimeKeppingByMonth = hrRecords<[query: PendingQuery], { data?: AddTimekeepingRecord[] }>(
  'GET v1/add-timekeeping',
);
/**
 * Here `ids` stays an array, unlike the "(15,12)" text of `Decision`. A refusal must carry
 * `note_approve`; an approval needs only the ids and "A".
 */
export const updateAddTimeKeeping = changing(
  hr<[{ ids: Id[] } & ({ status: 'A' } | { status: 'R'; note_approve: string })]>('PUT v1/add-timekeeping/approve'),
);

/** A day, DD-MM-YYYY, with what the service proposes for it and the request that there may be. */
export type TimekeepingDayRecord = {
  moment: string;
  note?: string;
  checkIn?: string | null;
  checkOut?: string | null;
  from_hour?: string;
  to_hour?: string;
  reason?: { reason_name?: string; reason_code?: string };
  child?: AddTimekeepingRecord | null;
};

/**
 * The days sit one level deeper than in the other lists, under `data.data`.
 */
export const getTimeKeepingListByMonth = hrRecords<
  [query: { month: string; year: string }],
  { data?: { data?: TimekeepingDayRecord[] } }
>('GET v1/add-timekeeping/list-by-month');
