/*
 * Draws a tinted alert bar with a button that asks again, as long as at least one of the given
 * loads carries a `retry`. A press calls each `retry` present and passes over the loads without
 * one.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { Text } from '@/components/text';
import { commonFailure } from '@/utils/messages';

/** Stands above figures of which some have not come, lest their 0 be believed. */
export function Unanswered({ loads }: { loads: { retry?: () => void }[] }) {
  // The presence of `retry` is the whole signal. An empty list gives false here too, so it draws
  // nothing.
  if (!loads.some(({ retry }) => retry)) return null;
  return (
    <View role="alert" style={styles.bar}>
      <Text style={styles.text}>{commonFailure}</Text>
      <ButtonCustom
        title="Thử lại"
        type="ghost"
        style={styles.button}
        onPress={() => loads.forEach(({ retry }) => retry?.())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    paddingVertical: 6,
    backgroundColor: '#FFF1F0',
  },
  text: { flex: 1 },
  button: { width: 96 },
});
