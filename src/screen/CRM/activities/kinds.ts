/*
 * Holds what sets calls and meetings apart, so that one set of screens can serve both. `calls` and
 * `meetings` bundle the texts, the form's route, the requests and whether there is a place; the
 * functions below take such a kind and read those entries instead of asking which one it is. A
 * form's draft becomes the body of a request in `bodyOf`, and `storedOne` fetches the current
 * record.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import {
  getCallLeadsByApp,
  getMeetLeadsByApp,
  updateCallLeadById,
  updateMeetLeadById,
  type LeadMeetingRecord,
} from '@/api/crm/leadActivities';
import type { RecordKind } from '@/components/data/records/kinds';
import type { InfoRow } from '@/components/rows/InfoRows';
import { isSameId } from '@/utils/ids';
import { dateText } from '../shared/texts';
import { newCall, newMeeting } from './records';

/** A call or a meeting: only a meeting has a place. */
export type Appointment = LeadMeetingRecord;

/**
 * The answer of either request: a list under one of two names. `mettings` is spelled as the
 * service's answer has it, so it must stay that way.
 */
type Lists = { data?: { calls?: Appointment[]; mettings?: Appointment[] } };

export type Kind = {
  titles: { list: string; create: string; edit: string };
  form: 'UpdateCallPotentialCustomers' | 'UpdateMeetPotentialCustomers';
  load: ((query: { type: 'Leads'; parentId: Id }) => Promise<Lists>) & { address: string };
  /**
   * The key under which `load` returns this kind's list; it has to match the request, or the list
   * is taken for empty.
   */
  listedAs: 'calls' | 'mettings';
  record: RecordKind<[Omit<Appointment, 'id'> & { parent_id: Id }], unknown, Appointment>;
  update: typeof updateMeetLeadById;
  hasPlace: boolean;
};

export const calls: Kind = {
  titles: { list: 'Danh sách cuộc gọi', create: 'Tạo mới cuộc gọi', edit: 'Chi tiết cuộc gọi' },
  form: 'UpdateCallPotentialCustomers',
  load: getCallLeadsByApp,
  listedAs: 'calls',
  record: newCall,
  update: updateCallLeadById,
  hasPlace: false,
};

export const meetings: Kind = {
  titles: { list: 'Danh sách cuộc hẹn', create: 'Tạo mới cuộc hẹn', edit: 'Chi tiết cuộc hẹn' },
  form: 'UpdateMeetPotentialCustomers',
  load: getMeetLeadsByApp,
  listedAs: 'mettings',
  record: newMeeting,
  update: updateMeetLeadById,
  hasPlace: true,
};

/** One activity, as the service has it now. */
export async function storedOne(kind: Kind, parentId: Id, id?: Id) {
  // The request takes the lead and not a single record, so the whole list is loaded and searched.
  // The result is undefined when the record is no longer there, or when no list came.
  const { data } = await kind.load({ type: 'Leads', parentId });
  return data?.[kind.listedAs]?.find((one) => isSameId(one.id, id));
}

/** What is told of a change that somebody else has made. */
export const factsOf = ({ hasPlace }: Kind): InfoRow<Draft>[] => [
  { label: 'Tiêu đề', value: ({ name }) => name },
  { label: 'Nội dung', value: ({ description }) => description },
  { label: 'Thời gian hẹn', value: ({ date_start }) => dateText(date_start) },
  ...(hasPlace ? [{ label: 'Địa điểm', value: ({ location }: Draft) => location }] : []),
];

/**
 * What a form edits. The id is left out, since a new record has none yet.
 */
export type Draft = Omit<Appointment, 'id'>;

/**
 * It has no `date_start`, and `bodyOf` would turn a missing one into the current moment, as dayjs
 * does with undefined, so a day has to be picked before sending. A picked `2026-03-05` becomes
 * `2026-03-05 00:00:00`, while a stored `2026-03-05 14:30:00` comes out unchanged.
 */
export const emptyDraft: Draft = { name: '', description: '', is_completed: 0 };

/** A day that was picked begins at midnight; a time that was left alone stays. */
export const bodyOf = ({ hasPlace }: Kind, draft: Draft, leadId: Id, userId?: Id) => ({
  assigned_user_id: draft.assigned_user_id || userId,
  date_start: dayjs(draft.date_start).format('YYYY-MM-DD HH:mm:ss'),
  description: draft.description,
  is_completed: draft.is_completed ?? undefined,
  is_important: draft.is_important ?? 0,
  ...(hasPlace && { location: draft.location ?? '' }),
  name: draft.name,
  parent_type: draft.parent_type || 'Leads',
  parent_id: leadId,
});
