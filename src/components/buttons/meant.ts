import type { GestureResponderEvent } from 'react-native';

import { showMessage } from '@/utils/messages';

// Whoever taps again because the line is slow must not send what has come under the thumb meanwhile. What only shows,
// chooses or goes back acts at once.

/** How long something is new to its user, in milliseconds. */
const settles = 700;
/** The same for whoever goes on tapping at once, and so may not look. */
const settlesInHaste = 1800;
/** Nobody has seen yet what came within this time: two taps in one place are one, and what has moved takes none. */
const glance = 400;
/** How far taps on one place lie apart. */
const thumb = 48;

type Place = { pageX: number; pageY: number };

let last: (Place & { at: number; control?: unknown; isNew?: boolean }) | undefined;
let changed = 0;
let renewed = 0;
let isUnread = false;

/** Told when something that can be pressed comes, goes or comes into sight. */
export const tellChange = () => void (changed = Date.now());

/** Told when an answer differs from what is shown. If anything to press comes or goes with it, all may lie elsewhere. */
export const tellNews = () => void (renewed = Date.now());

/** Told when an action has ended: what was tapped last may mean something else now. */
export function tellEnd() {
  tellChange();
  if (last) last.control = undefined;
}

/** Told of each touch: a thumb that has been elsewhere since aims anew. */
export function tellTouch({ pageX, pageY }: Place) {
  if (last && Math.hypot(last.pageX - pageX, last.pageY - pageY) > thumb) last = undefined;
}

/** Told when a touch takes away what lay above the buttons: it presses none. */
export const uncover = ({ pageX, pageY }: Place) => void (last = { pageX, pageY, at: Date.now(), isNew: true });

const carryOut = (isNew: boolean) => (press: () => void) => {
  isUnread = isNew;
  try {
    press();
  } finally {
    isUnread = false;
  }
};

/** How to carry out a press. A mouse is aimed; keys and screen readers have no place. */
export function judge(event?: GestureResponderEvent) {
  const { pageX = 0, pageY = 0, pointerType } = (event?.nativeEvent ?? {}) as Partial<PointerEvent>;
  if (pointerType === 'mouse' || !(pageX || pageY)) return carryOut(false);

  tellTouch({ pageX, pageY });
  const before = last;
  const at = Date.now();
  const control = event?.currentTarget;
  const isOther = !!before && before.control !== control;
  const isHasty = !isOther && !!before && Math.abs(at - before.at) < settles;
  const isRecent = Math.abs(at - changed) < (isHasty ? settlesInHaste : settles);
  if (isOther && (isRecent || before.isNew) && Math.abs(at - before.at) < glance) return () => {};
  const hasMoved = changed >= renewed && Math.abs(at - renewed) < glance;
  const isNew = (isRecent && (isOther || before?.isNew)) || hasMoved;
  last = { pageX, pageY, at, control, isNew };
  return carryOut(isNew);
}

/** Asked by whatever sends or decides something, in the moment of the press. Its user hears why nothing happens. */
export function isTooEarly() {
  const text = 'Màn hình vừa đổi, hãy xem rồi nhấn lại';
  if (isUnread) showMessage({ title: 'Thông báo', text, kind: 'info', yields: true });
  return isUnread;
}
