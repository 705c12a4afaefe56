/*
 * Registers the list of money bags and the details of one bag, which require that bag's record in
 * `data`.
 */
import type { CollectionBagRecord } from '@/api/courier/moneyBags';
import DetailsListBags from '@/screen/QOV/moneyBags/DetailsListBags';
import ListBags from '@/screen/QOV/moneyBags/ListBags';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    DetailsListBags: { data: CollectionBagRecord };
  }
}

export const moneyBags: Screens = {
  DetailsListBags: ['data', () => DetailsListBags],
  ListBags: () => ListBags,
};
