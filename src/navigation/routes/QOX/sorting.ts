/*
 * Ties one sorting route to its screen and declares no params.
 */
import SortBillQOX from '@/screen/QOX/sorting/SortBillQOX';
import type { Screens } from '../../params';

export const sorting: Screens = {
  SortBillQOX: () => SortBillQOX,
};
