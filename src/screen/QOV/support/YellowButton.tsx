import { StyleSheet } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ColorPalette } from '@/constants/tokens';

/** The main action of the support screens. */
export const YellowButton = (button: { title: string; onPress: () => void }) => (
  <PrimaryButton {...button} style={styles.button} textStyle={styles.text} />
);

const styles = StyleSheet.create({
  button: { width: '100%', minHeight: 56, marginTop: 0, backgroundColor: ColorPalette.yellow1, boxShadow: [] },
  text: { fontWeight: '600', color: ColorPalette.Neutral_2_1 },
});
