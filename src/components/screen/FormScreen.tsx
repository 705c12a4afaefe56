import type { Ref } from 'react';
import { StyleSheet } from 'react-native';

import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/platform/keyboard';
import { Screen, type ScreenProps } from './Screen';

type Props = ScreenProps & { scrollRef?: Ref<KeyboardAwareScrollViewRef> };

/** A screen to fill in: the field that is edited stays above the keyboard, and a press acts at once while it is up. */
export function FormScreen({ scrollRef, children, ...screen }: Props) {
  return (
    <Screen {...screen}>
      <KeyboardAwareScrollView
        ref={scrollRef}
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        {children}
      </KeyboardAwareScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10, padding: 15 },
});
