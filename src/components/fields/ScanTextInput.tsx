import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonV1 } from '@/components/buttons/ButtonV1';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { useDarkTheme } from '@/store';
import { FieldBase, type FieldProps } from './FieldBase';

type Props = Omit<FieldProps, 'blurOnSubmit' | 'selection'> & {
  /** Opens a reader, which writes its code into `value`. */
  onPress?: () => void;
};

/**
 * Takes one code after another. A hardware scanner types a code and sends Return: the cursor stays, and the next code
 * replaces the last one.
 */
export function ScanTextInput({ value = '', onEndEditing, onPress, style, ...field }: Props) {
  const isDark = useDarkTheme();
  const [selection, setSelection] = useState<{ start: number; end: number }>();

  // Said once: afterwards the user may put the cursor anywhere.
  useEffect(() => setSelection(undefined), [selection]);

  return (
    <View style={[styles.row, isDark && styles.dark, style]}>
      <FieldBase
        look={isDark ? 'scanDark' : 'scan'}
        style={styles.field}
        value={value}
        autoCapitalize="characters"
        autoCorrect={false}
        blurOnSubmit={false}
        selection={selection}
        onEndEditing={() => {
          setSelection({ start: 0, end: value.length });
          onEndEditing?.();
        }}
        {...field}
      />
      {onPress && <ButtonV1 title="Quét" onPress={onPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SpacingsRW.x10,
    padding: SpacingsRW.x10,
    backgroundColor: ColorPalette.Accent_3_4,
  },
  dark: { backgroundColor: ColorPalette.darkmode },
  field: { flex: 1 },
});
