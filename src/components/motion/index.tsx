import type { ViewProps } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  SlideInDown,
  SlideInUp,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';

type AppearProps = ViewProps & {
  /** Out of nothing, up from the foot of the screen, or down from its top. Without it the view is simply there. */
  by?: 'fading' | 'rising' | 'dropping';
  /** Milliseconds. */
  lasting?: number;
  after?: number;
};

type SlideProps = ViewProps & {
  /** How far to the right. */
  x: number;
};

const entrances = { fading: FadeIn, rising: SlideInDown, dropping: SlideInUp };

/** A view that comes into sight when it is first drawn. */
export const Appear = ({ by, lasting = 150, after = 0, ...view }: AppearProps) => (
  <Animated.View entering={by && entrances[by].duration(lasting).delay(after)} {...view} />
);

/** A view that fades when it is taken away. */
export const Vanish = (view: AppearProps) => <Animated.View exiting={FadeOut.duration(150)} {...view} />;

/** A view that slides to its new place whenever that changes. */
export function Slide({ x, style, ...view }: SlideProps) {
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: withTiming(x, { duration: 200 }) }] }));
  return <Animated.View style={[style, place]} {...view} />;
}
