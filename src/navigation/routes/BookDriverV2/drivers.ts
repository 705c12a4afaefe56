/*
 * Maps the driver list, detail and form routes to their screens. Each of them can be opened
 * without params, so their entries are plain functions.
 */
import type { Id } from '@/api/client/engine';
import type { DriverFilter } from '@/api/transport/drivers';
import type { PageQuery } from '@/api/transport/lists';
import AddDriver from '@/screen/BookDriverV2/drivers/AddDriverV2';
import DetailedDriver from '@/screen/BookDriverV2/drivers/DetailedDriver';
import DriverList from '@/screen/BookDriverV2/drivers/DriverList';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    AddDriverV2: { id?: Id } | undefined;
    DetailedDriver: { id?: Id } | undefined;
    DriverList: { filterParams?: DriverFilter & PageQuery } | undefined;
  }
}

export const drivers: Screens = {
  // The route keeps the name `AddDriverV2` although the component is imported as `AddDriver`;
  // navigation and `RouteParams` go by the key.
  AddDriverV2: () => AddDriver,
  DetailedDriver: () => DetailedDriver,
  DriverList: () => DriverList,
};
