/*
 * Exports an empty screen table and a params type that names no route.
 */
import type { Screens } from '../everyScreen';

export type AssetParams = object;

export const AssetScreens: Screens = {};
