/*
 * Draws three left-aligned bars that shorten downwards, 20, 15 and 10 units long.
 */
import { Path } from 'react-native-svg';

import { icon } from '@/components/icons/icon';
import { ColorPalette } from '@/constants/tokens';

export const MenuBarsIcon = icon(
  32,
  32,
  <Path d="M6 9h20M6 16h15M6 23h10" stroke={ColorPalette.Neutral_2_1} strokeWidth={2.5} strokeLinecap="round" />,
);
