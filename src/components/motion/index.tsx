import { Platform, type ViewProps } from 'react-native';
import Animated, { FadeOut, useAnimatedStyle, withTiming } from 'react-native-reanimated';

type AppearProps = ViewProps & {
  /**
   * Out of nothing, from a little below, from the foot of the screen, from its top, or from half its size. Without it,
   * it is just there.
   */
  by?: 'fading' | 'settling' | 'rising' | 'dropping' | 'growing';
  /** Milliseconds. */
  lasting?: number;
  after?: number;
};

type SlideProps = ViewProps & {
  /** How far to the right. */
  x: number;
};

// Styles, not `entering`: that hides a view for its first frame, and a hidden field cannot take the cursor.
const entrances = {
  fading: { from: { opacity: 0 } },
  settling: { from: { opacity: 0, transform: [{ translateY: 12 }] } },
  rising: { from: { transform: [{ translateY: '100%' }] } },
  dropping: { from: { transform: [{ translateY: '-100%' }] } },
  growing: { from: { opacity: 0, transform: [{ scale: 0.5 }] } },
} as const;

/** A view that comes into sight when it is first drawn. */
export function Appear({ by, lasting = 150, after = 0, style, ...view }: AppearProps) {
  const motion =
    by &&
    ({
      animationName: entrances[by],
      animationDuration: lasting,
      animationDelay: after,
      animationFillMode: 'backwards',
      animationTimingFunction: 'ease-out',
    } as const);
  return <Animated.View style={[style, motion]} {...view} />;
}

// In a browser the library fades a dead copy of the view, whose buttons seem to be there still.
const exit = Platform.OS === 'web' ? undefined : FadeOut.duration(150);

/** A view that fades when it is taken away. */
export const Vanish = (view: ViewProps) => <Animated.View exiting={exit} {...view} />;

/** A view that slides to its new place whenever that changes. */
export function Slide({ x, style, ...view }: SlideProps) {
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: withTiming(x, { duration: 200 }) }] }));
  return <Animated.View style={[style, place]} {...view} />;
}

type BlinkProps = ViewProps & { label: string; duration: number; repeat_count?: number };

const blinking = { from: { opacity: 0 }, to: { opacity: 1 } };

/** A sign that comes into sight in two steps of `duration` milliseconds, again and again. */
export function Blink({ label, duration, repeat_count, style, ...view }: BlinkProps) {
  const motion = {
    animationName: blinking,
    animationDuration: 2 * duration,
    animationIterationCount: repeat_count ?? ('infinite' as const),
  };
  return <Animated.View accessible role="img" aria-label={label} style={[style, motion]} {...view} />;
}
