/*
 * Exports an empty screen table and a params type that names no route.
 */
import type { Screens } from '../everyScreen';

export type CRMParams = object;

export const CRMScreens: Screens = {};
