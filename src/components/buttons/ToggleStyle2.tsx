import Feather from '@expo/vector-icons/Feather';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

import { COLORS } from '@/constants/tokens';
import { PressBase } from './PressBase';

type Props = { active: boolean; setActive?: (active: boolean) => void; label: string };

/** Green with a tick when on, red with a cross when off: the knob covers the other mark. */
export function ToggleStyle2({ active, setActive, label }: Props) {
  const [offset] = useState(() => new Animated.Value(active ? 28 : 0));
  useEffect(() => {
    Animated.spring(offset, { toValue: active ? 28 : 0, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [offset, active]);

  return (
    <PressBase
      role="switch"
      label={label}
      checked={active}
      hitSlop={6}
      onPress={() => setActive?.(!active)}
      style={[styles.pill, { backgroundColor: active ? COLORS.success : COLORS.danger }]}
    >
      <Feather name="check" size={16} color={COLORS.white} />
      <Feather name="x" size={16} color={COLORS.white} />
      <Animated.View style={[styles.knob, { transform: [{ translateX: offset }] }]} />
    </PressBase>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    width: 60,
    height: 32,
    paddingHorizontal: 4,
    borderRadius: 30,
  },
  knob: { position: 'absolute', top: 2, left: 2, width: 28, height: 28, borderRadius: 30, backgroundColor: '#fff' },
});
