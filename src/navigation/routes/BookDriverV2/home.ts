/*
 * Registers the activity log, incoming and notification routes, with params for the log alone.
 */
import type { SystemActivity } from '@/api/transport/vehicles';
import ActivityLog from '@/screen/BookDriverV2/home/ActivityLog';
import InComingDriverV2 from '@/screen/BookDriverV2/home/InComingDriverV2';
import NotificationsDriver from '@/screen/BookDriverV2/home/NotificationsDriver';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The field `ActivityLog` shares the route's name but is a list; `logList` has the same
     * element type, and either may be missing.
     */
    ActivityLog: { ActivityLog?: SystemActivity[]; logList?: SystemActivity[] } | undefined;
  }
}

export const home: Screens = {
  ActivityLog: () => ActivityLog,
  InComingDriverV2: () => InComingDriverV2,
  NotificationsDriver: () => NotificationsDriver,
};
