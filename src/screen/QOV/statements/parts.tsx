/*
 * Draws the small parts that the statement screens share: labelled facts, a line with two ends,
 * the badge of a state and two kinds of button. They keep no state of their own; what they show
 * follows from their props and the shared styles.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { PressBase } from '@/components/buttons/PressBase';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { IconQrCode } from './IconQrCode';
import { StatementScreenStyles as shared } from './StatementScreenStyles';

/**
 * `style` applies to the value alone and comes after the shared one, so it can override that; the
 * label keeps its look.
 */
type FactProps = { label: string; value?: string | number; style?: StyleProp<TextStyle> };

/** "COD: 350,000". A long value goes on below its label. */
export const Fact = ({ label, value, style }: FactProps) => (
  <Text style={shared.label}>
    {label}: <Text style={[shared.value, style]}>{value}</Text>
  </Text>
);

/** Two things at the ends of one line. */
export const Ends = ({ children }: { children: ReactNode }) => <View style={shared.ends}>{children}</View>;

/**
 * `name` is the text to show, while `code` decides the color. `green` lets a caller name another
 * code as the green one.
 */
type StateProps = { name?: string; code?: string; green?: string };

/** A state in the service's words: orange while it is new, green at one code, amber at all others. */
export function StateBadge({ name, code, green = '03' }: StateProps) {
  const { secondaryBorder2, primary, yellowStar } = ColorPalette;
  // '01' is tested first, so it stays orange even if `green` were '01' too. With the default, '03'
  // is green and '02' amber, and so is a missing code.
  const backgroundColor = code === '01' ? secondaryBorder2 : code === green ? primary : yellowStar;
  // StatusBadge looks a state up by its code. A table with one entry, keyed by the name, lets it
  // show whatever words the service sends. Without a name nothing is drawn.
  return !!name && <StatusBadge statuses={{ [name]: { name, backgroundColor } }} code={name} />;
}

/**
 * The colors may be left out; ActionButton then falls back on its own defaults.
 */
export type ButtonLook = { title: string; color?: string; textColor?: string };

/** Shares its row with the buttons beside it. */
export const ActionButton = ({
  color = ColorPalette.kavora,
  textColor = ColorPalette.black,
  title,
  disabled,
  onPress,
}: ButtonLook & { disabled?: boolean; onPress?: () => void }) => (
  <CustomButton
    title={title}
    color={color}
    textColor={textColor}
    style={[styles.button, disabled && styles.inactive]}
    onPress={disabled ? undefined : onPress}
  />
);

/**
 * Disabled takes both props: one stops the press, the other fades the button.
 */
export const QrAction = ({ onPress, disabled }: { onPress: () => void; disabled?: boolean }) => (
  <PressBase style={[styles.qr, disabled && styles.inactive]} disabled={disabled} onPress={onPress}>
    <IconQrCode />
    <Text style={styles.qrText}>{localize('maqrthanhtoan')}</Text>
  </PressBase>
);

/**
 * `flex: 1` gives buttons in one row equal widths. `inactive` only fades, so whoever uses it has
 * to stop the press as well: ActionButton does so by dropping `onPress`.
 */
const styles = StyleSheet.create({
  button: { flex: 1, borderRadius: 8 },
  qr: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 6,
    borderRadius: 5,
    backgroundColor: ColorPalette.Accent_5_4,
  },
  inactive: { opacity: 0.5 },
  qrText: textStyle(15, 'semibold', 700, ColorPalette.info),
});
