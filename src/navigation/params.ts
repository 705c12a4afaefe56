import type { RouteName } from '@/constants/ScreenNames';
import type { AssetParams } from './routes/Asset';
import type { CRMParams } from './routes/CRM';
import type { CommonParams } from './routes/Common';
import type { DashboardParams } from './routes/Dashboard';
import type { DriverParams } from './routes/Driver';
import type { EcomParams } from './routes/Ecom';
import type { HRMParams } from './routes/HRM';
import type { QOVParams } from './routes/QOV';
import type { QOXParams } from './routes/QOX';
import type { ScanParams } from './routes/Scan';
import type { TicketParams } from './routes/Ticket';

type Params = AssetParams &
  CRMParams &
  CommonParams &
  DashboardParams &
  DriverParams &
  EcomParams &
  HRMParams &
  QOVParams &
  QOXParams &
  ScanParams &
  TicketParams;

/** Every route and what it takes. One that names no parameters takes none, or its screen is still to come. */
export type Routes = {
  [Name in RouteName | keyof Params]: Name extends keyof Params ? Params[Name] : object | undefined;
};

/** `({ route }: ScreenProps<'DetailTrip'>) => ...`; a route that may be opened without parameters has none then. */
export type ScreenProps<Name extends keyof Routes> = { route: { params: Routes[Name] } };
