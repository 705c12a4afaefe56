import type { CommentEntry, HistoryEntry } from '../../src/api/tickets/tickets';
import type { Person } from '../cast';

/** A moment so many days ago. Below 0 it is still to come. */
export const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

export const commentBy = (
  { name, avatar = '' }: Person,
  id: number,
  note: string,
  created_at = daysAgo(0),
): CommentEntry => ({
  id,
  full_name: name,
  avatar,
  note,
  created_at,
});

export const logBy = ({ name }: Person, status_id: number, note: string, created_at = daysAgo(0)): HistoryEntry => ({
  full_name: name,
  status_id,
  note,
  created_at,
});
