/*
 * Registers the check-in log route, without declaring params for it.
 */
import LogCheckInV2 from '@/screen/HRM/checkIn/LogCheckInV2';
import type { Screens } from '../../params';

export const checkIn: Screens = { LogCheckInV2: () => LogCheckInV2 };
