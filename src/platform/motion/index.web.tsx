import { View, type ViewStyle } from 'react-native';

import type { AppearProps, SlideProps } from './types';

// A browser's own animations: the phone's library would make up a quarter of what it loads at the start.
const entrances = {
  fading: { from: { opacity: 0 } },
  rising: { from: { transform: 'translateY(100vh)' } },
  dropping: { from: { transform: 'translateY(-100%)' } },
};

export function Appear({ by, lasting = 150, after = 0, style, ...view }: AppearProps) {
  const motion = by && {
    animationKeyframes: entrances[by],
    animationDuration: `${lasting}ms`,
    animationDelay: `${after}ms`,
    animationFillMode: 'backwards',
    animationTimingFunction: 'ease-out',
  };
  return <View style={[style, motion as ViewStyle]} {...view} />;
}

export { View as Vanish };

export const Slide = ({ x, style, ...view }: SlideProps) => (
  <View style={[style, sliding as ViewStyle, { transform: [{ translateX: x }] }]} {...view} />
);

const sliding = { transitionProperty: 'transform', transitionDuration: '200ms' };
