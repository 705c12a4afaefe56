import { StyleSheet, View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

export const lostText = (codes: string[]) =>
  codes.length > 0 && `Còn ${codes.length} mã chưa ghi nhận: ${codes.join(', ')}`;

/** Stands beside the button that closes a place, as long as codes that were scanned into it have got no answer. */
export const LostScans = ({ codes }: { codes: string[] }) =>
  codes.length > 0 && (
    <View role="status" style={styles.notice}>
      <MaterialCommunityIcons name="cloud-alert" size={22} color={ColorPalette.blackText} />
      <Text numberOfLines={4} style={styles.text}>
        {lostText(codes)}. Đang gửi lại.
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 8,
    backgroundColor: ColorPalette.yellow,
  },
  text: { flex: 1, color: ColorPalette.blackText },
});
