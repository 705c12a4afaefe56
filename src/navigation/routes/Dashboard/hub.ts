import Dashboard from '@/screen/Dashboard/hub/Dashboard';
import DashboardErp from '@/screen/Dashboard/hub/DashboardErp';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** The number of the dashboard in the ERP. */
    DashboardErp: { params?: number } | undefined;
  }
}

export const hub: Screens = {
  Dashboard: () => Dashboard,
  DashboardErp: () => DashboardErp,
};
