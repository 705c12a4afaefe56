/*
 * Draws three bursts of golden rays, each at a random place. A Firework keeps one looping motion
 * for as long as it is mounted, while a timer gives it a new place and new colours.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Line } from 'react-native-svg';

const golds = ['#fcd34d', '#fbbf24', '#f59e0b', '#d97706'];
const randomColor = () => golds[Math.floor(Math.random() * golds.length)];
const anywhere = () => `${Math.random() * 100}%` as const;

/**
 * Eight rays, because Firework sets them an eighth of a turn apart.
 */
const newBurst = () => ({ left: anywhere(), top: anywhere(), rays: Array.from({ length: 8 }, randomColor) });

export const FireworksBackground = () => (
  <View aria-hidden style={styles.layer}>
    <Firework />
    <Firework />
    <Firework />
  </View>
);

/** Opens for two seconds, fades for one, rests for three to eight. */
function newMotion() {
  // Between 6 and 11 seconds. Keyframes need percentages: with 8 seconds, at(2) is 25% and at(3)
  // is 37.5%, which leaves 5 seconds of rest.
  const seconds = 6 + Math.random() * 5;
  const at = (second: number) => `${(100 * second) / seconds}%`;
  const open = [{ scale: 1 }];
  return {
    animationName: {
      from: { opacity: 0, transform: [{ scale: 0.1 }] },
      [at(2)]: { opacity: 1, transform: open },
      [at(3)]: { opacity: 0, transform: open },
      to: { opacity: 0, transform: open },
    },
    animationDuration: seconds * 1000,
    animationIterationCount: 'infinite' as const,
  };
}

/**
 * Rays run 40 units from the centre: ray 0 ends at (90, 50), ray 2 at (50, 90).
 */
function Firework() {
  const [{ left, top, rays }, setBurst] = useState(newBurst);
  // Held in state so that the render after each new burst keeps the same random length.
  const [motion] = useState(newMotion);

  useEffect(() => {
    const timer = setInterval(() => setBurst(newBurst()), 3000);
    return () => clearInterval(timer);
  }, []);

  return (
    <Animated.View style={[styles.burst, { left, top }, motion]}>
      <Svg width={100} height={100} viewBox="0 0 100 100">
        {rays.map((colour, k) => (
          <Line
            key={k}
            x1={50}
            y1={50}
            x2={50 + 40 * Math.cos((k * Math.PI) / 4)}
            y2={50 + 40 * Math.sin((k * Math.PI) / 4)}
            stroke={colour}
            strokeWidth={1.5}
          />
        ))}
      </Svg>
    </Animated.View>
  );
}

/**
 * Bursts placed near the right or bottom edge reach past the layer and are clipped.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', opacity: 0.4 },
  burst: { position: 'absolute', width: 120, height: 120 },
});
