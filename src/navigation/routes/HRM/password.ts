/*
 * Registers the HRM password change, whose component is a named export.
 */
import { ChangePassHRM } from '@/screen/Login/passwords';
import type { Screens } from '../../params';

export const password: Screens = {
  ChangePassHRM: () => ChangePassHRM,
};
