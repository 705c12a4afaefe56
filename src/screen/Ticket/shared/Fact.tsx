/*
 * Draws one small line of a list card, an icon followed by a label and its value, and supplies
 * three icons to go with it. The icons need no props, so a caller passes the component itself as
 * `Icon` and `Fact` draws it.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import User from 'lucide-react-native/icons/user';
import Users from 'lucide-react-native/icons/users';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

const small = { size: 13, color: ColorPalette.Neutral_2_2 };

export const IconDueDate = () => <CalendarClock {...small} />;
export const IconPerson = () => <User {...small} />;
export const IconGroup = () => <Users {...small} />;

/**
 * Without a `value` the label and its colon still stand, with nothing after them.
 */
type Props = { Icon: ComponentType; label: string; value?: string };

/** A line of a card in a list: who, or until when. */
export const Fact = ({ Icon, label, value }: Props) => (
  <View style={styles.line}>
    <View style={styles.icon}>
      <Icon />
    </View>
    <Text style={styles.label}>
      {label}: <Text style={styles.value}>{value}</Text>
    </Text>
  </View>
);

/**
 * The icon's box is as high as one line of text, 20, so the icon stays centred on the first line
 * when a long text wraps.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6 },
  icon: { height: 20, justifyContent: 'center' },
  label: { flex: 1, ...textStyle(13, 'regular', 400, ColorPalette.secondaryText), lineHeight: 20 },
  value: { ...textStyle(13, 'regular', 400, ColorPalette.Neutral_2_1), lineHeight: 20 },
});
