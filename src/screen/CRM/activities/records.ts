/*
 * Defines the four records that can be added to a lead: call, meeting, e-mail and note. Each pairs
 * the request that makes one with a function that loads the lead's present list, and tells which
 * values of a listed record count and how it is put into words. The forms make their records
 * through these kinds.
 */
import {
  createCallLeadById,
  createEmailLeadById,
  createLeadNoteById,
  createMeetLeadById,
  getCallLeadsByApp,
  getEmailLeadsByApp,
  getLeadsNoteByApp,
  getMeetLeadsByApp,
  type LeadMeetingRecord,
} from '@/api/crm/leadActivities';
import { recordKind } from '@/components/data/records/kinds';
import { withKeys } from '@/components/data/records/sameValues';
import { dateFormatYMD, dayText } from '@/utils/dateTexts';

// What is kept about a lead.

/** A new one is for a day: the service may move its midnight to another time zone. */
const appointment = ({ name, description, date_start, is_important = 0 }: LeadMeetingRecord) => ({
  name,
  description,
  date_start: dayText(date_start, dateFormatYMD),
  is_important,
});

/**
 * `shown` reduces a call to name, description, day and importance. The hour is left out, so
 * `2026-03-05 00:00:00` and a later hour of that same day compare as equal.
 */
export const newCall = recordKind(
  {
    name: 'leadCall',
    subApp: 'CRM',
    make: createCallLeadById,
    about: ({ parent_id }) => parent_id,
  },
  async ({ parent_id }) => (await getCallLeadsByApp({ type: 'Leads', parentId: parent_id })).data?.calls,
  { newBy: 'list', shown: appointment, tell: ({ name }) => name },
);

export const newMeeting = recordKind(
  {
    name: 'leadMeeting',
    subApp: 'CRM',
    make: createMeetLeadById,
    about: ({ parent_id }) => parent_id,
  },
  async ({ parent_id }) => (await getMeetLeadsByApp({ type: 'Leads', parentId: parent_id })).data?.mettings,
  {
    newBy: 'list',
    // A meeting also shows its place, so two that differ in nothing else are still told apart.
    shown: (meeting) => ({ ...appointment(meeting), location: meeting.location }),
    // An empty place is dropped before joining: 'Gặp' with 'Kho 2' gives 'Gặp, Kho 2', and without
    // a place just 'Gặp', with no comma left hanging.
    tell: ({ name, location }) => [name, location].filter(Boolean).join(', '),
  },
);

export const newEmail = recordKind(
  {
    name: 'leadEmail',
    subApp: 'CRM',
    make: createEmailLeadById,
    about: ({ parent_id }) => parent_id,
  },
  async ({ parent_id }) => {
    const { data } = await getEmailLeadsByApp({ type: 'Leads', parentId: parent_id });
    // The keys are built from the lead, the title and the recipients, and `keyOf` below reads them
    // back. A missing list counts as empty.
    return withKeys(data?.emails ?? [], ({ title_email, to_addrs }) => [parent_id, title_email, to_addrs]);
  },
  {
    newBy: 'list', // not all of them tell when they were sent
    keyOf: ({ key }) => key,
    // The title is passed on as `name`, the field under which calls and meetings show theirs.
    shown: ({ title_email, to_addrs }) => ({ name: title_email, to_addrs }),
    tell: ({ title_email }) => title_email ?? '',
  },
);

/**
 * Notes carry the time of their making, so `created_at` can tell a new one, where the other three
 * go by the list. Their lead is called `lead_id` and not `parent_id`, in the request as well as in
 * `about`.
 */
export const newNote = recordKind(
  {
    name: 'leadNote',
    subApp: 'CRM',
    make: createLeadNoteById,
    about: ({ lead_id }) => lead_id,
  },
  async ({ lead_id }) => (await getLeadsNoteByApp({ lead_id })).data?.leadNotes,
  { newBy: ({ created_at }) => created_at, shown: ({ note }) => ({ note }), tell: ({ note }) => note },
);
