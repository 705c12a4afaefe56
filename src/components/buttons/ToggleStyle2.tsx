/*
 * Draws a switch whose state lives in the parent: a press hands the opposite of `active` to
 * `setActive`, and colour and knob follow once the new value comes back down.
 */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { StyleSheet } from 'react-native';

import { Slide } from '@/components/motion';
import { COLORS } from '@/constants/tokens';
import { PressBase } from './PressBase';

type Props = { active: boolean; setActive?: (active: boolean) => void; label: string };

/** Green with a tick when on, red with a cross when off: the knob covers the other mark. */
export function ToggleStyle2({ active, setActive, label }: Props) {
  // The `hitSlop` of 6 on both sides brings the height of 32 to a target of 44.
  return (
    <PressBase
      role="switch"
      label={label}
      checked={active}
      hitSlop={6}
      onPress={() => setActive?.(!active)}
      style={[styles.pill, { backgroundColor: active ? COLORS.success : COLORS.danger }]}
    >
      <Check size={16} color={COLORS.white} />
      <X size={16} color={COLORS.white} />
      <Slide x={active ? 28 : 0} style={styles.knob} />
    </PressBase>
  );
}

/**
 * The knob spans 2 to 30 when off, over the tick, and 30 to 58 when on, over the cross. Its travel
 * of 28 in `Slide` therefore depends on the width of 60.
 */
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
