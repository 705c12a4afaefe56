import { MainTabDriver } from '../tabBars';
import type { Screens } from '../screens';

export type DriverParams = object;

export const DriverScreens: Screens = {
  MainTabDriver: () => MainTabDriver,
};
