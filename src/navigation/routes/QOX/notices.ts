import DetailsNotQox from '@/screen/QOX/notices/DetailsNotQox';
import NotiIndexQOX from '@/screen/QOX/notices/NotiIndexQOX';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** The codes of the bills that a notice is about. */
    DetailsNotQox: { data?: string[] } | undefined;
  }
}

export const notices: Screens = {
  DetailsNotQox: () => DetailsNotQox,
  NotiIndexQOX: () => NotiIndexQOX,
};
