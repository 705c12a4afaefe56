import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { FieldBase } from '@/components/fields/FieldBase';
import { useIsInFront } from '@/components/overlay/Overlay';
import { CodesWaitContext, CoverContext } from '@/components/overlay/OverlayHost';

/**
 * Hears a scanner while no field that can be seen has the cursor: whoever reads in a list, or in a question, that a
 * parcel is missing scans it there and then.
 */
export function ScannerEar({ onCode }: { onCode: (code: string) => void }) {
  const [text, setText] = useState('');
  const input = useRef<TextInput>(null);
  const [hasCursor, setCursor] = useState(false);
  const isInFront = useIsInFront();
  const hasToWait = useContext(CodesWaitContext);
  const isCovered = useContext(CoverContext);

  // A touch of the list takes the cursor on phones before Android 11. If it was the field above that was touched, this one
  // has gone before it could take the cursor back. What is scanned while the code is being completed waits here; a
  // question above may have a field of its own.
  useEffect(() => {
    if (hasCursor || !isInFront) return;
    const timer = setTimeout(() => !isCovered.current && input.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, [hasCursor, isInFront, hasToWait, isCovered]);

  function end() {
    if (text.trim()) onCode(text);
    setText('');
  }

  return (
    <View pointerEvents="none" style={styles.ear}>
      <FieldBase
        look="warehouse"
        spokenName="Máy scan"
        takesCodes
        autoFocus
        inputRef={input}
        autoCorrect={false}
        showSoftInputOnFocus={false}
        value={text}
        onChangeText={setText}
        onEndEditing={end}
        onFocus={() => setCursor(true)}
        onBlur={() => setCursor(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ear: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
