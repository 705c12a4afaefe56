/*
 * Draws a red map pin with an open hole; a darker shape over its right half goes around that hole.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconLocationPin = icon(
  20,
  20,
  <>
    <Path
      d="M10 .75a7 7 0 0 0-7 7C3 13 10 19.5 10 19.5S17 13 17 7.75a7 7 0 0 0-7-7Zm0 10a3 3 0 1 1 0-6 3 3 0 0 1 0 6Z"
      fill="#FF4A4A"
      fillRule="evenodd"
    />
    <Path d="M10 .75v4a3 3 0 0 1 0 6v8.75S17 13 17 7.75a7 7 0 0 0-7-7Z" fill="#E7343F" />
  </>,
);
