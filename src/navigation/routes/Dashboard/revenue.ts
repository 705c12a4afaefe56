/*
 * Registers the revenue details route, without declaring params for it.
 */
import RevenueDetails from '@/screen/Dashboard/revenue/RevenueDetails';
import type { Screens } from '../../params';

export const revenue: Screens = { RevenueDetails: () => RevenueDetails };
