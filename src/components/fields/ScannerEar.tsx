import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

import { TextInput } from '@/components/text';
import { ear } from '@/platform/focus';
import { hear, listenSoon, onTakers, takesCodesNow } from './scanner';

/**
 * A phone brings keys only to the field with the cursor. While the screen in front takes codes and no other field has it,
 * this one does: unseen, above all that may cover the screen, and without a keyboard. What scrolls there has to let taps
 * through (`keyboardShouldPersistTaps`): phones before Android 11 would take the first one for the end of typing.
 */
export const ScannerEar = () => useSyncExternalStore(onTakers, takesCodesNow) && <Ear />;

const asItWas = AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE | AndroidSoftInputModes.SOFT_INPUT_STATE_UNCHANGED;

function Ear() {
  const heard = useRef('');
  const [codes, setCodes] = useState(0);
  useEffect(() => {
    listenSoon();
    return listenSoon;
  }, []);

  // Android would else open the keyboard for it whenever the app comes back to the front.
  useEffect(() => {
    const app = AppState.addEventListener('change', () => KeyboardController.setInputMode(asItWas));
    return () => app.remove();
  }, []);

  // Only now: a phone does not empty a field that has got another key meanwhile.
  useEffect(() => {
    if (codes > 0) ear.current?.clear();
  }, [codes]);

  function leave() {
    ear.current?.clear(); // half a code is none
    listenSoon();
  }

  function type(text: string) {
    const isLonger = text.length > heard.current.length && text.startsWith(heard.current);
    const lines = text.slice(isLonger ? heard.current.length : 0).split('\n');
    const rest = lines.pop()!;
    if (lines.length === 0) return;
    heard.current = text.slice(0, text.length - rest.length);
    lines.forEach(hear);
    if (!rest) setCodes((count) => count + 1);
  }

  return (
    <View
      pointerEvents="none"
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      style={styles.ear}
    >
      <TextInput
        ref={ear}
        multiline // Return is a letter like any other
        aria-label="Máy scan"
        autoCapitalize="none"
        autoCorrect={false}
        showSoftInputOnFocus={false}
        onChangeText={type}
        onBlur={leave}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ear: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
