/*
 * Registers three history routes. Two take parts of the same filter form, so a filter can pass
 * between them unchanged; the third needs a `value`.
 */
import type { HistoryFilterForm } from '@/screen/Scan/history/historyFilter';
import CompletedHistory from '@/screen/Scan/history/CompletedHistory';
import FilterHistoryQOV from '@/screen/Scan/history/FilterHistoryQOV';
import ListingHistoryQOV from '@/screen/Scan/history/ListingHistoryQOV';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The params or single fields of the form may be missing, so the screen has to allow for gaps.
     */
    CompletedHistory: Partial<HistoryFilterForm> | undefined;
    FilterHistoryQOV: Partial<HistoryFilterForm> | undefined;
    ListingHistoryQOV: { value: string };
  }
}

export const history: Screens = {
  CompletedHistory: () => CompletedHistory,
  FilterHistoryQOV: () => FilterHistoryQOV,
  ListingHistoryQOV: ['value', () => ListingHistoryQOV],
};
