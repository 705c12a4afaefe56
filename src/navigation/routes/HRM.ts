import { ChangePassHRM } from '@/screen/Login/passwords';
import { LoginHRM } from '@/screen/Login/screens';
import { MainTabHRM } from '../tabBars';
import type { Screens } from '../screens';

export type HRMParams = object;

export const HRMScreens: Screens = {
  LoginHRM: () => LoginHRM,
  ChangePassHRM: () => ChangePassHRM,
  MainTabHRM: () => MainTabHRM,
};
