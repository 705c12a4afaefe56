import { FilterSheet, type FilterSheetProps } from '@/components/sheets/FilterSheet';
import type { Filter } from '@/components/sheets/filterFields';

/** The filter of the CRM's lists. */
export const SearchSheet = <F extends Filter>(sheet: FilterSheetProps<F>) => (
  <FilterSheet {...sheet} applyText="Tìm kiếm" isDark />
);
