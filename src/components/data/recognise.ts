import type { Id } from '@/api/client/engine';
import { momentOf } from '@/utils/dateTexts';

// The services take no key for a request, so a record whose answer was lost is told from its like by these.
// They need not keep milliseconds.

type Time = string | number | null | undefined;

/** Whether the service holds the time that was sent. */
export const isSameSecond = (stored: Time, sent: Time) =>
  !!stored && !!sent && Math.abs(momentOf(stored).diff(momentOf(sent))) < 1000;

/** Whether a record was made at a moment or later. The service's clock may be `slack` milliseconds behind. */
export const isSince = (made: Time, moment: number, slack = 0) =>
  !!made && momentOf(made).unix() >= momentOf(moment - slack).unix();

/** The rows that were not there before. */
export const newRows = <Row extends { id?: Id }>(now: Row[] | undefined, before: readonly { id?: Id }[]) =>
  now?.filter(({ id }) => !before.some((old) => old.id === id)) ?? [];
