import { LoginDriverV2 } from '@/screen/Login/screens';
import { MainTabDriver } from '../tabBars';
import type { Screens } from '../screens';

export type DriverParams = object;

export const DriverScreens: Screens = {
  LoginDriverV2: () => LoginDriverV2,
  MainTabDriver: () => MainTabDriver,
};
