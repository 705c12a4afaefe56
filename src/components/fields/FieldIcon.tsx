import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ColorPalette } from '@/constants/tokens';

type IconName = ComponentProps<typeof MaterialCommunityIcons>['name'];

/** What stands at the right end of a field, and how a press on it is called. */
const names = {
  account: 'Nhân viên',
  'arrow-down-drop-circle': 'Chọn',
  calendar: 'Chọn ngày',
  'calendar-blank-outline': 'Chọn ngày',
  'calendar-clock': 'Chọn ngày giờ',
  'chevron-down': 'Chọn',
  'clock-outline': 'Chọn giờ',
  'close-circle': 'Xoá',
  phone: 'Gọi điện',
} satisfies Partial<Record<IconName, string>>;

export type FieldIconName = keyof typeof names;

type Props = {
  name: FieldIconName;
  onPress?: () => void;
  /** The field, to tell its icon from those of others. */
  of?: string;
};

/** Without an action of its own, the icon is a picture. */
export function FieldIcon({ name, onPress, of = '' }: Props) {
  const picture = <MaterialCommunityIcons name={name} size={22} color={ColorPalette.shadow} />;
  if (!onPress) return <View style={styles.picture}>{picture}</View>;
  return (
    <IconPress label={`${names[name]} ${of}`.trim()} onPress={onPress}>
      {picture}
    </IconPress>
  );
}

const styles = StyleSheet.create({
  picture: { width: 44, alignItems: 'center' },
});
