/*
 * Has the tour show the login screens as nobody, before any login.
 */
import type { Tour } from '../tour';

export const tour: Tour = {
  AuthScreen: { as: 'nobody' },
  LoginCRM: { as: 'nobody' },
  LoginDriverV2: { as: 'nobody' },
  LoginHRM: { as: 'nobody' },
  LoginScanIndex: { as: 'nobody' },
  LoginTicket: { as: 'nobody' },
};
