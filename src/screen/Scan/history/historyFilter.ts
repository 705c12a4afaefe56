/*
 * Builds the history filter with its defaults and turns it into the query.
 */
import { lastWeek, startOf, type Days } from '../shared/DayRange';

/** An empty code or type stands for all. */
export type HistoryFilterForm = Days & { value: string; type: string };

/**
 * What is given comes last and wins over the defaults.
 */
export const filterOf = (given?: Partial<HistoryFilterForm>): HistoryFilterForm => ({
  value: '',
  type: '',
  ...lastWeek(),
  ...given,
});

/**
 * Blank text becomes `undefined`: '  ' asks for every code, ' X1 ' for X1.
 */
export const historyQuery = ({ fromDate, toDate, value, type }: HistoryFilterForm, CBPartner: string) => ({
  StartDate: startOf(fromDate),
  EndDate: startOf(toDate),
  WHOperationCode: value.trim() || undefined,
  Type: type || undefined,
  CBPartner,
});
