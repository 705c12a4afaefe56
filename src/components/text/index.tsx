import { Children, isValidElement, type ComponentProps, type ComponentPropsWithRef, type ReactNode } from 'react';
import { Text as NativeText, TextInput as NativeTextInput } from 'react-native';

import { tellOfGap, textOf } from '@/utils/texts';
import { drawnFace } from './face';

/** Text follows the size chosen in the phone's settings up to here; beyond, screens would fall apart. */
const largest = 1.3;

/** A record in the place of a text would stop the screen from being drawn. */
function drawable(child: ReactNode): ReactNode {
  if (Array.isArray(child)) return Children.map(child.map(drawable), (part) => part);
  if (typeof child === 'string') tellOfGap(child);
  return isValidElement(child) || textOf(child) ? child : null;
}

/** Every text of the app, in its own face. What is no text, such as a record or a missing value, is left out. */
export function Text({ children, ...props }: ComponentProps<typeof NativeText>) {
  return (
    <NativeText maxFontSizeMultiplier={largest} {...props} style={[props.style, drawnFace(props.style)]}>
      {drawable(children)}
    </NativeText>
  );
}

export const TextInput = (props: ComponentPropsWithRef<typeof NativeTextInput>) => (
  <NativeTextInput maxFontSizeMultiplier={largest} {...props} style={[props.style, drawnFace(props.style)]} />
);
