/*
 * Draws a red triangle with a pale exclamation mark, whose dot is a 0.01 line made round by its
 * caps.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconWarning = icon(
  15,
  15,
  <>
    <Path d="M7.5 1.75 13.75 13H1.25Z" fill="#EB5757" stroke="#EB5757" strokeWidth={1.5} strokeLinejoin="round" />
    <Path d="M7.5 5.5v3.75m0 2v.01" stroke="#FFFCF3" strokeWidth={1.5} strokeLinecap="round" />
  </>,
);
