/*
 * Registers two password routes, whose lower-case names have to be matched exactly.
 */
import { ChangePassword, ForgotPassword } from '@/screen/Login/passwords';
import type { Screens } from '../../params';

export const password: Screens = {
  changePassword: () => ChangePassword,
  forgotPassword: () => ForgotPassword,
};
