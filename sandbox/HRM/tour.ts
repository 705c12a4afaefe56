import type { Tour } from '../tour';

export const tour: Tour = {
  MainTabHRM: {},
  ChangePassHRM: {},
};
