/*
 * Puts a decision to the user in a bottom sheet before it goes out, with an animation, optional
 * texts and, where `reasonLabel` is given, a field for the reason. The typed text is kept here and
 * reaches the caller only as the argument of `onConfirm`. `visible` is fixed on the sheet, so the
 * parent opens and closes it by drawing it or not.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { localize } from '@/utils/localize';
import { useLateFocus } from './useLateFocus';

type Decision = {
  /** The text and the colour of the button that decides. */
  name: string;
  colour: string;
  animation: object;
  /**
   * Left out, it counts as false and the animation does not repeat.
   */
  loops?: boolean;
  /** Stands above the animation. */
  heading?: string;
  /** Stands below it. */
  question?: string;
  /** Asks for a reason, under this name. */
  reasonLabel?: string;
};

type Props = Decision & {
  /**
   * Shown as loading on the confirming button only; the back button does not look at it.
   */
  isRunning?: boolean;
  /** A reason of blanks comes as an empty one. */
  onConfirm: (reason: string) => void;
  /**
   * Called by the back button and by the sheet itself. Nothing closes here, so the parent has to
   * stop drawing the component.
   */
  onClose: () => void;
  /**
   * Drawn between the question and the field for the reason.
   */
  children?: ReactNode;
};

/** Asks before a decision goes out. It is drawn only while it is open, so the reason ends with it. */
export function DecisionSheet({ isRunning, onConfirm, onClose, children, ...decision }: Props) {
  const { name, colour, animation, loops = false, heading, question, reasonLabel } = decision;
  const [typed, setTyped] = useState('');
  // `&&` hands on the text as it was typed, not the trimmed one: " late " stays " late ", while
  // three blanks become "". The empty result also marks the field as wrong.
  const reason = typed.trim() && typed;
  // The label serves as the cause: without one no timer starts, and with one the field gets the
  // cursor once, half a second after the sheet appears.
  const field = useLateFocus(reasonLabel);

  return (
    <ModalizeBottom visible label={name} style={styles.sheet} onClose={onClose}>
      {!!heading && <Text style={styles.question}>{heading}</Text>}
      <View style={styles.animation}>
        <Animation source={animation} size={150} loop={loops} />
      </View>
      {!!question && <Text style={styles.question}>{question}</Text>}
      {children}
      {!!reasonLabel && (
        <OutlinedTextField
          inputRef={field}
          label={reasonLabel}
          placeholder={reasonLabel}
          value={typed}
          isError={!reason}
          textError={localize('khongduocdetrong')}
          onChangeText={setTyped}
        />
      )}
      <View style={styles.buttons}>
        <PrimaryButton title="Quay lại" style={styles.button} textStyle={styles.back} onPress={onClose} />
        <PrimaryButton
          title={name}
          isLoading={isRunning}
          style={[styles.button, { backgroundColor: colour }]}
          textStyle={styles.confirm}
          onPress={() => onConfirm(reason)}
        />
      </View>
    </ModalizeBottom>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 12, paddingTop: 20, paddingBottom: 24 },
  animation: { alignItems: 'center' },
  question: { textAlign: 'center', ...textStyle(16, 'medium', 500, ColorPalette.black) },
  buttons: { flexDirection: 'row', gap: 20 },
  button: { flex: 1, marginTop: 6, backgroundColor: ColorPalette.grayLight, boxShadow: [] },
  back: { fontSize: 16, color: ColorPalette.Neutral_2_2 },
  confirm: { fontSize: 16, color: ColorPalette.white },
});
