import { isValidElement, useContext, useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import {
  Platform,
  Pressable, // eslint-disable-line no-restricted-imports -- here alone
  View,
  type GestureResponderEvent,
  type PressableProps,
  type Role,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { keepsCursor } from '@/platform/focus';
import { CoverContext, hasLeft, isMeant } from './meant';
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
  const act = useWait(() => carryOut(() => onPress?.()), wait);
  const ariaChosen = role === 'button' && Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected'; // as a browser knows it
  const { view, isMeantFor } = useControl(label ?? textIn(children));

  return (
    <Pressable
      ref={view}
      role={onlySeen ? undefined : role}
      aria-label={label}
      aria-valuetext={Platform.OS === 'web' ? undefined : value} // a browser reads the text inside
      aria-checked={checked}
      {...{ [ariaChosen]: selected }}
      aria-expanded={expanded ?? (role === 'combobox' ? false : undefined)}
      aria-busy={busy}
      disabled={disabled || !onPress}
      hitSlop={hitSlop}
      onPress={(event) => isMeantFor(event) && act()}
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

/** What a control says, but for numbers: they count, and name rows that are alike. */
function textIn(node: ReactNode): string {
  if (typeof node === 'string') return node;
  if (Array.isArray(node)) return node.map(textIn).join('');
  return isValidElement<{ children?: ReactNode }>(node) ? textIn(node.props.children) : '';
}

/** A control that has got another name is another one. */
function useControl(named: string) {
  const view = useRef<View>(null);
  const since = useRef(0);
  const name = named.replace(/\d+/g, '');
  const isCovered = useContext(CoverContext);

  useLayoutEffect(() => {
    since.current = Date.now();
    return () => hasLeft(name, isCovered);
  }, [name, isCovered]);

  return {
    view,
    isMeantFor: (event: GestureResponderEvent) => isMeant({ view: view.current, name, since: since.current }, event),
  };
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
