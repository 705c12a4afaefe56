import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';

import { isPulled, type PullDownProps } from './types';

export function PullDown({ onPull, handle, handleStyle, style, children }: PullDownProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const pull = useRef(onPull);
  useEffect(() => {
    pull.current = onPull;
  }, [onPull]);

  const [responder] = useState(() => {
    const settle = (delay: number) =>
      Animated.timing(offset, { toValue: 0, delay, duration: 300, useNativeDriver: false }).start();
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => !!pull.current && dy > 6 && dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease(_, { dy, vy }) {
        const isDone = isPulled(dy, vy * 1000);
        if (isDone) pull.current?.();
        settle(isDone ? 300 : 0);
      },
      onPanResponderTerminate: () => settle(0),
    });
  });

  return (
    <Animated.View style={[style, { transform: [{ translateY: offset }] }]}>
      <View style={handleStyle} {...responder.panHandlers}>
        {handle}
      </View>
      {children}
    </Animated.View>
  );
}
