/*
 * Registers the ticket tab bar and two password routes; the params type names no fields for them.
 */
import { ChangePassword, ForgotPassword } from '@/screen/Login/passwords';
import { MainTabTicket } from '../tabBars';
import type { Screens } from '../everyScreen';

export type TicketParams = object;

export const TicketScreens: Screens = {
  changePassword: () => ChangePassword,
  forgotPassword: () => ForgotPassword,
  MainTabTicket: () => MainTabTicket,
};
