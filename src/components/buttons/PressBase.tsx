import { useContext, useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import {
  Platform,
  Pressable,
  View,
  type PressableProps,
  type Role,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { keepsCursor } from '@/platform/focus';
import { PressContext } from './started';

export type PressProps = {
  onPress?: () => void;
  /** Several presses within so many milliseconds act once, after the last. */
  wait?: number;
  /** The name of the control, where no text in it gives one. */
  label?: string;
  /** What the control shows, where `label` is its name. */
  value?: string;
  role?: Role;
  checked?: boolean;
  /** Of a tab. */
  selected?: boolean;
  /** Whether what the control folds is open. */
  expanded?: boolean;
  disabled?: boolean;
  busy?: boolean;
  /** How far around a small control presses count. */
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  onLayout?: PressableProps['onLayout'];
  children?: ReactNode;
};

/** Everything that can be pressed. Without an action it leaves presses to what it stands in. */
export function PressBase({
  onPress,
  wait = 0,
  label,
  value,
  role = 'button',
  checked,
  selected,
  expanded,
  disabled,
  busy,
  hitSlop,
  style,
  children,
  ...rest
}: PressProps) {
  const carryOut = useContext(PressContext);
  const press = useWait(() => carryOut(() => onPress?.()), wait);

  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-valuetext={Platform.OS === 'web' ? undefined : value} // a browser reads the text inside
      aria-checked={checked}
      aria-selected={selected}
      aria-expanded={expanded ?? (role === 'combobox' ? false : undefined)}
      aria-busy={busy}
      disabled={disabled || !onPress}
      hitSlop={hitSlop}
      onPress={press}
      style={({ pressed }) => [style, pressed && { opacity: 0.75 }]}
      {...keepsCursor}
      {...rest}
    >
      {children}
      {hitSlop && Platform.OS === 'web' && <View style={{ position: 'absolute', inset: -hitSlop }} />}
    </Pressable>
  );
}

/** What runs after the wait is the action of that moment, not of the press. */
function useWait(action: () => void, wait: number) {
  const newest = useRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    newest.current = action;
  });

  useEffect(() => () => clearTimeout(timer.current), []);

  if (wait === 0) return action;

  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(), wait);
  };
}
