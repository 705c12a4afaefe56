/*
 * Supplies an empty table and a params type that names no fields.
 */
import type { Screens } from '../everyScreen';

export type ScanParams = object;

export const ScanScreens: Screens = {};
