import type { Screens } from '../screens';

export type AssetParams = object;

export const AssetScreens: Screens = {};
