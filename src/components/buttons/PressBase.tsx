import { useContext, useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import {
  Platform,
  Pressable, // eslint-disable-line no-restricted-imports -- here alone
  View,
  type PressableProps,
  type Role,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { keepsCursor } from '@/platform/focus';
import { judge, tellChange } from './meant';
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
  /** Whether a tab or a day is the chosen one. */
  selected?: boolean;
  /** Whether what the control folds is open. */
  expanded?: boolean;
  disabled?: boolean;
  busy?: boolean;
  /** Hides the control from screen readers, where another one does the same for them. */
  onlySeen?: boolean;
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
  onlySeen,
  hitSlop,
  style,
  children,
  ...rest
}: PressProps) {
  const carryOut = useContext(PressContext);
  const act = useWait((judged: ReturnType<typeof judge>) => carryOut(() => judged(() => onPress?.())), wait);
  const ariaChosen = role === 'button' && Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected'; // as a browser knows it

  useLayoutEffect(() => {
    tellChange();
    return tellChange;
  }, []);

  return (
    <Pressable
      role={onlySeen ? undefined : role}
      aria-label={label}
      aria-valuetext={Platform.OS === 'web' ? undefined : value} // a browser reads the text inside
      aria-checked={checked}
      {...{ [ariaChosen]: selected }}
      aria-expanded={expanded ?? (role === 'combobox' ? false : undefined)}
      aria-busy={busy}
      disabled={disabled || !onPress}
      hitSlop={hitSlop}
      onPress={(event) => act(judge(event))}
      style={({ pressed }) => [style, pressed && !onlySeen && { opacity: 0.75 }]}
      {...keepsCursor}
      {...(onlySeen && unheard)}
      {...rest}
    >
      {children}
      {hitSlop && Platform.OS === 'web' && <View style={{ position: 'absolute', inset: -hitSlop }} />}
    </Pressable>
  );
}

const unheard = { accessible: false, focusable: false, tabIndex: -1 } as const;

/** What runs after the wait is the action of that moment, not of the press. */
function useWait<Args extends unknown[]>(action: (...args: Args) => void, wait: number) {
  const newest = useRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => {
    newest.current = action;
  });

  useEffect(() => () => clearTimeout(timer.current), []);

  if (wait === 0) return action;

  return (...args: Args) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(...args), wait);
  };
}
