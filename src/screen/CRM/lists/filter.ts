import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { dateFormatYMD } from '@/utils/dateTexts';

type TextKey =
  | 'account_name'
  | 'last_name'
  | 'phone'
  | 'tax_code'
  | 'account_code'
  | `${'create' | 'update'}${'From' | 'To'}Date`
  | `opportunity_amount_${'from' | 'to'}`;

/** What the fields show of a choice, and what the districts are asked for by. The service gets none of it. */
const unsent = [
  'status_name',
  'lead_type_name',
  'leadSource_name',
  'primary_address_city_name',
  'primary_address_district_name',
  'province_id',
] as const;

/** What the filter sheet edits. */
export type Choices = Partial<Record<TextKey | (typeof unsent)[number], string>> & {
  status?: string | string[];
  lead_type?: number;
  leadSource?: Id;
  primary_address_city?: Id;
  primary_address_district_id?: Id;
};

/** What a list may be opened with. */
export type ListParams = Pick<Choices, 'status' | 'status_name'> & {
  /** Either of these lifts the limit to what has changed within a month. */
  isNotTime?: boolean;
  isControl?: boolean;
  isAccountId?: boolean;
  /** Only the customers of one member of the sales staff. */
  assignedUserId?: Id;
  id?: Id;
  name_emp?: string;
};

export const changedWithinAMonth = (): Choices => ({
  updateFromDate: dayjs().subtract(1, 'month').format(dateFormatYMD),
  updateToDate: dayjs().format(dateFormatYMD),
});

/** What the user has changed of a list's own filter. The rest, such as its period, moves on with the day. */
export const changesOf = (own: Choices, choices: Choices): Choices =>
  Object.fromEntries(
    Object.keys({ ...own, ...choices })
      .map((key) => key as keyof Choices)
      .filter((key) => own[key] !== choices[key])
      .map((key) => [key, choices[key]]),
  );

/** What goes to the service of a list's question. */
export const sentOf = <Query extends object>(query: Query) =>
  Object.fromEntries(
    Object.entries(query).filter(([key, value]) => value != null && value !== '' && !unsent.some((one) => one === key)),
  ) as Query;
