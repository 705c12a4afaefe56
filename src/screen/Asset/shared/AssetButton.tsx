import { StyleSheet } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { ColorPalette } from '@/constants/tokens';

type Props = { text: string; colour?: string; disabled?: boolean; onPress: () => void };

/** An action at the foot of a screen or a sheet. Several in a footer share its width. */
export const AssetButton = ({ text, colour = ColorPalette.kavora, disabled, onPress }: Props) => (
  <ButtonRow
    title={text}
    color={disabled ? ColorPalette.gray : colour}
    style={styles.button}
    textStyle={styles.text}
    disabled={disabled}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  button: { justifyContent: 'center', minHeight: 50 },
  text: { fontSize: 15, fontWeight: '600', textAlign: 'center' },
});
