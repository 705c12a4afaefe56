import { ChangePassword, ForgotPassword } from '@/screen/Login/passwords';
import { LoginTicket } from '@/screen/Login/screens';
import { MainTabTicket } from '../tabBars';
import type { Screens } from '../screens';

export type TicketParams = object;

export const TicketScreens: Screens = {
  LoginTicket: () => LoginTicket,
  changePassword: () => ChangePassword,
  forgotPassword: () => ForgotPassword,
  MainTabTicket: () => MainTabTicket,
};
