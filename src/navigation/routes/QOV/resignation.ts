/*
 * Registers the resignation route, whose key is the general name `Ticket`.
 */
import Ticket from '@/screen/QOV/resignation/Ticket';
import type { Screens } from '../../params';

export const resignation: Screens = { Ticket: () => Ticket };
