/*
 * Draws a blue camera outline whose top right corner is left open, to make room for a plus sign.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const IconAddPhoto = icon(
  25,
  25,
  <>
    <Path
      d="M14 4.5H9.5L7.5 7.5h-4a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h17a2 2 0 0 0 2-2V12M20 2v7m-3.5-3.5h7"
      stroke="#00A3FF"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Circle cx={12} cy={14} r={3.75} stroke="#00A3FF" strokeWidth={2} />
  </>,
);
