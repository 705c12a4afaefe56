import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useContext, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, type TextInput as NativeInput, type TextInputProps } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { Overlay } from '@/components/overlay/Overlay';
import { TextInput } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { FormLock } from './formLock';
import { Frame, type FrameProps } from './Frame';
import { looks } from './looks';
import { useCodesInTurn } from './useCodesInTurn';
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
    /** A hardware scanner may type here, one code after another: the cursor stays, and no code is lost while one is checked. */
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
  spokenName,
  inputRef,
  clearMark,
  secure,
  leading,
  trailing,
  ...input
}: Props) {
  'use no memo'; // the end of editing and the codes need each other
  const editable = !useContext(FormLock) && takesText;
  const [isActive, setActive] = useState(false);
  const [isHidden, setHidden] = useState(true);
  const editing = useEndOfEditing(() => {
    codes.end();
    onEndEditing?.();
  });
  const codes = useCodesInTurn(takesCodes, { value, change: onChangeText, enter, leave });
  const { labelPlace, text, placeholder: placeholderColour } = looks[look];
  const isLabelInBox = labelPlace === 'edge' && !!label && !isActive;
  const isLong = numberOfLines > 1;

  function enter() {
    editing.begin(); // Return asks once more for what has not been found
    editing.end();
    onSubmit?.();
  }

  function leave() {
    if (codes.leave()) editing.end();
    onBlur?.();
  }

  return (
    <Frame
      {...{ look, label, required, isError, textError, infoText, edge, style, isActive }}
      boxStyle={isLong && styles.grows}
      isEmpty={codes.shown === ''}
      isReadOnly={!editable}
    >
      {leading}
      <TextInput
        {...input}
        {...(takesCodes && { blurOnSubmit: false, selection: codes.selection })}
        ref={inputRef}
        aria-label={label || spokenName || placeholder}
        value={codes.shown}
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
          codes.type(changed);
        }}
        onFocus={() => {
          if (!editable) return; // browsers put the cursor there all the same
          editing.begin();
          setActive(true);
          codes.follow(true);
          onFocus?.();
        }}
        onSubmitEditing={() => codes.keep() || enter()}
        onBlur={() => {
          codes.follow(false);
          setActive(false);
          leave();
        }}
      />
      {codes.isWaiting && <Overlay level="codes">{null}</Overlay>}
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

/** Phones do so by themselves, browsers only when asked. */
const asText = { fieldSizing: 'content' } as object;

const eye = { size: 20, color: ColorPalette.shadow };

const styles = StyleSheet.create({
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', outlineStyle: 'solid', outlineWidth: 0 },
  long: { textAlignVertical: 'top' },
  figure: { textAlign: 'right' },
  grows: { flexGrow: 1 },
});
