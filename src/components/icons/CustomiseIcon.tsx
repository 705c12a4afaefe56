/*
 * Draws a gear that is blue by default.
 */
import { Path, type SvgProps } from 'react-native-svg';

import { tintedIcon } from './icon';

/**
 * The even-odd rule keeps the hole in the middle open.
 */
const Gear = tintedIcon(
  11,
  11,
  <Path
    d="M4.4 1.6 4.6.3h1.8l.2 1.3.9.4 1.1-.8 1.2 1.2L9 3.5l.4.9 1.3.2v1.8l-1.3.2-.4.9.8 1.1-1.2 1.2L7.5 9l-.9.4-.2 1.3H4.6l-.2-1.3-.9-.4-1.1.8-1.2-1.2L2 7.5l-.4-.9-1.3-.2V4.6l1.3-.2.4-.9-.8-1.1 1.2-1.2 1.1.8ZM5.5 3.7a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6Z"
    fillRule="evenodd"
  />,
);

/**
 * The blue stands before the spread, so a caller's `fill` replaces it.
 */
export const CustomiseIcon = (props: SvgProps) => <Gear fill="#00A3FF" {...props} />;
