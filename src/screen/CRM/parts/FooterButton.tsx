/*
 * Draws a footer button in one of four looks by turning the look's name into the type, fill and
 * text colour that `ButtonCustom` takes.
 */
import { StyleSheet } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { ColorPalette } from '@/constants/tokens';

const ink = '#212E3B';

/**
 * `as const` keeps `type` as the literals `primary` and `secondary` instead of widening it to a
 * string. The keys also make up `ButtonLook`, so a new look needs only an entry here.
 */
const looks = {
  dark: { type: 'primary', fill: ink, color: '#FFF7C7' },
  light: { type: 'primary', fill: '#F0F0F0', color: ink },
  yellow: { type: 'primary', fill: ColorPalette.Primary_Color_2_1, color: ink },
  outlined: { type: 'secondary', fill: ink, color: ink },
} as const;

export type ButtonLook = keyof typeof looks;

type Props = { text: string; look?: ButtonLook; onPress: () => void };

/** Several in a row share its width. */
export function FooterButton({ text, look = 'dark', onPress }: Props) {
  // The text colour goes last in the style list, where it wins over an earlier one.
  const { type, fill, color } = looks[look];
  return (
    <ButtonCustom
      text={text}
      type={type}
      primaryColor={fill}
      containerStyle={styles.button}
      textStyleCustom={[styles.text, { color }]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, alignSelf: 'stretch', minHeight: 48, marginVertical: 5, paddingHorizontal: 6 },
  text: { fontSize: 15 },
});
