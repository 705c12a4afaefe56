/*
 * Draws a shopping cart: the two amber fills come first, so that the dark outline and wheels are
 * painted over their edges.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from '@/components/icons/icon';

export const CartIcon = icon(
  32,
  32,
  <>
    <Path d="M8 9h20l-3 11H10.5Z" fill="#FFC107" />
    <Path d="M9.4 15h17L25 20H10.5Z" fill="#FFA000" />
    <Path
      d="M3 5h4l4 18h14M8 9h20l-3 11H10.5"
      stroke="#08385D"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Circle cx={13} cy={27} r={2} fill="#08385D" />
    <Circle cx={23} cy={27} r={2} fill="#08385D" />
  </>,
);
