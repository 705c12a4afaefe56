import Animated, { FadeIn, FadeOut, SlideInDown, SlideInUp } from 'react-native-reanimated';

import type { AppearProps } from './types';

const entrances = { fading: FadeIn, rising: SlideInDown, dropping: SlideInUp };

/** A view that comes into sight when it is first drawn. */
export const Appear = ({ by, lasting = 150, after = 0, ...view }: AppearProps) => (
  <Animated.View entering={by && entrances[by].duration(lasting).delay(after)} {...view} />
);

/** A view that fades when it is taken away. */
export const Vanish = (view: AppearProps) => <Animated.View exiting={FadeOut.duration(150)} {...view} />;
