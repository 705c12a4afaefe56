import { type ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { KeyboardProvider } from '@/platform/keyboard';

/** What surrounds the whole app on a phone. */
export const Frame = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
);
