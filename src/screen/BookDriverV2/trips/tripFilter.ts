import dayjs from 'dayjs';

import type { TripFilter } from '@/api/transport/trips';

type DayField = 'created_from' | 'created_to' | 'updated_from' | 'updated_to';

/** What the sheet holds. Days are "YYYY-MM-DD". */
export type TripChoices = Omit<TripFilter, 'isInner' | 'isAllTrip' | DayField> & { [day in DayField]?: string };

const range = (name: 'created' | 'updated', first?: string, last?: string) =>
  first ? { [`${name}_from`]: dayjs(first).valueOf(), [`${name}_to`]: dayjs(last).valueOf() } : {};

/** What was emptied travels as an empty text. A range without its last day ends now. */
export const queryOf = (choices: TripChoices): TripFilter => ({
  ...Object.fromEntries(Object.entries(choices).map(([key, value]) => [key, value ?? ''])),
  ...range('created', choices.created_from, choices.created_to),
  ...range('updated', choices.updated_from, choices.updated_to),
});
