import { Keyboard, TextInput } from 'react-native';

import { ear } from './ear';

export { ear };

/** For a view that is pressed: here a press leaves the cursor in its field by itself. */
export const keepsCursor = {};

/** For a view around everything: here only the touch of another field takes the cursor. */
export const keepsEar = {};

/** The field that its user types into. */
function fieldWithCursor() {
  const field = TextInput.State.currentlyFocusedInput();
  return field === ear.current ? null : field;
}

/** Gives the cursor to the scanner, unless a field that is seen has it. */
export function listen() {
  if (!fieldWithCursor()) ear.current?.focus();
}

/** Ends the editing of a field, such as before something opens above it. Given back, it would bring the keyboard up again. */
export function leaveFocus(): (() => void) | undefined {
  if (fieldWithCursor()) Keyboard.dismiss();
  ear.current?.focus();
  return undefined;
}

/** Keeps keys from the field that has the cursor. Answers how to end that: the field gets it back, if still in front. */
export function holdKeys(isInFront: () => boolean) {
  const field = fieldWithCursor();
  leaveFocus();
  return () => {
    if (field && isInFront() && !fieldWithCursor()) field.focus();
  };
}
