/*
 * Tells the courier that the customer's payment went through. The two properties work
 * independently: isDelivery adds a warning and changes the words on the button, while onPress
 * decides whether there is a button at all.
 */
import { StyleSheet } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, FONTS, responsiveWidth } from '@/constants/tokens';

type Props = {
  /** The delivery itself is still to be confirmed. */
  isDelivery?: boolean;
  /** Without it the card leads nowhere. */
  onPress?: () => void;
};

/**
 * The button reads 'Quay lại' for a delivery and 'Tiếp tục' otherwise, but both call the same
 * onPress, so the parent has to choose a target that fits the label.
 */
export function PaidCard({ isDelivery, onPress }: Props) {
  return (
    <Card style={styles.card}>
      <Picture name="success" size={responsiveWidth(129)} />
      <Text style={styles.title}>Khách hàng đã Thanh toán thành công</Text>
      {isDelivery && (
        <Text style={styles.warning}>
          Vận đơn vẫn chưa được xác nhận liên hồng, vui lòng bấm nút bên dưới để quay lại và tiến hành nhập liên hồng
        </Text>
      )}
      {onPress && (
        <CustomButton title={isDelivery ? 'Quay lại ' : 'Tiếp tục'} style={styles.button} onPress={onPress} />
      )}
    </Card>
  );
}

/**
 * The card centers its children, so the button needs alignSelf to take the full width.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, padding: 20, borderRadius: 13 },
  title: { ...FONTS.h5, textAlign: 'center' },
  warning: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: ColorPalette.warning },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
