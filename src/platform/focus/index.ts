import { Keyboard } from 'react-native';

/** Ends the editing of a field before something opens above it. */
export function leaveFocus(): undefined {
  Keyboard.dismiss();
}
