import { type ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { KeyboardProvider } from '@/platform/keyboard';

/** What surrounds the whole app on a phone. */
export const Frame = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <GestureHandlerRootView>
      <KeyboardProvider>{children}</KeyboardProvider>
    </GestureHandlerRootView>
  </SafeAreaProvider>
);
