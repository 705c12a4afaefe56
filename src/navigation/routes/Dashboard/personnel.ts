/*
 * Registers the single personnel route as a function returning its component.
 */
import DsbNhansu from '@/screen/Dashboard/personnel/DsbNhansu';
import type { Screens } from '../../params';

export const personnel: Screens = { DsbNhansu: () => DsbNhansu };
