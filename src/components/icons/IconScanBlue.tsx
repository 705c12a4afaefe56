/*
 * Colours the shared scan drawing with a light blue square and dark blue lines.
 */
import { scanButton } from './scanButton';

export const IconScanBlue = scanButton('#80D2FF', '#00428D');
