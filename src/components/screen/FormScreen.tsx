import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { Screen, type ScreenFrameProps } from './Screen';

type Props = ScreenFrameProps & { scrollRef?: Ref<KeyboardAwareScrollViewRef> };

/** A screen to fill in: the field that is edited stays above the keyboard, and a press acts at once while it is up. */
export function FormScreen({ scrollRef, children, ...screen }: Props) {
  return (
    <Screen {...screen}>
      <KeyboardAwareScrollView
        ref={scrollRef}
        tabIndex={0}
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
