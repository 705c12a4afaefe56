import { createContext } from 'react';
import type { GestureResponderEvent, View } from 'react-native';

import { screenInFront } from '@/navigation/ref';

// A press counts for what its user could see. What has come under the thumb meanwhile, through an answer, a row that left,
// a sheet or another screen, takes no press there for a moment; elsewhere presses act at once.

/** How long something is new to its user, in milliseconds. */
const settles = 900;
/** How far taps on one place lie apart. */
const thumb = 48;
/** How far a button may have moved and still be where it was. */
const jolt = 8;
/** A way back, and a new try to load: they do no harm, and the next one often stands in the same place. */
const repeated = ['Quay lại', 'Thử lại'];
/** Two taps within this time are one. */
const doubleTap = 400;

type Place = { pageX: number; pageY: number };

/** Something that can be pressed, its name, and since when it has stood there under it. */
export type Control = { view: View | null; name: string; since: number };

type Press = Place & {
  at: number;
  control?: Control;
  corner?: DOMRect;
  screen?: string;
  /** What was pressed has left. */
  isGone?: boolean;
  /** Its user has taken away what lay there, to reach what is beneath. */
  isUncovered?: boolean;
  /** What it began is done: the same button would do it again. */
  isDone?: boolean;
};

let last: Press | undefined;
/** When something left, or an action ended, or a tap did nothing: the next one has to wait anew. */
let stirred = 0;

/** Whether something has just happened. A clock that was set back since makes it long ago. */
const isJustNow = (...times: number[]) => Math.abs(Date.now() - Math.max(...times)) < settles;

const isNear = (one: Place, other: Place) => Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) < thumb;
const cornerOf = ({ view }: Control) => view?.getBoundingClientRect?.();

function hasMoved({ control, corner }: Press) {
  const now = control && cornerOf(control);
  return !!now && !!corner && Math.hypot(now.x - corner.x, now.y - corner.y) > jolt;
}

/**
 * Where a thumb has pressed. Keys and screen readers have no place, or the very corner of the screen, and who presses with
 * a mouse sees what lies under it, but for the second half of a double click.
 */
function placeOf(event?: GestureResponderEvent): Place | undefined {
  const { pointerType, detail, pageX = 0, pageY = 0 } = (event?.nativeEvent ?? {}) as Partial<PointerEvent>;
  const isAimed = detail === 0 || (pointerType === 'mouse' && detail === 1);
  return isAimed || (!pageX && !pageY) ? undefined : { pageX, pageY };
}

/** Whether whoever has pressed there knows what the next press meets. */
const goesOn = (press: Press, { name }: Control) =>
  Date.now() - press.at > doubleTap && (press.isUncovered || (press.control?.name === name && repeated.includes(name)));

/** Whether a press is meant for the control that it meets. */
export function isMeant(control: Control, event?: GestureResponderEvent) {
  const place = placeOf(event);
  if (!place) return true;
  const now = Date.now();
  const screen = screenInFront();

  if (last && !goesOn(last, control) && isNear(last, place)) {
    const isSame = last.control?.view === control.view;
    const hasCome = last.isGone || last.screen !== screen || control.since >= last.at;
    const isNew = hasCome || (isSame ? last.isDone : hasMoved(last));
    if (isNew && isJustNow(last.at, control.since, stirred)) {
      stirred = now;
      return false;
    }
    if (isSame && !isNew) {
      last.at = now; // what the first of them began may still be under way
      return true;
    }
  }

  last = { ...place, at: now, control, corner: cornerOf(control), screen };
  return true;
}

/** Whether something covers the controls beneath: what goes there goes unseen. */
export const CoverContext = createContext({ current: false });

/** Told when a control goes, or gets another name. Rows of a list are alike: whichever went, others have moved up. */
export function hasLeft(name: string, isCovered: { current: boolean }) {
  if (isCovered.current) return;
  stirred = Date.now();
  if (last?.control?.name === name) last.isGone = true;
}

/** Told when something begins that the last press has asked for. Answers how to tell that it is done. */
export function begun() {
  const press = last;
  return () => {
    stirred = Date.now();
    if (press) press.isDone = true;
  };
}

/** Told of a tap on what keeps others away while something loads: the next one belongs to it. */
export const tapInVain = () => void (stirred = Date.now());

/** Told when a touch has taken away what lay there: on purpose, unless it was one of a series. */
export function uncover({ pageX, pageY }: Place) {
  const isOfSeries = !!last && isNear(last, { pageX, pageY }) && isJustNow(last.at, stirred);
  last = { pageX, pageY, at: Date.now(), isGone: true, isUncovered: !isOfSeries };
}

/** Told when a finger moves. Who scrolls sees what comes under it. */
export function follow({ nativeEvent }: GestureResponderEvent) {
  if (last && !isNear(last, nativeEvent.changedTouches[0]!)) last = undefined;
}

/** Told when the system takes a touch over, to scroll, and when something is typed: the next tap begins anew. */
export const letGo = () => void (last = undefined);
