import { Keyboard, TextInput } from 'react-native';

import { hasCodeField } from './codeField';

export { cursorInCodeField } from './codeField';

/** For a view that is pressed: here a press leaves the cursor in its field by itself. */
export const keepsCursor = {};

/**
 * Ends the editing of a field before something opens above it. Answers how to give the cursor back to a field that takes
 * codes: a scanner types on. Elsewhere the keyboard would only come up again.
 */
export function leaveFocus(isInFront = () => true) {
  const field = hasCodeField() ? TextInput.State.currentlyFocusedInput() : undefined;
  Keyboard.dismiss();
  return giveBack(field, isInFront);
}

const giveBack =
  (field: ReturnType<typeof TextInput.State.currentlyFocusedInput> | undefined, isInFront: () => boolean) => () => {
    if (field && isInFront() && !TextInput.State.currentlyFocusedInput()) field.focus();
  };

/**
 * Keeps keys from the field that has the cursor, unless it takes codes: it would miss those that come meanwhile. Answers
 * how to end that: the field gets the cursor back, if still in front.
 */
export function holdKeys(isInFront: () => boolean) {
  if (hasCodeField()) return () => {};
  const field = TextInput.State.currentlyFocusedInput();
  field?.blur();
  return giveBack(field, isInFront);
}
