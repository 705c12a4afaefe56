import type { GestureResponderEvent } from 'react-native';

import { showMessage } from '@/utils/messages';

// Whoever taps again because the line is slow must not send what has come under the thumb meanwhile. What only shows,
// chooses or goes back acts at once.

/** How long something is new to its user, in milliseconds. */
const settles = 700;
/** The same once it was tapped before that: whoever goes on tapping may not look. */
const settlesInHaste = 1800;
/** Taps on two things in one place within this time are one. */
const doubleTap = 400;
/** How far taps on one place lie apart. */
const thumb = 48;

type Place = { pageX: number; pageY: number };
type CarryOut = (press: () => void) => void;

let last: (Place & { at: number; control?: unknown; isNew?: boolean }) | undefined;
let changed = 0;
let isUnread = false;

/** Told when something that can be pressed comes, goes or comes into sight. */
export const tellChange = () => void (changed = Date.now());

/** Told when an action has ended: what was tapped last may mean something else now. */
export function tellEnd() {
  tellChange();
  if (last) last.control = undefined;
}

/** Told when a touch takes away what lay above the buttons: it presses none. */
export function uncover({ pageX, pageY }: Place) {
  tellChange();
  last = { pageX, pageY, at: changed };
}

const fully: CarryOut = (press) => press();
const notAtAll: CarryOut = () => {};
const withoutSending: CarryOut = (press) => {
  isUnread = true;
  try {
    press();
  } finally {
    isUnread = false;
  }
};

/** How to carry out a press. A mouse is aimed; keys and screen readers have no place. */
export function judge(event?: GestureResponderEvent): CarryOut {
  const { pageX = 0, pageY = 0, pointerType } = (event?.nativeEvent ?? {}) as Partial<PointerEvent>;
  if (pointerType === 'mouse' || !(pageX || pageY)) return fully;

  const at = Date.now();
  const control = event?.currentTarget;
  const before = last && Math.hypot(last.pageX - pageX, last.pageY - pageY) < thumb ? last : undefined;
  const isOther = !!before && before.control !== control;
  const isNew = (isOther || before?.isNew) && Math.abs(at - changed) < (isOther ? settles : settlesInHaste);
  if (isNew && isOther && at - before.at < doubleTap) return notAtAll;
  last = { pageX, pageY, at, control, isNew };
  return isNew ? withoutSending : fully;
}

/** Asked by whatever sends or decides something, in the moment of the press. Its user hears why nothing happens. */
export function isTooEarly() {
  const text = 'Màn hình vừa đổi, hãy xem rồi nhấn lại';
  if (isUnread) showMessage({ title: 'Thông báo', text, kind: 'info', yields: true });
  return isUnread;
}
