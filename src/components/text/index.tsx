import type { ComponentProps, ComponentPropsWithRef } from 'react';
import { Text as NativeText, TextInput as NativeTextInput } from 'react-native';

import { drawnFace } from './face';

/** Text follows the size chosen in the phone's settings up to here; beyond, screens would fall apart. */
const largest = 1.3;

/** Every text of the app, in its own face. */
export function Text(props: ComponentProps<typeof NativeText>) {
  return <NativeText maxFontSizeMultiplier={largest} {...props} style={[props.style, drawnFace(props.style)]} />;
}

export function TextInput(props: ComponentPropsWithRef<typeof NativeTextInput>) {
  return <NativeTextInput maxFontSizeMultiplier={largest} {...props} style={[props.style, drawnFace(props.style)]} />;
}
