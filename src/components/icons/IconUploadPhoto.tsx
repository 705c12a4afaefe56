/*
 * Draws a black arrow that points up out of an open tray, in outline.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconUploadPhoto = icon(
  18,
  18,
  <Path
    d="M2 11v4a1 1 0 0 0 1 1h12a1 1 0 0 0 1-1v-4M9 12V2.5M5.5 6 9 2.5 12.5 6"
    stroke="#000"
    strokeWidth={1.5}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);
