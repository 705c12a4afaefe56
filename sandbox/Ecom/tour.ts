import type { Tour } from '../tour';

export const tour: Tour = {
  MainTabEcom: {},
};
