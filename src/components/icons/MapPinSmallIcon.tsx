/*
 * Draws a small red map pin with a pale disc painted over its head.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const MapPinSmallIcon = icon(
  15,
  15,
  <>
    <Path d="M7.5.75a5 5 0 0 0-5 5c0 3.75 5 8.5 5 8.5s5-4.75 5-8.5a5 5 0 0 0-5-5Z" fill="#EB5757" />
    <Circle cx={7.5} cy={5.75} r={2} fill="#FFE1D6" />
  </>,
);
