/*
 * Draws an empty green ring, the radio button that is not chosen.
 */
import { Circle } from 'react-native-svg';

import { icon } from './icon';

export const IconRadioOff = icon(20, 20, <Circle cx={10} cy={10} r={7.5} stroke="#00AD4F" strokeWidth={1.7} />);
