import { Keyboard, TextInput } from 'react-native';

/** Ends the editing of a field before something opens above it. */
export function leaveFocus(): undefined {
  Keyboard.dismiss();
}

/** Keeps keys from the field that has the cursor. Answers how to end that: it gets the cursor back, if still in front. */
export function holdKeys(isInFront: () => boolean) {
  const field = TextInput.State.currentlyFocusedInput();
  field?.blur();
  return () => {
    if (field && isInFront() && !TextInput.State.currentlyFocusedInput()) field.focus();
  };
}
