/*
 * Draws a grey arrow with a shaft, pointing to the left.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconBack = icon(
  24,
  24,
  <Path d="M20 12H5m7-7-7 7 7 7" stroke="#848E9C" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />,
);
