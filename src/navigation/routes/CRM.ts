import { LoginCRM } from '@/screen/Login/screens';
import type { Screens } from '../screens';

export type CRMParams = object;

export const CRMScreens: Screens = {
  LoginCRM: () => LoginCRM,
};
