import { StyleSheet, View } from 'react-native';

import { RetryButton } from '@/components/buttons/RetryButton';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { commonFailure } from '@/utils/messages';

/** A figure of an answer, and "-" while there is none: only an answer can say 0. */
export const figureOf = <Answer, Figure extends string | number>(
  answer: Answer | null | undefined,
  read: (answer: Answer) => Figure,
) => (answer == null ? '-' : read(answer));

/** Says that figures did not come, and asks for them again. */
export const MissingFigures = ({ loads }: { loads: { askAgain?: () => void }[] }) =>
  loads.some(({ askAgain }) => askAgain) && (
    <View style={styles.box}>
      <Text style={styles.failure}>{commonFailure}</Text>
      <RetryButton onPress={() => loads.forEach(({ askAgain }) => askAgain?.())} />
    </View>
  );

const styles = StyleSheet.create({
  box: { gap: 6, paddingVertical: 6 },
  failure: { ...textStyle(14, 'regular', 400, ColorPalette.error), textAlign: 'center' },
});
