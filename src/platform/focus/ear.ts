import { createRef } from 'react';
import type { TextInput } from 'react-native';

/** The unseen field that a hardware scanner types into: there while a screen takes codes. */
export const ear = createRef<TextInput>();
