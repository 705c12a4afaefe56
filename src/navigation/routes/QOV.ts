import { MainTabQov } from '../tabBars';
import type { Screens } from '../screens';

export type QOVParams = object;

export const QOVScreens: Screens = {
  MainTabQov: () => MainTabQov,
};
