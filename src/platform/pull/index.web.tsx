/*
 * Lets the content follow a finger that drags its handle down, and slide back on release. Motion
 * lives in state as an offset plus CSS transition values: no duration while dragging, 300 ms on
 * the way back.
 */
import { useEffect, useRef, useState } from 'react';
import { PanResponder, View, type ViewStyle } from 'react-native';

import { isPulled, type PullDownProps } from './types';

type Motion = { offset: number; transitionDuration: string; transitionDelay?: string };

const held: Motion = { offset: 0, transitionDuration: '0ms' };
const back: Motion = { offset: 0, transitionDuration: '300ms' };

export function PullDown({ onPull, handle, handleStyle, style, children }: PullDownProps) {
  const [{ offset, ...motion }, setMotion] = useState(held);
  // The responder is created once and would otherwise keep the first `onPull`.
  const pull = useRef(onPull);
  useEffect(() => {
    pull.current = onPull;
  }, [onPull]);

  const [responder] = useState(() =>
    PanResponder.create({
      // A move of 10 down and 4 across is taken; 10 down and 12 across is left to others.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => !!pull.current && dy > 6 && dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => setMotion({ ...held, offset: Math.max(0, dy) }),
      onPanResponderRelease(_, { dy, vy }) {
        // The responder gives speed per millisecond; `isPulled` gets it per second.
        const isDone = isPulled(dy, vy * 1000);
        if (isDone) pull.current?.();
        setMotion({ ...back, transitionDelay: isDone ? '300ms' : '0ms' });
      },
      onPanResponderTerminate: () => setMotion(back),
    }),
  );

  return (
    <View style={[style, { transform: [{ translateY: offset }] }, motion as ViewStyle]}>
      <View style={handleStyle} {...responder.panHandlers}>
        {handle}
      </View>
      {children}
    </View>
  );
}
