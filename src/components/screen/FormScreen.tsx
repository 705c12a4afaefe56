import { StyleSheet } from 'react-native';

import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { Screen, type ScreenProps } from './Screen';

/** A screen to fill in: the field that is edited stays above the keyboard, and a press acts at once while it is up. */
export function FormScreen({ children, ...screen }: ScreenProps) {
  return (
    <Screen {...screen}>
      <KeyboardAwareScrollView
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
