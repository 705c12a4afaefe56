/*
 * Draws a green ring around a green dot, with a gap of 3 between them.
 */
import { Circle } from 'react-native-svg';

import { icon } from './icon';

export const IconRadioOn = icon(
  20,
  20,
  <>
    <Circle cx={10} cy={10} r={9} stroke="#00AD4F" strokeWidth={2} />
    <Circle cx={10} cy={10} r={5} fill="#00AD4F" />
  </>,
);
