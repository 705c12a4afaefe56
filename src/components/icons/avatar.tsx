/*
 * Builds an avatar icon, a person on a ringed disc, from three colours.
 */
import { Circle, Path } from 'react-native-svg';

import { icon } from './icon';

/**
 * The ring reaches the edge exactly: radius 25.5 and half its width, 2.5, make 28, half of 56.
 */
export const avatar = (disc: string, ring: string, person: string) =>
  icon(
    56,
    56,
    <>
      <Circle cx={28} cy={28} r={25.5} fill={disc} stroke={ring} strokeWidth={5} />
      <Circle cx={28} cy={21.5} r={6.75} fill={person} />
      <Path d="M14.5 41c0-6.5 5.5-10 13.5-10s13.5 3.5 13.5 10v1.5h-27Z" fill={person} />
    </>,
  );
