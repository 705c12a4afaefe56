import type { Tour } from '../tour';

export const tour: Tour = {
  MainTabQOX: {},
  NotiIndexQOX: {},
  DetailsNotQox: { params: ({ courier }) => ({ data: courier.bills.slice(0, 3).map(({ code }) => code) }) },
};
