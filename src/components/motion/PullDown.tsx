import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

type Props = {
  /** Called when the panel has been pulled down far or fast enough. Without it the panel stays in place. */
  onPull?: () => void;
  /** What the panel is pulled by. */
  handle: ReactNode;
  handleStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const isPulled = (distance: number, unitsPerSecond: number) => distance > 80 || unitsPerSecond > 800;

/** A panel that follows the finger downwards. */
export function PullDown({ onPull, handle, handleStyle, style, children }: Props) {
  const offset = useSharedValue(0);
  const pulled = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  const gesture = Gesture.Pan()
    .enabled(!!onPull)
    .runOnJS(true)
    .activeOffsetY(6)
    .onUpdate(({ translationY }) => offset.set(Math.max(0, translationY)))
    .onEnd(({ translationY, velocityY }) => {
      const isDone = isPulled(translationY, velocityY);
      if (isDone) onPull?.();
      offset.set(withDelay(isDone ? 300 : 0, withTiming(0)));
    });

  return (
    <Animated.View style={[style, pulled]}>
      <GestureDetector gesture={gesture}>
        <View style={handleStyle}>{handle}</View>
      </GestureDetector>
      {children}
    </Animated.View>
  );
}
