/*
 * Turns the state of a photo check into a line of text, a red warning or nothing. The order of the
 * cases matters: a running check comes first, so an earlier verdict is not shown meanwhile.
 */
import { StyleSheet, View } from 'react-native';

import type { PhotoCheck } from '@/api/common/uploads';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';

type Props = { isChecking: boolean; check?: PhotoCheck };

/** What the service thinks of the photo of a signed copy. A good one needs no words. */
export function PhotoVerdict({ isChecking, check }: Props) {
  if (isChecking) return <Text style={styles.text}>Đang kiểm tra ảnh...</Text>;
  // Neither running nor answered: the courier is told that sending is still possible, so a missing
  // verdict must not block the delivery.
  if (!check) return <Text style={styles.text}>Chưa kiểm tra được ảnh. Bạn vẫn có thể gửi.</Text>;
  if (check.success) return null;
  return (
    <View role="alert" style={styles.strip}>
      <Feather name="alert-triangle" size={18} color={ColorPalette.red} />
      <Text style={[styles.text, styles.bad]}>{check.message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { ...FONTS.fontSm, color: ColorPalette.secondaryText },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 8,
    backgroundColor: '#FDECEC',
  },
  bad: { flexShrink: 1, color: ColorPalette.red },
});
