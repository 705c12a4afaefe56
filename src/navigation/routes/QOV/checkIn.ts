/*
 * Registers the check-in route and two log screens, which stay reachable side by side under
 * separate names.
 */
import CheckIn from '@/screen/QOV/checkIn/CheckIn';
import LogCheckIn from '@/screen/QOV/checkIn/LogCheckIn';
import LogCheckInV3 from '@/screen/QOV/checkIn/LogCheckInV3';
import type { Screens } from '../../params';

export const checkIn: Screens = {
  CheckIn: () => CheckIn,
  LogCheckIn: () => LogCheckIn,
  LogCheckInV3: () => LogCheckInV3,
};
