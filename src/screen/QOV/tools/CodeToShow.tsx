import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

type Props = { code?: string; size: number };

/** A code for others to scan, or to read. Nothing shows before it is known, nor for what is no code. */
export function CodeToShow({ code, size }: Props) {
  if (!code || typeof code === 'object') return null;
  return (
    <View style={styles.column}>
      {/* One too long for a picture can still be read. */}
      <QRCode value={code} size={size} onError={() => {}} />
      <Text selectable style={styles.code}>
        {code}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingVertical: 50, paddingHorizontal: 15 },
  code: { ...textStyle(15, 'medium', 500, ColorPalette.black), marginVertical: 20, textAlign: 'center' },
});
