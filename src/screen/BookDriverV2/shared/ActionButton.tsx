/*
 * Draws the pressable actions of a footer or a card, and the row that sets them side by side. A
 * caller names a tone instead of colours; the tone is looked up in one table, which gives the
 * fill, the text colour and, for some, a border. A disabled button drops its tone for one shared
 * look.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ColorPalette } from '@/constants/tokens';

/** The band at the foot of transport screens: `<Screen footerBackground={navy} />`. */
export const navy = ColorPalette.Neutral_2_1;

type Tone = { fill: string; text: string; border?: 'solid' | 'dashed' };

/**
 * `satisfies` checks every entry against Tone but keeps the keys as literals, so `keyof typeof
 * tones` in the props stays a closed list of names. A new entry here is at once a valid tone.
 */
const tones = {
  main: { fill: ColorPalette.kavora, text: navy },
  quiet: { fill: ColorPalette.quiet, text: navy },
  dark: { fill: navy, text: ColorPalette.kavora },
  grey: { fill: '#474F54', text: 'white' },
  danger: { fill: ColorPalette.bad, text: 'white' },
  alert: { fill: ColorPalette.badSoft, text: 'white' },
  outlined: { fill: 'white', text: navy, border: 'solid' },
  dashed: { fill: 'white', text: navy, border: 'dashed' },
  cream: { fill: ColorPalette.bgBook, text: ColorPalette.onCream, border: 'solid' },
} satisfies Record<string, Tone>;

const off = { fill: ColorPalette.Neutral_2_4, text: '#8B8B8B' };

type Props = {
  title: string;
  icon?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  tone?: keyof typeof tones;
  disabled?: boolean;
  onPress?: () => void;
};

/** An action of a footer or a card. It stands in a row, whose width it shares with its neighbours. */
export function ActionButton({ title, icon, tone = 'main', disabled, onPress }: Props) {
  // The Tone annotation lets `border` be read from entries that have none, `off` among them. So an
  // `outlined` button loses its border while it is disabled.
  const { fill, text, border }: Tone = disabled ? off : tones[tone];
  return (
    <ButtonRow
      title={title}
      color={fill}
      leftIcon={icon && <MaterialCommunityIcons name={icon} size={22} color={text} />}
      style={[styles.button, border && { borderWidth: 1, borderStyle: border, borderColor: text }]}
      textStyle={[styles.title, { color: text, textAlign: icon ? 'left' : 'center' }]} // two lines stay beside their icon
      disabled={disabled}
      onPress={onPress}
    />
  );
}

export const ButtonsRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 4 },
  title: { fontSize: 15, fontWeight: '600' },
});
