import { Keyboard, TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

import { codeField } from './codeField';

export { cursorInCodeField, type CodeField } from './codeField';

/** For a view that is pressed: here a press leaves the cursor in its field by itself. */
export const keepsCursor = {};

type Input = ReturnType<typeof TextInput.State.currentlyFocusedInput>;

function giveBack(field: Input | undefined, isInFront: () => boolean) {
  if (field && isInFront() && !TextInput.State.currentlyFocusedInput()) field.focus();
}

/**
 * Ends the editing of a field before something opens above it. One that takes codes keeps the cursor, as a scanner types
 * on; what takes it from there gives it back. Elsewhere the keyboard would only come up again.
 */
export function leaveFocus(isInFront = () => true) {
  const field = codeField();
  if (!field) return Keyboard.dismiss();
  const input = TextInput.State.currentlyFocusedInput();
  const wasTypedByHand = KeyboardController.isVisible();
  field.leave();
  void KeyboardController.dismiss({ keepFocus: true });
  return () => {
    giveBack(input, isInFront);
    if (wasTypedByHand && codeField() === field && isInFront()) KeyboardController.setFocusTo('current');
  };
}

/**
 * Keeps keys from the field that has the cursor, unless it takes codes: it would miss those that come meanwhile. Answers
 * how to end that: the field gets the cursor back, if still in front.
 */
export function holdKeys(isInFront: () => boolean) {
  if (codeField()) return () => {};
  const field = TextInput.State.currentlyFocusedInput();
  field?.blur();
  return () => giveBack(field, isInFront);
}
