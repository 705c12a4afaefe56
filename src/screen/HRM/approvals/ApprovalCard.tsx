/*
 * Draws the card for one item awaiting approval, with the small pieces that fill it: labelled
 * facts, a line that wraps them and a link to the details. The caller owns the selection and
 * passes it in; the card only reports presses. The footer is placed outside the pressable body, so
 * pressing there does not trigger the card's own press.
 */
import CheckMarkIcon from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { AvatarIcon as AvatarPlaceholderIcon } from '@/components/icons/AvatarIcon';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';

export type Employee = { emp_code?: string; emp_name?: string };

/**
 * Joins code and name, so "A1" and "An" give "A1 - An". A missing field counts as empty text, and
 * the dash stays.
 */
export const employeeText = ({ emp_code, emp_name }: Employee) => [emp_code, emp_name].join(' - ');

type Props = {
  title: string;
  /** A card that cannot be chosen has neither. */
  isSelected?: boolean;
  hasAvatar?: boolean;
  onPress: () => void;
  /** Below the facts, with a press of its own. */
  footer?: ReactNode;
  children: ReactNode;
};

export function ApprovalCard({ title, isSelected, hasAvatar = true, onPress, footer, children }: Props) {
  // Undefined and false differ here: undefined gives a plain button without a tick mark, while
  // false gives an unticked checkbox with a grey mark.
  const canBeChosen = isSelected !== undefined;
  // Used for both the border and the corner mark, so the two change together.
  const color = isSelected ? BrandColors.qox : '#DADADA';

  return (
    <View style={[styles.card, { borderColor: color }]}>
      <PressBase role={canBeChosen ? 'checkbox' : 'button'} checked={isSelected} style={styles.body} onPress={onPress}>
        {hasAvatar && <AvatarPlaceholderIcon />}
        <View style={styles.facts}>
          <Text style={styles.title}>{title}</Text>
          {children}
        </View>
        {canBeChosen && (
          <View style={[styles.tag, { backgroundColor: color }]}>
            <CheckMarkIcon size={14} strokeWidth={3} color="white" />
          </View>
        )}
      </PressBase>
      {footer}
    </View>
  );
}

type FactProps = { label?: string; color?: string; children: ReactNode };

/**
 * Without a label only the value is drawn. The value is nested in the label's text, so it inherits
 * the size and flows on the same line.
 */
export const Fact = ({ label, color = ColorPalette.black, children }: FactProps) => (
  <Text style={styles.label}>
    {label && `${label} `}
    <Text style={[styles.value, { color }]}>{children}</Text>
  </Text>
);

/** Facts on one line, as far as they fit. */
export const FactLine = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

export const DetailsLink = ({ onPress }: { onPress: () => void }) => (
  <PressBase role="link" style={styles.link} onPress={onPress}>
    <Text style={styles.linkText}>{'Xem chi tiết>>'}</Text>
  </PressBase>
);

/**
 * Hiding the overflow cuts the corner mark to the card's rounded edge. The title ends 12 + 30 = 42
 * from the right, which clears the mark's width of 40.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: 1, borderRadius: 11, backgroundColor: ColorPalette.white },
  body: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  facts: { flex: 1, gap: 4 },
  title: { ...textStyle(15, 'semibold', 600, ColorPalette.black), paddingRight: 30 },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 40,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 11,
  },
  label: textStyle(13, 'regular', 400, ColorPalette.Neutral_2_3),
  value: { fontWeight: '600' },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8, rowGap: 4 },
  link: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: ColorPalette.divider,
  },
  linkText: textStyle(14, 'medium', 500, BrandColors.link),
});
