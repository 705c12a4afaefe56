import { MainTabQOX } from '../tabBars';
import type { Screens } from '../screens';

export type QOXParams = object;

export const QOXScreens: Screens = {
  MainTabQOX: () => MainTabQOX,
};
