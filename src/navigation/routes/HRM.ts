/*
 * Registers the HRM tab bar and the HRM password change as routes, both without declared params.
 */
import { ChangePassHRM } from '@/screen/Login/passwords';
import { MainTabHRM } from '../tabBars';
import type { Screens } from '../everyScreen';

export type HRMParams = object;

export const HRMScreens: Screens = {
  ChangePassHRM: () => ChangePassHRM,
  MainTabHRM: () => MainTabHRM,
};
