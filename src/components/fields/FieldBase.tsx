import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useContext, useEffect, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, type TextInput as NativeInput, type TextInputProps } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { TextInput } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { leaveFocus } from '@/platform/focus';
import { FormLock } from './formLock';
import { Frame, type FrameProps } from './Frame';
import { looks } from './looks';
import { watchKeys } from './keys';
import { CodesInTurn, hear, listenSoon, takesCodesNow } from './scanner';
import { useEndOfEditing } from './useEndOfEditing';

type InputProps = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoCorrect'
  | 'autoFocus'
  | 'blurOnSubmit'
  | 'keyboardType'
  | 'maxLength'
  | 'placeholder'
  | 'returnKeyType'
  | 'selectTextOnFocus'
  | 'showSoftInputOnFocus'
  | 'testID'
>;

/** What all named fields take that one types into. */
export type FieldProps = Omit<FrameProps, 'look' | 'edge'> &
  InputProps & {
    value?: string;
    onChangeText?: (text: string) => void;
    /** The user has pressed Return or left the field. */
    onEndEditing?: () => void;
    /** The user has pressed Return. */
    onSubmit?: () => void;
    onFocus?: () => void;
    onBlur?: () => void;
    editable?: boolean;
    /** More than one make a field for long texts. */
    numberOfLines?: number;
    /** A long one that begins as high as one line, and grows with its text. */
    growsWithText?: boolean;
    /** For figures that stand in a column. */
    alignsRight?: boolean;
    /** What a hardware scanner types while this screen is in front comes here, wherever the cursor is, code by code. */
    takesCodes?: boolean;
    /** Names a field that shows no label. */
    spokenName?: string;
    inputRef?: Ref<NativeInput>;
  };

type Props = FieldProps &
  FrameProps & {
    /** Shows while there is text, and empties the field. */
    clearMark?: ReactNode;
    /** Hides the text until the user asks to see it. */
    secure?: boolean;
    leading?: ReactNode;
    trailing?: ReactNode;
  };

/** Every field that one types into. It shows `value`, whatever was typed. */
export function FieldBase({
  look,
  label,
  required,
  isError,
  textError,
  infoText,
  edge,
  style,
  value = '',
  onChangeText,
  onEndEditing,
  onSubmit,
  onFocus,
  onBlur,
  editable: takesText = true,
  numberOfLines = 1,
  growsWithText,
  placeholder,
  alignsRight,
  takesCodes = false,
  selectTextOnFocus,
  spokenName,
  inputRef,
  clearMark,
  secure,
  leading,
  trailing,
  ...input
}: Props) {
  const editable = !useContext(FormLock) && takesText;
  const [isActive, setActive] = useState(false);
  const [isHidden, setHidden] = useState(true);
  const [keys] = useState(watchKeys);
  const editing = useEndOfEditing(onEndEditing, onSubmit);
  const { labelPlace, text, placeholder: placeholderColour } = looks[look];
  const isLabelInBox = labelPlace === 'edge' && !!label && !isActive;
  const isLong = numberOfLines > 1;

  useEffect(() => listenSoon, []); // its sheet may close with the cursor in it

  /** Answers whether a scanner has typed what is new here. That goes where codes belong, and the field holds what it held. */
  function giveAway(scan: ReturnType<typeof keys.end>) {
    if (!scan || !takesCodesNow()) return false;
    if (takesCodes) {
      editing.forget();
      // What was typed there by hand ends now, as when the field is left, unless it is the beginning of the scanned code.
      if (scan.isOpen && onEndEditing && !isBeginning(scan.before, scan.code)) hear(scan.before);
    }
    onChangeText?.(scan.before);
    hear(scan.code);
    return true;
  }

  function enter() {
    const isScan = giveAway(keys.end());
    if (!isScan) editing.enter();
    if (isScan || input.blurOnSubmit !== false) leaveFocus();
  }

  function take(code: string) {
    onChangeText?.(code);
    editing.enter();
  }

  return (
    <Frame
      {...{ look, label, required, isError, textError, infoText, edge, style, isActive }}
      boxStyle={isLong && styles.grows}
      isEmpty={value === ''}
      isReadOnly={!editable}
    >
      {leading}
      <TextInput
        {...input}
        selectTextOnFocus={
          value !== '' && (selectTextOnFocus || takesCodes || (!!input.keyboardType && isNumber(value)))
        }
        ref={inputRef}
        aria-label={label || spokenName || placeholder}
        value={value}
        editable={editable}
        multiline={isLong}
        numberOfLines={growsWithText ? undefined : numberOfLines} // phones show no more than that
        secureTextEntry={secure && isHidden}
        placeholder={isLabelInBox ? undefined : placeholder}
        placeholderTextColor={placeholderColour}
        style={[
          styles.input,
          text,
          alignsRight && styles.figure,
          isLong && [styles.long, growsWithText ? asText : { minHeight: numberOfLines * 17 + 20 }],
        ]}
        onChangeText={(changed) => {
          editing.begin();
          if (!giveAway(keys.type(changed, value))) onChangeText?.(changed);
        }}
        onFocus={() => {
          if (!editable) return; // browsers put the cursor there all the same
          editing.begin();
          setActive(true);
          onFocus?.();
        }}
        onSubmitEditing={enter}
        onBlur={() => {
          setActive(false);
          keys.end();
          editing.leave();
          onBlur?.();
          listenSoon();
        }}
      />
      {takesCodes && editable && <CodesInTurn take={take} />}
      {!!clearMark && value !== '' && (
        <IconPress label={`Xoá ${label ?? ''}`.trim()} onPress={() => onChangeText?.('')}>
          {clearMark}
        </IconPress>
      )}
      {secure && (
        <IconPress label={isHidden ? 'Hiện mật khẩu' : 'Ẩn mật khẩu'} onPress={() => setHidden(!isHidden)}>
          {isHidden ? <Eye {...eye} /> : <EyeOff {...eye} />}
        </IconPress>
      )}
      {trailing}
    </Frame>
  );
}

/** It is typed anew, not added to: 1 would become 13. Phone numbers and the like begin with 0. */
const isNumber = (text: string) => /^(?!0\d)[\d.,]+$/.test(text);

/** A phone's keyboard begins with a capital, and goes on with small letters. */
const isBeginning = (text: string, code: string) => code.toUpperCase().startsWith(text.toUpperCase());

/** Phones do so by themselves, browsers only when asked. */
const asText = { fieldSizing: 'content' } as object;

const eye = { size: 20, color: ColorPalette.shadow };

const styles = StyleSheet.create({
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', outlineStyle: 'solid', outlineWidth: 0 },
  long: { textAlignVertical: 'top' },
  figure: { textAlign: 'right' },
  grows: { flexGrow: 1 },
});
