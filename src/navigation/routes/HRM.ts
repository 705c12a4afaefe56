import { MainTabHRM } from '../tabBars';
import type { Screens } from '../screens';

export type HRMParams = object;

export const HRMScreens: Screens = {
  MainTabHRM: () => MainTabHRM,
};
