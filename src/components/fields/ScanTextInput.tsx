import { StyleSheet, View } from 'react-native';

import { ButtonV1 } from '@/components/buttons/ButtonV1';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { useDarkTheme } from '@/store';
import { FieldBase, type FieldProps } from './FieldBase';

type Props = Omit<FieldProps, 'takesCodes'> & {
  /** Opens a reader, which writes its code into `value`. */
  onPress?: () => void;
};

/** Takes one code after another, each in place of the last: typed, from a hardware scanner, or read by a camera. */
export function ScanTextInput({ onPress, style, ...field }: Props) {
  const isDark = useDarkTheme();

  return (
    <View style={[styles.row, isDark && styles.dark, style]}>
      <FieldBase
        look={isDark ? 'scanDark' : 'scan'}
        style={styles.field}
        autoCapitalize="characters"
        autoCorrect={false}
        takesCodes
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
