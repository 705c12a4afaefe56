/*
 * Maps four vehicle routes to their screens. `CategoryDriver` is also a tab of `MainTabDriver`, so
 * a change to that component shows in both places.
 */
import type { Id } from '@/api/client/engine';
import AddRegistration from '@/screen/BookDriverV2/vehicles/AddRegistration';
import CategoryDriver from '@/screen/BookDriverV2/vehicles/CategoryDriver';
import DetailsDriverV2 from '@/screen/BookDriverV2/vehicles/DetailsDriverV2';
import UpdateDriver from '@/screen/BookDriverV2/vehicles/UpdateDriver';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    AddRegistration: { isRegistration?: boolean } | undefined;
    /** A vehicle, whatever the name says; so is the next. */
    DetailsDriverV2: { id: Id };
    UpdateDriver: { id?: Id; isEdit?: boolean } | undefined;
  }
}

/**
 * `DetailsDriverV2` is the one route here that cannot be opened without params, so its entry alone
 * names a field.
 */
export const vehicles: Screens = {
  AddRegistration: () => AddRegistration,
  CategoryDriver: () => CategoryDriver,
  DetailsDriverV2: ['id', () => DetailsDriverV2],
  UpdateDriver: () => UpdateDriver,
};
