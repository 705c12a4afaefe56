/*
 * Registers the shop's tab bar, a route that takes no params.
 */
import { MainTabEcom } from '../tabBars';
import type { Screens } from '../everyScreen';

export type EcomParams = {
  MainTabEcom: undefined;
};

export const EcomScreens: Screens = {
  MainTabEcom: () => MainTabEcom,
};
