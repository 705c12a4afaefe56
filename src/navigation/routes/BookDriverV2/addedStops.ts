/*
 * Registers one route and adds its params to `RouteParams`; both the params and the `id` in them
 * may be left out.
 */
import type { Id } from '@/api/client/engine';
import UpdateStationInner from '@/screen/BookDriverV2/addedStops/UpdateStationInner';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    UpdateStationInner: { id?: Id } | undefined;
  }
}

export const addedStops: Screens = { UpdateStationInner: () => UpdateStationInner };
