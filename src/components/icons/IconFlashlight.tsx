/*
 * Draws a torch in white outline with a dot for its switch, so it needs a dark surface behind it.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

export const IconFlashlight = icon(
  11,
  21,
  <>
    <Path
      d="M.75.75h9.5v3L8 7.5v11.75a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V7.5L.75 3.75Zm0 3h9.5"
      stroke="#fff"
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
    <Circle cx={5.5} cy={11} r={1.25} fill="#fff" />
  </>,
);
