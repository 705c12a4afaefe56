import type { Screens } from '../screens';

export type CRMParams = object;

export const CRMScreens: Screens = {};
