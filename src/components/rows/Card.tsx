import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { ColorPalette, responsiveWidth } from '@/constants/tokens';
import { GlobalStyles } from '@/constants/tokens/GlobalStyles';
import { useDarkTheme } from '@/store';

type Props = {
  onPress?: () => void;
  /** The name of a card that can be pressed; without it, the texts in the card are read out. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** One record of a list, or one block of a detail screen. */
export function Card({ onPress, label, style, children }: Props) {
  const dark = useDarkTheme();
  const look = [styles.card, dark && styles.dark, style];

  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <PressBase onPress={onPress} label={label} style={look}>
      {children}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: responsiveWidth(12),
    gap: 4,
    borderRadius: 8,
    backgroundColor: ColorPalette.white,
    ...GlobalStyles.shadow2,
  },
  dark: { backgroundColor: ColorPalette.subbgdark },
});
