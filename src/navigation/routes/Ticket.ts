import { MainTabTicket } from '../tabBars';
import type { Screens } from '../screens';

export type TicketParams = object;

export const TicketScreens: Screens = {
  MainTabTicket: () => MainTabTicket,
};
