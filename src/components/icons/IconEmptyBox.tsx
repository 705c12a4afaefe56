/*
 * Draws a large pale grey picture for an empty place: an open box, a dashed curve rising from it,
 * and two small triangles that meet in a point.
 */
import { Path } from 'react-native-svg';

import { icon } from './icon';

export const IconEmptyBox = icon(
  99,
  99,
  <>
    <Path
      d="M12 48v34a5 5 0 0 0 5 5h65a5 5 0 0 0 5-5V53a5 5 0 0 0-5-5H47l-6-8H17a5 5 0 0 0-5 5v3Zm0 10h75M37 68h25v9H37z"
      stroke="#E0E0E0"
      strokeWidth={3}
      strokeLinejoin="round"
    />
    <Path d="M44 41c-5-15 8-27 23-26" stroke="#E0E0E0" strokeWidth={2.5} strokeLinecap="round" strokeDasharray="4 5" />
    <Path
      d="m79 15-9-6v12l9-6Zm0 0 10-5v11l-10-6Z"
      fill="#E0E0E0"
      stroke="#E0E0E0"
      strokeWidth={2}
      strokeLinejoin="round"
    />
  </>,
);
