/*
 * Shows a phone number with an icon, and calls it on a press.
 */
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { call } from '@/platform/links';

/**
 * With an empty number `onPress` is undefined, so a press never starts a call to nobody. `hitSlop`
 * widens the touch area by 12 on each side, as the line itself is low.
 */
export const PhoneLink = ({ phone = '' }: { phone?: string }) => (
  <PressBase label={`Gọi ${phone}`} hitSlop={12} style={styles.link} onPress={phone ? () => call(phone) : undefined}>
    <MaterialCommunityIcons name="phone" size={18} color={ColorPalette.Accent_5_1} />
    <Text style={{ color: ColorPalette.Accent_5_1 }}>{phone}</Text>
  </PressBase>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
});
