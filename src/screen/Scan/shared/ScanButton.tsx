/*
 * Draws a PrimaryButton in one of seven colour schemes. The look prop picks a row of the colour
 * table; its face and edge go into the button's style, its text colour into the title's style. All
 * other props pass straight through to PrimaryButton.
 */
import { StyleSheet } from 'react-native';

import type { PressProps } from '@/components/buttons/PressBase';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BrandColors } from '@/constants/tokens';

const { neutral_2_1: navy, accent_2_2: green, accent_4_2: red, white } = BrandColors;

/**
 * Filled looks repeat the face colour as the edge, so the one-point border is there in every look
 * and swapping a filled button for an outlined one doesn't change its size.
 */
const looks = {
  navy: { face: navy, edge: navy, text: BrandColors.yellow },
  navyOutline: { face: white, edge: navy, text: navy },
  grey: { face: BrandColors.neutral_2_4, edge: BrandColors.neutral_2_4, text: navy },
  green: { face: green, edge: green, text: white },
  greenOutline: { face: white, edge: green, text: green },
  red: { face: red, edge: red, text: white },
  redOutline: { face: white, edge: red, text: red },
};

type Props = Pick<PressProps, 'onPress' | 'style'> & {
  title: string;
  look?: keyof typeof looks;
  /** Shares a row with others, or fills it. */
  inRow?: boolean;
};

/**
 * The caller's style stands last in the list and so wins over the shape, the colours and inRow.
 */
export function ScanButton({ look = 'navy', inRow, style, ...button }: Props) {
  const { face, edge, text } = looks[look];
  return (
    <PrimaryButton
      {...button}
      style={[styles.button, { backgroundColor: face, borderColor: edge }, inRow && styles.inRow, style]}
      textStyle={[styles.title, { color: text }]}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 'auto', minHeight: 48, marginTop: 0, paddingVertical: 8, borderWidth: 1, boxShadow: 'none' },
  inRow: { flex: 1 },
  title: { fontSize: 16, fontWeight: '600' },
});
