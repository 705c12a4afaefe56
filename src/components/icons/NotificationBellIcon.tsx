/*
 * Draws an amber bell with a red dot at its top right. The dot is part of the drawing, so it
 * cannot be switched off.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const NotificationBellIcon = icon(
  27,
  27,
  <>
    <Path d="M13.5 2.5a7.5 7.5 0 0 0-7.5 7.5v5.5L3.5 20h20L21 15.5V10a7.5 7.5 0 0 0-7.5-7.5Z" fill="#FFC107" />
    <Path d="M9.75 21.5a3.75 3.75 0 0 0 7.5 0Z" fill="#FFA000" />
    <Circle cx={20} cy={6} r={4} fill="#DC3030" />
  </>,
);
