import type { Screens } from '../screens';

export type ScanParams = object;

export const ScanScreens: Screens = {};
