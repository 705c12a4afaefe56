/*
 * Draws an exclamation mark in a ring, both white, so it needs a darker surface.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const IssueAlertIcon = icon(
  18,
  18,
  <>
    <Circle cx={9} cy={9} r={7} stroke="#fff" strokeWidth={1.5} />
    <Path d="M9 5.25v4.5m0 2.75v.01" stroke="#fff" strokeWidth={1.75} strokeLinecap="round" />
  </>,
);
