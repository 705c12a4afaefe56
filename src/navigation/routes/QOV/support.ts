/*
 * Registers three support routes. Only `Sucovanhanh` declares params, and both the object and its
 * `tab` may be left out.
 */
import CreateTicketCS from '@/screen/QOV/support/CreateTicketCS';
import Sucovanhanh from '@/screen/QOV/support/Sucovanhanh';
import TicketCS from '@/screen/QOV/support/TicketCS';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    Sucovanhanh: { tab?: number } | undefined;
  }
}

export const support: Screens = {
  CreateTicketCS: () => CreateTicketCS,
  Sucovanhanh: () => Sucovanhanh,
  TicketCS: () => TicketCS,
};
