import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconFlashlight } from '@/components/icons/IconFlashlight';
import { Text } from '@/components/text';
import { BrandColors, LayoutUtilityStyles } from '@/constants/tokens';
import { CodeReader } from './CodeReader';
import { IconTitleButton } from './IconTitleButton';
import { veil } from './LiveCamera';

type Props = { onRead?: (text: string) => void; message?: string };

/** The reader of the sheets: fills its box, with a hint and a torch that a read puts out. */
export function BarcodeScannerView({ onRead, message }: Props) {
  const [isLit, setLit] = useState(false);

  return (
    <CodeReader
      torch={isLit}
      message={message}
      onRead={(text) => {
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
        <IconTitleButton
          title={`${isLit ? 'TẮT' : 'BẬT'} ĐÈN FLASH`}
          svg={<IconFlashlight />}
          style={styles.torch}
          border={styles.torchBox}
          textStyle={[LayoutUtilityStyles.textTitle56, styles.torchText]}
          onPress={() => setLit(!isLit)}
        />
      </View>
    </CodeReader>
  );
}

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
  torch: { alignItems: 'center' },
  torchBox: {
    flexDirection: 'row',
    minWidth: '48%',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: BrandColors.white,
    backgroundColor: veil,
  },
  torchText: { color: BrandColors.white },
});
