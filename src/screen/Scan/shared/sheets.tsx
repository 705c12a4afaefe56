/*
 * Builds the dialogs of the scan screens on top of the shared Sheet. Three of them fill in the
 * same question layout, each with its own picture and buttons, and the fourth holds a single input
 * field. None keeps state: the caller owns visible and reacts to onClose. The buttons that confirm
 * call just the caller's handler, so closing the dialog afterwards is up to that handler.
 */
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Sheet } from '@/components/sheets/Sheet';
import { PackageQuestionIcon, ProhibitedSignIcon, SuccessTickIcon } from './icons';
import { ScanButton } from './ScanButton';
import { ScanInput, type OpenSheet, type ScanInputProps } from './ScanInput';
import { ScanText } from './ScanText';

/**
 * What every question needs: the open state, its closer and a title.
 */
type Titled = OpenSheet & { title: string };
/**
 * The children are the buttons, which are laid out in one row; list goes between the text and that
 * row.
 */
type QuestionProps = Titled & { picture: ComponentType; text?: string; list?: ReactNode; children: ReactNode };

/** A picture over a question, and the buttons that answer it. */
function Question({ picture: Picture, title, text, list, children, ...sheet }: QuestionProps) {
  // The rest props carry visible and onClose to the sheet. The title is used twice, as the sheet's
  // label and as the visible heading.
  return (
    <Sheet {...sheet} level="dialog" label={title} scrolls={false} style={styles.content}>
      <View style={styles.head}>
        <Picture />
        <ScanText look="heading" style={styles.centred}>
          {title}
        </ScanText>
        {!!text && <ScanText style={[styles.centred, styles.text]}>{text}</ScanText>}
      </View>
      {list}
      <View style={styles.buttons}>{children}</View>
    </Sheet>
  );
}

/**
 * The value is shown under the title, and an undefined or empty one leaves no gap there.
 */
type SuccessProps = Titled & { value?: string; titleLeft: string; titleRight: string; onPressRight: () => void };

/**
 * The left button does the same as closing the sheet. The right one calls onPressRight and leaves
 * visible as it is.
 */
export const ModalSuccess = ({ value, titleLeft, titleRight, onPressRight, ...sheet }: SuccessProps) => (
  <Question {...sheet} picture={SuccessTickIcon} text={value}>
    <ScanButton inRow look="greenOutline" title={titleLeft} onPress={sheet.onClose} />
    <ScanButton inRow look="green" title={titleRight} onPress={onPressRight} />
  </Question>
);

/**
 * Going back calls onClose; agreeing calls onPressYes alone, so that handler must also hide the
 * dialog if it is to go away.
 */
export const ModalWarning = ({ onPressYes, ...sheet }: Titled & { onPressYes: () => void }) => (
  <Question {...sheet} picture={ProhibitedSignIcon}>
    <ScanButton inRow look="redOutline" title="Quay lại" onPress={sheet.onClose} />
    <ScanButton inRow look="red" title="Đồng ý" onPress={onPressYes} />
  </Question>
);

type NoticeProps = Titled & { text: string; lines: string[]; onPress: () => void };

/**
 * The one button calls onPress, which is separate from onClose: a caller that wants the same
 * result from both has to pass the same function twice.
 */
export function ModalNotifyPackage({ lines, onPress, ...sheet }: NoticeProps) {
  // Each line serves as its own key, so the lines must differ from one another.
  const list = (
    <ScrollView tabIndex={0} style={styles.lines} contentContainerStyle={styles.head}>
      {lines.map((line) => (
        <ScanText key={line}>{line}</ScanText>
      ))}
    </ScrollView>
  );
  return (
    <Question {...sheet} picture={PackageQuestionIcon} list={list}>
      <ScanButton inRow title="Đồng ý" onPress={onPress} />
    </Question>
  );
}

/**
 * The field's props are spread last onto the input, so an onSubmit or takesCodes among them
 * replaces the default. A missing label falls back to the button's title as the name of the sheet.
 */
type InputProps = OpenSheet & ScanInputProps & { titleButton: string; onPress: () => void };

/** One field for a code and one button. Return, which a scanner sends after its code, presses the button. */
export const InputModal = ({ visible, onClose, titleButton, onPress, ...field }: InputProps) => (
  <Sheet visible={visible} onClose={onClose} label={field.label ?? titleButton} scrolls={false}>
    <View style={styles.content}>
      <ScanInput takesCodes autoCorrect={false} blurOnSubmit={false} onSubmit={onPress} {...field} />
      <ScanButton title={titleButton} onPress={onPress} />
    </View>
  </Sheet>
);

/**
 * The lines scroll within 160 points, so a long list doesn't push the buttons out of the dialog.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 16, paddingVertical: 20 },
  head: { alignItems: 'center', gap: 8 },
  centred: { textAlign: 'center' },
  text: { fontSize: 15, fontWeight: '600' },
  lines: { maxHeight: 160 },
  buttons: { flexDirection: 'row', gap: 12 },
});
