/*
 * Lays out a picker over a footer that holds an optional note and two buttons, one to cancel and
 * one to confirm. It keeps no state of its own: the host passes the picker as children, decides
 * through `isAllowed` whether it may be confirmed, and learns of the presses through the two
 * callbacks.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { Text } from '@/components/text';
import { ColorPalette, Spacings, SpacingsRW } from '@/constants/tokens';

type Props = {
  /** What is chosen so far, or why it cannot be. */
  note?: string;
  /**
   * False disables the confirm button and gives the note its refusal colour; cancelling still
   * works. Left out, it counts as true.
   */
  isAllowed?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
  children: ReactNode;
};

/** What is picked counts only once it is confirmed. The buttons stay in sight on low screens. */
export function PickerBody({ note, isAllowed = true, onConfirm, onCancel, children }: Props) {
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.content}>
        {children}
      </ScrollView>
      <View style={styles.footer}>
        {note && (
          <Text role="status" style={[styles.note, !isAllowed && styles.refusal]}>
            {note}
          </Text>
        )}
        <View style={styles.buttons}>
          <ButtonCustom title="Huỷ" type="ghost" size="large" style={styles.button} onPress={onCancel} />
          <ButtonCustom
            title="Đồng ý"
            size="large"
            color={ColorPalette.primary2}
            disabled={!isAllowed}
            style={styles.button}
            onPress={onConfirm}
          />
        </View>
      </View>
    </>
  );
}

/**
 * The content may shrink but does not grow, so a short picker keeps its own height and a tall one
 * scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 0, flexShrink: 1 },
  footer: { padding: SpacingsRW.x12, gap: Spacings.x8, borderTopWidth: 1, borderColor: ColorPalette.divider },
  note: { textAlign: 'center', fontSize: 15, fontWeight: '600', color: ColorPalette.title },
  refusal: { color: ColorPalette.secondary2 },
  buttons: { flexDirection: 'row', gap: SpacingsRW.x12 },
  button: { flex: 1 },
});
