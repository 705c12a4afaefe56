import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconFlashlight } from '@/components/icons/IconFlashlight';
import { Text } from '@/components/text';
import { BrandColors, LayoutUtilityStyles } from '@/constants/tokens';
import { CodeReader } from './CodeReader';
import { IconTitleButton } from './IconTitleButton';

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
  hint: { height: '28%', justifyContent: 'flex-end' },
  hintText: { textAlign: 'center', textShadowColor: BrandColors.black, textShadowRadius: 4 },
  torch: { alignItems: 'center' },
  // Dark behind white: the picture beneath may be anything.
  torchBox: {
    flexDirection: 'row',
    width: '48%',
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: BrandColors.white,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  torchText: { color: BrandColors.white },
});
