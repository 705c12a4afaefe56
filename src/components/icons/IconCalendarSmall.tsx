/*
 * Draws a small calendar sheet in navy outline; the dashes of three black lines stand for its rows
 * of days.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconCalendarSmall = icon(
  13,
  13,
  <>
    <Path
      d="M1 2.5h11v9.75H1zM1 5h11M3.5 1v2m3-2v2m3-2v2"
      stroke="#001529"
      strokeWidth={1}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path d="M2.75 6.75h7.75m-7.75 1.75h7.75m-7.75 1.75h7.75" stroke="#000" strokeWidth={1} strokeDasharray="1 1.25" />
  </>,
);
