import DetailsNotQox from '@/screen/QOX/notices/DetailsNotQox';
import NotiIndexQOX from '@/screen/QOX/notices/NotiIndexQOX';
import { MainTabQOX } from '../tabBars';
import type { Screens } from '../everyScreen';

export type QOXParams = {
  /** The codes of the bills that a notice is about. */
  DetailsNotQox: { data?: string[] } | undefined;
};

export const QOXScreens: Screens = {
  MainTabQOX: () => MainTabQOX,
  NotiIndexQOX: () => NotiIndexQOX,
  DetailsNotQox: () => DetailsNotQox,
};
