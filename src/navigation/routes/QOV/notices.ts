/*
 * Registers the notices route, without declaring params for it.
 */
import NotiIndex from '@/screen/QOV/notices/NotiIndex';
import type { Screens } from '../../params';

export const notices: Screens = {
  NotiIndex: () => NotiIndex,
};
