/*
 * Registers three vehicle status screens, of which only `ListXe` declares params here.
 */
import type { VehicleStatusFilter } from '@/api/transport/fleetStatus';
import DashboardXe from '@/screen/BookDriverV2/fleetStatus/DashboardXe';
import ListXe from '@/screen/BookDriverV2/fleetStatus/ListXe';
import VehicleDashboardV2 from '@/screen/BookDriverV2/fleetStatus/VehicleDashboardV2';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * Params may be left out as a whole, but once given they must hold `type`; a `paramsFilter`
     * alone does not compile.
     */
    ListXe: { type: number; paramsFilter?: VehicleStatusFilter } | undefined;
  }
}

export const fleetStatus: Screens = {
  DashboardXe: () => DashboardXe,
  ListXe: () => ListXe,
  VehicleDashboardV2: () => VehicleDashboardV2,
};
