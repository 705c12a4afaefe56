/*
 * Draws a green camera in outline; the ring in the middle is its lens, and the surface behind
 * shows through.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const IconPhotoGreen = icon(
  15,
  15,
  <>
    <Path
      d="M5.25 2.5 4 4.25H2a1 1 0 0 0-1 1V12a1 1 0 0 0 1 1h11a1 1 0 0 0 1-1V5.25a1 1 0 0 0-1-1h-2L9.75 2.5Z"
      stroke="#1C655E"
      strokeWidth={1.25}
      strokeLinejoin="round"
    />
    <Circle cx={7.5} cy={8.25} r={2.25} stroke="#1C655E" strokeWidth={1.25} />
  </>,
);
