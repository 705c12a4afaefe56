/*
 * Maps nine route names to screen getters and declares params for one of them, `LogDriver`. Each
 * getter reads its imported component when it is called, not while the table is built.
 */
import type { Id } from '@/api/client/engine';
import ActivityHistory from '@/screen/BookDriverV2/fleetSamples/ActivityHistory';
import DashboardDriver from '@/screen/BookDriverV2/fleetSamples/DashboardDriver';
import DetailVehicleDashBoard from '@/screen/BookDriverV2/fleetSamples/DetailVehicleDashBoard';
import DriverListDashboard from '@/screen/BookDriverV2/fleetSamples/DriverListDashboard';
import LogListDriver, { type LogEntry } from '@/screen/BookDriverV2/fleetSamples/LogDriver';
import MapViewDriver from '@/screen/BookDriverV2/fleetSamples/MapViewDashBoardDriver';
import TripWithoutVehicle from '@/screen/BookDriverV2/fleetSamples/TripWithoutVehicle';
import VehicleDashboard from '@/screen/BookDriverV2/fleetSamples/VehicleDashBoard';
import VehicleSchedule from '@/screen/BookDriverV2/fleetSamples/VehicleSchedule';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The entry type comes from the screen's own module, so a change to `LogEntry` there changes
     * what callers of this route may pass.
     */
    LogDriver: { id?: Id; log?: LogEntry[] } | undefined;
  }
}

/**
 * Three keys differ from the local import names: `LogDriver`, `MapViewDashBoardDriver` and
 * `VehicleDashBoard`. The key is the route name, so renaming an import is harmless while changing
 * a key is not.
 */
export const fleetSamples: Screens = {
  ActivityHistory: () => ActivityHistory,
  DashboardDriver: () => DashboardDriver,
  DetailVehicleDashBoard: () => DetailVehicleDashBoard,
  DriverListDashboard: () => DriverListDashboard,
  LogDriver: () => LogListDriver,
  MapViewDashBoardDriver: () => MapViewDriver,
  TripWithoutVehicle: () => TripWithoutVehicle,
  VehicleDashBoard: () => VehicleDashboard,
  VehicleSchedule: () => VehicleSchedule,
};
