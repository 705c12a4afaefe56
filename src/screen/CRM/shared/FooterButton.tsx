/*
 * Draws a footer button on top of `PrimaryButton`, with the colours and border of the chosen look.
 */
import { StyleSheet } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ColorPalette } from '@/constants/tokens';

const ink = ColorPalette.ink;

/**
 * Everything except `color` is a style of the box, so a look may add box styles freely, as
 * `outlined` does with its border.
 */
const looks = {
  dark: { color: '#FFF7C7', backgroundColor: ink },
  light: { color: ink, backgroundColor: ColorPalette.lineView },
  yellow: { color: ink, backgroundColor: ColorPalette.Primary_Color_2_1 },
  outlined: { color: ink, backgroundColor: ColorPalette.white, borderWidth: 1, borderColor: ink },
};

export type ButtonLook = keyof typeof looks;

type Props = { text: string; look?: ButtonLook; onPress?: () => void };

/** Several in a row share its width. */
export function FooterButton({ text, look = 'dark', onPress }: Props) {
  // Splits the look in two: `color` belongs to the text, the rest to the button. Both are applied
  // after the common styles and so win over them.
  const { color, ...box } = looks[look];
  return (
    <PrimaryButton title={text} style={[styles.button, box]} textStyle={[styles.text, { color }]} onPress={onPress} />
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, width: 'auto', minHeight: 48, marginTop: 5, marginBottom: 5, paddingVertical: 6, boxShadow: [] },
  text: { fontSize: 15, fontWeight: '600' },
});
