/*
 * Registers six login routes, whose components are named exports of two modules.
 */
import { LoginIndex } from '@/screen/Login/LoginIndex';
import { LoginCRM, LoginDriverV2, LoginHRM, LoginScanIndex, LoginTicket } from '@/screen/Login/screens';
import type { Screens } from '../everyScreen';

export const LoginScreens: Screens = {
  // Route and component names differ here: asking for `AuthScreen` gives `LoginIndex`.
  AuthScreen: () => LoginIndex,
  LoginCRM: () => LoginCRM,
  LoginDriverV2: () => LoginDriverV2,
  LoginHRM: () => LoginHRM,
  LoginScanIndex: () => LoginScanIndex,
  LoginTicket: () => LoginTicket,
};
