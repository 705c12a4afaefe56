import type { Chosen, Period } from '@/api/tickets/tickets';
import { dataFilter } from '@/utils/days';

/** A field of a filter. The chosen option is kept whole under `key`; the service reads its id under `sends`. */
export type ChoiceField = {
  key: `${string}_filter`;
  sends: string;
  title: string;
  placeholder: string;
  options: Chosen[];
};

export type FilterDraft = Period & { q?: string; [key: `${string}_filter`]: Chosen | undefined };

/** What a list is asked with. A field without a choice sends nothing, whatever the form came with. */
export const applied = <Draft extends FilterDraft>(draft: Draft, fields: ChoiceField[]) => ({
  ...draft,
  ...Object.fromEntries(fields.map(({ key, sends }) => [sends, draft[key]?.id])),
  page: 1,
  limit: 10,
});

/** The filter with the days that its period has now: "Hôm nay" was chosen on another day, perhaps. */
export function dated<Draft extends Period>(draft: Draft): Draft {
  const preset = dataFilter().find(({ value, todate }) => todate && value === String(draft.dateOptionValue));
  return preset ? { ...draft, from_date: preset.fromdate, to_date: preset.todate } : draft;
}
