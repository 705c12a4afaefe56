import dayjs from 'dayjs';

import { searchable } from '../../src/utils/texts';

// What the lists of the service filter by. A query brings its values as text; an empty one asks for everything.

type Wanted = string | number | null | undefined;

export const fits = (wanted: Wanted, value: Wanted) => (wanted ?? '') === '' || String(wanted) === String(value);

export const mentions = (q: string | undefined, ...texts: Wanted[]) =>
  searchable(texts.join(' ')).includes(searchable(q ?? ''));

export const liesIn = ({ from_date, to_date }: { from_date?: string; to_date?: string }, moment?: string) =>
  !(from_date && dayjs(moment).isBefore(from_date, 'day')) && !(to_date && dayjs(moment).isAfter(to_date, 'day'));
