/*
 * Builds the field variants that share the warehouse look: one to type in, one that only shows a
 * value, and one that opens a sheet. The three take an icon component and place it at the start of
 * the field through the same helper. The select keeps the open state of its sheet itself and hands
 * it to whatever its children function renders. The validity mark and the camera button are small
 * pieces with fixed sizes and labels.
 */
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { FieldBase, type FieldProps } from '@/components/fields/FieldBase';
import { Frame, type FrameProps } from '@/components/fields/Frame';
import { looks } from '@/components/fields/looks';
import { SelectBase, type SelectProps } from '@/components/fields/SelectBase';
import { Text } from '@/components/text';
import { BrandColors } from '@/constants/tokens';
import { CameraIcon, InvalidWarningIcon, ValidTickIcon } from './icons';

type Ends = { icon?: ComponentType; trailing?: ReactNode };

/**
 * Without an icon this gives undefined rather than an empty View, so no padding is left at the
 * start of the field.
 */
const leadingOf = (Icon?: ComponentType) =>
  Icon && (
    <View style={styles.leading}>
      <Icon />
    </View>
  );

export type ScanInputProps = FieldProps & Ends;

/**
 * The field's own props are spread last, so a leading element among them would replace the icon.
 */
export const ScanInput = ({ icon, ...field }: ScanInputProps) => (
  <FieldBase look="warehouse" leading={leadingOf(icon)} {...field} />
);

type FactProps = Pick<FrameProps, 'label' | 'style'> & Pick<Ends, 'icon'> & { value?: string };

/** Looks like a field, and shows all of a long text. */
export const ScanFact = ({ icon, value, ...frame }: FactProps) => (
  <Frame look="warehouse" isReadOnly {...frame}>
    {leadingOf(icon)}
    <Text style={[looks.warehouse.text, styles.fact, !value && { color: looks.warehouse.placeholder }]}>
      {value || 'Trống'}
    </Text>
  </Frame>
);

/**
 * onPress is left out because the press opens the sheet; the rest is spread after that handler, so
 * one passed here would replace it.
 */
type ScanSelectProps = Omit<SelectProps, 'onPress'> & Ends;
export type OpenSheet = { visible: boolean; onClose: () => void };

/** A field with the sheet that it opens. */
export function ScanSelect({
  icon,
  children,
  ...field
}: ScanSelectProps & { children: (sheet: OpenSheet) => ReactNode }) {
  // The children function runs on every render, also while visible is false, so the sheet must
  // hide itself by that flag.
  const [visible, setVisible] = useState(false);
  return (
    <>
      <SelectBase look="warehouse" leading={leadingOf(icon)} onPress={() => setVisible(true)} {...field} />
      {children({ visible, onClose: () => setVisible(false) })}
    </>
  );
}

/** At the end of a field: whether the service knows the employee. */
export const ValidityMark = ({ isValid }: { isValid: boolean }) => (
  <View role="img" aria-label={isValid ? 'Hợp lệ' : 'Chưa hợp lệ'} style={styles.mark}>
    {isValid ? <ValidTickIcon /> : <InvalidWarningIcon />}
  </View>
);

export const CameraButton = ({ onPress }: { onPress: () => void }) => (
  <IconPress label="Quét" style={styles.camera} onPress={onPress}>
    <CameraIcon />
  </IconPress>
);

/**
 * The mark has a fixed width, so its two icons, 28 and 25 wide, take the same room.
 */
const styles = StyleSheet.create({
  leading: { paddingLeft: 12 },
  fact: { flex: 1 },
  mark: { width: 44, alignItems: 'center' },
  camera: { marginRight: 2, borderRadius: 9, backgroundColor: BrandColors.custom3_s },
});
