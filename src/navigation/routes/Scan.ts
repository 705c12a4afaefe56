import { LoginScanIndex } from '@/screen/Login/screens';
import type { Screens } from '../screens';

export type ScanParams = object;

export const ScanScreens: Screens = {
  LoginScanIndex: () => LoginScanIndex,
};
