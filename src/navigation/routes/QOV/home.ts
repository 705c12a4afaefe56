/*
 * Registers the feature list of a brand's home and the search. The list requires both `listactive`
 * and `screen`, and its pair names the first of them.
 */
import type { MenuItem } from '@/constants/menus';
import OptionApp from '@/screen/QOV/home/OptionApp';
import SearchAppQOV from '@/screen/QOV/home/SearchAppQOV';
import type { Brand } from '@/store/favourites';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** The features that the brand's home shows now. */
    OptionApp: { listactive: MenuItem[]; screen: Brand };
  }
}

export const home: Screens = {
  OptionApp: ['listactive', () => OptionApp],
  SearchAppQOV: () => SearchAppQOV,
};
