/*
 * Colours the shared scan drawing with an amber square and navy lines.
 */
import { scanButton } from './scanButton';

export const IconScanYellow = scanButton('#FFC107', '#001529');
