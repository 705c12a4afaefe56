/*
 * Shows a driver as a coloured card: photo, name and phone above, a row of icon buttons below. The
 * driver's type settles both the title and the fill, and the title is used again in the labels of
 * the buttons. The texts and the buttons are each described in a small list and drawn by a loop.
 * Calling is handled here, while changing and removing are passed on to the caller.
 */
import { Image, type ImageProps } from 'expo-image';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { call } from '@/platform/links';

type Props = {
  /** 1 for the main driver. */
  type?: number | string;
  username?: string;
  phone?: string;
  avatar?: ImageProps['source'];
  /**
   * These four flags hide a button only when they are false. One left out counts as true, so a
   * card with no flags shows all four buttons.
   */
  isPhone?: boolean;
  isMessage?: boolean;
  isEdit?: boolean;
  isDelete?: boolean;
  onPressUpdate?: () => void;
  onPressDelete?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  containerTopStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
};

const roles = {
  main: { title: 'Tài xế chính', fill: ColorPalette.Neutral_2_1 },
  support: { title: 'Tài xế phụ', fill: ColorPalette.Neutral_2_2 },
};

/** One driver of a vehicle. */
export function DriverCard({ type, username = '', phone = '', avatar, ...props }: Props) {
  // The type may come as a number or a text, and Number() makes 1 and "1" both the main driver.
  // Everything else is a support driver, also a missing type, since Number(undefined) is NaN.
  const { title, fill } = Number(type) === 1 ? roles.main : roles.support;
  const lines = [
    { icon: 'account', text: username },
    { icon: 'phone', text: phone },
  ] as const;
  // The icon doubles as the React key in the loop below, so it must stay unique within this list.
  const buttons = [
    { icon: 'phone', label: 'Gọi', isShown: props.isPhone, onPress: () => call(phone) },
    { icon: 'message-text', label: 'Nhắn tin', isShown: props.isMessage, onPress: undefined },
    { icon: 'pencil', label: 'Đổi', isShown: props.isEdit, onPress: props.onPressUpdate },
    { icon: 'delete', label: 'Xoá', isShown: props.isDelete, onPress: props.onPressDelete },
  ] as const;

  // The fill comes after `containerStyle`, so a caller can change the shape or spacing of the card
  // but not its role colour.
  return (
    <View style={[styles.card, props.containerStyle, { backgroundColor: fill }]}>
      <View style={[styles.row, props.containerTopStyle]}>
        <Image accessibilityLabel="" source={avatar} contentFit="contain" style={styles.avatar} />
        <View style={styles.texts}>
          <Text style={[styles.title, props.leftTextStyle]}>{title}</Text>
          {lines.map(({ icon, text }) => (
            <View key={icon} style={styles.row}>
              <MaterialCommunityIcons name={icon} size={20} color={ColorPalette.white} />
              <Text style={styles.text}>{text}</Text>
            </View>
          ))}
        </View>
      </View>
      <View style={[styles.row, styles.buttons]}>
        {buttons.map(
          ({ icon, label, isShown = true, onPress }) =>
            isShown && (
              <IconPress key={icon} label={`${label} ${title.toLowerCase()}`} style={styles.button} onPress={onPress}>
                <MaterialCommunityIcons name={icon} size={20} color={ColorPalette.black} />
              </IconPress>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 10, borderRadius: 13 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { width: 72, height: 72, borderRadius: 5 },
  texts: { flex: 1, gap: 3 },
  title: textStyle(16, 'semibold', 700, ColorPalette.white),
  text: { ...textStyle(13, 'medium', 500, ColorPalette.white), flex: 1 },
  buttons: { justifyContent: 'flex-end' },
  button: {
    borderWidth: 1,
    borderColor: ColorPalette.Neutral_2_4,
    borderRadius: 9,
    backgroundColor: ColorPalette.white,
  },
});
