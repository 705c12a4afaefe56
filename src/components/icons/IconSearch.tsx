/*
 * Draws a magnifying glass in the caller's `fill`; the even-odd rule keeps the lens open.
 */
import { Path } from 'react-native-svg';

import { tintedIcon } from './icon';

export const IconSearch = tintedIcon(
  20,
  20,
  <Path
    d="M8.5 1.5a7 7 0 1 0 4.2 12.6l4.1 4.1a.99.99 0 0 0 1.4-1.4l-4.1-4.1A7 7 0 0 0 8.5 1.5Zm0 2a5 5 0 1 1 0 10 5 5 0 0 1 0-10Z"
    fillRule="evenodd"
  />,
);
