/*
 * Lays a hint and a torch button over the picture of `CodeReader` and hands each read on to the
 * host. Whether the torch is lit is kept here and passed down to the camera, so the host has no
 * part in it. It does not sort out repeated reads; that is left to whoever passes `onRead`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { IconFlashlight } from '@/components/icons/IconFlashlight';
import { Text } from '@/components/text';
import { BrandColors } from '@/constants/tokens';
import { LayoutUtilityStyles } from '@/constants/tokens/LayoutUtilityStyles';
import { CodeReader } from './CodeReader';
import { veil } from './LiveCamera';

type Props = { onRead?: (text: string) => void; message?: string };

/** The reader of the sheets: fills its box, with a hint and a torch that a read puts out. */
export function BarcodeScannerView({ onRead, message }: Props) {
  // Each new mount starts with the torch off.
  const [isLit, setLit] = useState(false);

  return (
    <CodeReader
      torch={isLit}
      message={message}
      onRead={(text) => {
        // Runs at each read, even one that the host then drops, as `CodeScanner` does with a code
        // that is not new.
        setLit(false);
        onRead?.(text);
      }}
    >
      <View style={styles.column}>
        <View style={styles.hint}>
          <Text style={[LayoutUtilityStyles.textTitle54, styles.hintText]}>
            Hướng khung camera vào mã của đơn cần quét
          </Text>
        </View>
        <PressBase style={styles.torch} onPress={() => setLit(!isLit)}>
          <IconFlashlight />
          <Text style={styles.torchText}>{isLit ? 'TẮT' : 'BẬT'} ĐÈN FLASH</Text>
        </PressBase>
      </View>
    </CodeReader>
  );
}

/**
 * The column pushes the hint to the top and the torch to the bottom. The hint's text sits at the
 * lower edge of a box 28% high, which leaves the middle of the picture free.
 */
const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'space-between', paddingBottom: 15 },
  hint: { height: '28%', alignItems: 'center', justifyContent: 'flex-end' },
  hintText: {
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 5,
    textAlign: 'center',
    backgroundColor: veil,
  },
  torch: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minWidth: '48%',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: BrandColors.white,
    backgroundColor: veil,
  },
  torchText: { ...LayoutUtilityStyles.textTitle56, color: BrandColors.white },
});
