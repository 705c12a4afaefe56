/*
 * Draws the empty box: no mark colour is given, so no tick.
 */
import { checkbox } from './checkbox';

export const IconCheckboxOff = checkbox({ fill: '#fff', stroke: '#979797', rx: 2.4 });
