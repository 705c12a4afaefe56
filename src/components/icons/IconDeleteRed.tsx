/*
 * Draws a dark red dustbin in outline, with a lid and two grooves.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconDeleteRed = icon(
  15,
  15,
  <Path
    d="M1.5 3.5h12M5.5 3.5v-2h4v2m-7 0 .75 10h8.5l.75-10M6 6.5v4.25m3-4.25v4.25"
    stroke="#891B1A"
    strokeWidth={1.25}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);
