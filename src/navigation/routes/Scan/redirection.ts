/*
 * Ties one redirection route to its screen and declares no params.
 */
import NavigationBill from '@/screen/Scan/redirection/NavigationBill';
import type { Screens } from '../../params';

export const redirection: Screens = {
  NavigationBill: () => NavigationBill,
};
