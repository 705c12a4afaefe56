/*
 * Draws a navy funnel outline with a grey line inside for depth.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const FilterIcon = icon(
  18,
  18,
  <>
    <Path d="M4.5 6.5 8.5 10v4" stroke="#BFC4C9" strokeWidth={1.5} />
    <Path d="M2 2h14v3.5l-5 5V15l-4 1.5v-6l-5-5ZM6 5h6" stroke="#001529" strokeWidth={1.5} strokeLinejoin="round" />
  </>,
);
