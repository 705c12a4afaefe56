import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { getEmailLeadsByApp, getLeadsNoteByApp } from '@/api/crm/leadActivities';
import { isSince } from '@/components/data/recognise';
import type { Draft, Kind } from './kinds';

// Whether the service has a new record whose answer was lost. It takes no key, so words and time have to tell.

/** The same words may have been written before. The two clocks may differ a little. */
const slack = 2 * 60_000;

export async function hasAppointment(kind: Kind, parentId: Id, sent: Draft) {
  const { data } = await kind.load({ type: 'Leads', parentId });
  return !!data?.[kind.listedAs]?.some(
    ({ name, description, date_start }) =>
      name.trim() === sent.name.trim() &&
      description.trim() === sent.description.trim() &&
      dayjs(date_start).isSame(sent.date_start, 'day'),
  );
}

export async function hasNote(lead_id: Id, text: string, opened: number) {
  const { data } = await getLeadsNoteByApp({ lead_id });
  return !!data?.leadNotes?.some(
    ({ note, created_at }) => note.trim() === text.trim() && isSince(created_at, opened, slack),
  );
}

export async function hasEmail(parentId: Id, subject: string, opened: number) {
  const { data } = await getEmailLeadsByApp({ type: 'Leads', parentId });
  return !!data?.emails?.some(
    ({ title_email, date_sent }) => title_email?.trim() === subject.trim() && isSince(date_sent, opened, slack),
  );
}
