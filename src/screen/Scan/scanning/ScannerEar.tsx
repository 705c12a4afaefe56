import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldBase } from '@/components/fields/FieldBase';

/**
 * Hears a scanner while no field that can be seen has the cursor: whoever reads in a list, or in a question, that a
 * parcel is missing scans it there and then.
 */
export function ScannerEar({ onCode }: { onCode: (code: string) => void }) {
  const [text, setText] = useState('');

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
        autoCorrect={false}
        showSoftInputOnFocus={false}
        value={text}
        onChangeText={setText}
        onEndEditing={end}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ear: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
