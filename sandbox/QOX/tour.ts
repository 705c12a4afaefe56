import type { Tour } from '../tour';
import { pricedBooking } from './pickups';

export const tour: Tour = {
  MainTabQOX: {},
  CalculatorIndexQox: [
    { params: { params: { screen: 'CalculatorIndexQox' } } },
    { label: 'booked', params: ({ express }) => ({ screen: 'BookingBill', databill: express.orders[0] }) },
  ],
  DoOnlineBillQOX: { params: ({ express }) => pricedBooking(express.orders[0]!) },
  NotiIndexQOX: {},
  DetailsNotQox: { params: ({ courier }) => ({ data: courier.bills.slice(0, 3).map(({ code }) => code) }) },
};
