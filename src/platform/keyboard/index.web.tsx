import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';

// A browser keeps the edited field in sight by itself.

export { View as KeyboardAvoidingView } from 'react-native';

export const KeyboardAwareScrollView = ({
  bottomOffset: _,
  ...props
}: ComponentProps<typeof ScrollView> & { bottomOffset?: number }) => <ScrollView {...props} />;
