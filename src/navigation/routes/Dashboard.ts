import type { Screens } from '../screens';

export type DashboardParams = object;

export const DashboardScreens: Screens = {};
