import { StyleSheet, View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';

const countText = (codes: string[]) => `Còn ${codes.length} mã chưa ghi nhận`;

export const lostText = (codes: string[]) => codes.length > 0 && `${countText(codes)}: ${codes.join(', ')}`;

/**
 * Stands beside the button that closes a place, as long as codes that were scanned into it have got no answer. It is
 * read from afar, in the sun: how many come first.
 */
export const LostScans = ({ codes }: { codes: string[] }) =>
  codes.length > 0 && (
    <View role="status" style={styles.notice}>
      <MaterialCommunityIcons name="cloud-alert" size={32} color={ColorPalette.black} />
      <View style={styles.texts}>
        <Text style={styles.count}>{countText(codes)}</Text>
        <Text numberOfLines={3} style={styles.codes}>
          Đang gửi lại: {codes.join(', ')}
        </Text>
      </View>
    </View>
  );

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderRadius: 8,
    backgroundColor: ColorPalette.yellowBackground,
  },
  texts: { flex: 1 },
  count: { ...FONTS.h5, color: ColorPalette.black },
  codes: { color: ColorPalette.black },
});
