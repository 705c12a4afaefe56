/*
 * Registers the two map screens and the monitor screen; the maps' params are optional.
 */
import type { HookVehicle } from '@/api/transport/fleetStatus';
import type { Amount } from '@/utils/numbers';
import MapDriver from '@/screen/BookDriverV2/monitor/MapViewDetailDriver';
import MapViewDsb from '@/screen/BookDriverV2/monitor/MapViewDsb';
import Monitor from '@/screen/BookDriverV2/monitor/Monitor';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * `lat` and `lng` may each be missing, even when a `location` is given.
     */
    MapViewDetailDriver: { location?: { lat?: Amount; lng?: Amount }; license?: string } | undefined;
    MapViewDsb: { data?: HookVehicle } | undefined;
  }
}

export const monitor: Screens = {
  MapViewDetailDriver: () => MapDriver,
  MapViewDsb: () => MapViewDsb,
  // This key begins in lower case, unlike its component, and route names are case-sensitive.
  monitor: () => Monitor,
};
