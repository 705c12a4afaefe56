/*
 * Wraps the shared bordered field with a required check, money formatting and optional icons. The
 * value itself belongs to the parent: edits pass through `change` and leave by `onChangeText`,
 * while only the message of the last check is kept here. That check runs on blur or when a form
 * calls `isValid` through the ref.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import type { PictureKey } from '@/assets/ImageAssets';
import { IconPress } from '@/components/buttons/IconPress';
import { Picture } from '@/components/Picture';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { formatCurrency } from '@/utils/numbers';
import { required } from '@/utils/rules';
import { FieldBase, type FieldProps } from '@/components/fields/FieldBase';

type Props = Omit<FieldProps, 'inputRef' | 'required' | 'isError' | 'textError' | 'infoText'> & {
  ref?: Ref<{ isValid: () => boolean; focus: () => void }>;
  type?: 'normal' | 'money';
  /** For money: an emptied field holds "0". */
  isSetAmountZero?: boolean;
  /** For money: how many digits the field takes. */
  maxLengthInput?: number;
  isRequired?: boolean;
  errorMsg?: string;
  /** An error counts, but is not shown. */
  ignoreError?: boolean;
  subText?: string;
  leftIcon?: PictureKey;
  rightIcon?: PictureKey;
  onPressIcon?: () => void;
  /** With a switch that is off, or with `ignoreInput`, only the label and the error are drawn. */
  renderSwitch?: unknown;
  switchValue?: boolean;
  ignoreInput?: boolean;
};

/** What a money field holds after an edit. Nothing when that would be too long. */
export function moneyText(typed: string, digits = 11, isZeroIfEmpty = false) {
  // Comes before the number test because Number('') is 0, not NaN, so a blank text would otherwise
  // go on to `formatCurrency`.
  if (!typed.trim() && isZeroIfEmpty) return '0';
  // Separators are removed only for the test. "1,200" counts as a number, while "12a" does not and
  // gives an empty text.
  const text = Number.isNaN(Number(typed.replaceAll(',', ''))) ? '' : formatCurrency(typed, '', false);
  // The limit is on the formatted length, separators included. With the default 11 digits it is 11
  // + 11/3, about 14.67, so 14 characters pass: eleven digits and three separators. A longer text
  // gives undefined.
  return text.length < digits + digits / 3 - (digits % 3 ? 0 : 1) ? text : undefined;
}

/** A field that checks itself when it is left, or when its form asks. */
export function ValidatedInput({
  ref,
  type,
  isSetAmountZero,
  maxLengthInput,
  isRequired,
  errorMsg,
  ignoreError,
  subText,
  leftIcon,
  rightIcon,
  onPressIcon,
  renderSwitch,
  switchValue,
  ignoreInput,
  onChangeText,
  onBlur,
  ...field
}: Props) {
  const input = useRef<TextInput>(null);
  const [missing, setMissing] = useState<string>();
  // The parent's message wins over the field's own. `ignoreError` hides both, yet `isValid` still
  // counts them.
  const error = ignoreError ? undefined : errorMsg || missing;

  // Besides answering, this stores the message to show. Typing does not clear it; the next check
  // does.
  function isValid() {
    const message = isRequired ? required(field.value) : undefined;
    setMissing(message);
    return !errorMsg && !message;
  }
  // Without a dependency list the handle is renewed after each render, so a form that calls
  // `isValid` gets the check for the current value.
  useImperativeHandle(ref, () => ({ isValid, focus: () => input.current?.focus() }));

  function change(typed: string) {
    const text = type === 'money' ? moneyText(typed, maxLengthInput, isSetAmountZero) : typed;
    // Undefined means the edit was too long: the parent is not told and keeps its old value. An
    // empty string is a real edit and is passed on.
    if (text !== undefined) onChangeText?.(text);
  }

  const icon = (name?: PictureKey) =>
    name && (
      <IconPress label={field.label ?? name} onPress={onPressIcon}>
        <Picture name={name} size={24} />
      </IconPress>
    );

  // This return must stay below the hooks, whose order may not change between renders. No input is
  // mounted here, so `focus` does nothing, but `isValid` still applies.
  if (ignoreInput || (renderSwitch && !switchValue)) {
    return (
      <>
        {!!field.label && <Text>{field.label}</Text>}
        {!!error && <Text style={styles.error}>{error}</Text>}
      </>
    );
  }

  return (
    <FieldBase
      look="bordered"
      {...field}
      {...(type === 'money' && { keyboardType: 'numeric', placeholder: field.placeholder ?? '0.000' })}
      inputRef={input}
      required={isRequired}
      isError={!!error}
      textError={error}
      infoText={subText}
      leading={icon(leftIcon)}
      trailing={icon(rightIcon)}
      clearMark={field.editable !== false && <Picture name="cancel" size={20} />}
      style={[field.editable === false && styles.locked, field.style]}
      onChangeText={change}
      onBlur={() => {
        isValid();
        onBlur?.();
      }}
    />
  );
}

const styles = StyleSheet.create({ locked: { opacity: 0.6 }, error: { fontSize: 12, color: ColorPalette.error } });
