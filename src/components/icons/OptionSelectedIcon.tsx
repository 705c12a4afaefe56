/*
 * Draws a disc in the caller's `fill` with a pale tick on it.
 */
import { Circle, Path } from 'react-native-svg';

import { tintedIcon } from './icon';

/**
 * The tick sets its own `fill` to none, or it would inherit that of the disc.
 */
export const OptionSelectedIcon = tintedIcon(
  20,
  19,
  <>
    <Circle cx={10} cy={9.5} r={9.5} />
    <Path
      d="m5.75 9.75 3 3 5.5-6"
      fill="none"
      stroke="#FAFAFA"
      strokeWidth={1.75}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>,
);
