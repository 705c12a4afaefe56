/*
 * Draws a solid blue telephone receiver as one closed shape, its colour fixed in the path.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const PhoneIcon = icon(
  15,
  15,
  <Path
    d="M4.6 1.3 3 1.5C2 1.7 1.3 2.6 1.4 3.6c.5 5.2 4.8 9.5 10 10 1 .1 1.9-.6 2.1-1.6l.2-1.6a1 1 0 0 0-.7-1.1l-2.3-.7a1 1 0 0 0-1 .3l-.9 1a9 9 0 0 1-3.7-3.7l1-.9a1 1 0 0 0 .3-1l-.7-2.3a1 1 0 0 0-1.1-.7Z"
    fill="#00A3FF"
  />,
);
