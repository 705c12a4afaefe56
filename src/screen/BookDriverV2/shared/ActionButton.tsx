import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';

/** The band at the foot of transport screens: `<Screen footerBackground={navy} />`. */
export const navy = '#001529';

type Tone = { fill: string; text: string; border?: 'solid' | 'dashed' };

const tones = {
  main: { fill: '#FDD800', text: navy },
  quiet: { fill: '#ECEEF1', text: navy },
  dark: { fill: navy, text: '#FDD800' },
  grey: { fill: '#474F54', text: 'white' },
  danger: { fill: '#DC3030', text: 'white' },
  alert: { fill: '#E46463', text: 'white' },
  outlined: { fill: 'white', text: navy, border: 'solid' },
  dashed: { fill: 'white', text: navy, border: 'dashed' },
  cream: { fill: '#FFFCF3', text: '#8C6C1F', border: 'solid' },
} satisfies Record<string, Tone>;

const off = { fill: '#BFC4C9', text: '#8B8B8B' };

type Props = {
  title: string;
  icon?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  tone?: keyof typeof tones;
  disabled?: boolean;
  onPress?: () => void;
};

/** An action of a footer or a card. It stands in a row, whose width it shares with its neighbours. */
export function ActionButton({ title, icon, tone = 'main', disabled, onPress }: Props) {
  const { fill, text, border }: Tone = disabled ? off : tones[tone];
  return (
    <ButtonRow
      textValue={title}
      backgroundColorContainer={fill}
      leftIcon={icon && <MaterialCommunityIcons name={icon} size={22} color={text} />}
      containerStyle={[styles.button, border && { borderWidth: 1, borderStyle: border, borderColor: text }]}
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
