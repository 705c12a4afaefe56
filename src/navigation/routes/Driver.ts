/*
 * Registers the driver tab bar as the one driver route.
 */
import { MainTabDriver } from '../tabBars';
import type { Screens } from '../everyScreen';

export type DriverParams = object;

export const DriverScreens: Screens = {
  MainTabDriver: () => MainTabDriver,
};
