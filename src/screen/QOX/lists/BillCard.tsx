/*
 * Draws one express bill as a card with its code, rows of facts, a possible failure and buttons. A
 * press on the facts falls through to a surface that fills the card, while the buttons take their
 * own presses. Being selected changes the background and turns the texts light.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';

type Props = {
  code: string;
  /** What stands before the code. */
  marks?: ReactNode;
  /**
   * The label also serves as the React key, so it must not occur twice in one card.
   */
  rows: [label: string, value?: string | number][];
  /**
   * Gives way to the brand's colour while the card is selected.
   */
  tint?: string;
  isSelected?: boolean;
  /** Why the last action on the chosen bills failed for this one. */
  failure?: string;
  /**
   * Without it the card has no surface to press, only its buttons.
   */
  onPress?: () => void;
  /** Buttons below the rows. */
  children?: ReactNode;
};

/** An express bill. Its buttons lie above the surface that opens it, so that each can be reached by itself. */
export function BillCard({
  code,
  marks,
  rows,
  tint = ColorPalette.background,
  isSelected,
  failure,
  onPress,
  children,
}: Props) {
  const light = isSelected && styles.light;
  const label = [styles.label, light];

  // The surface has to come first: later siblings are drawn above it, which keeps the buttons
  // within reach.
  return (
    <Card style={{ backgroundColor: isSelected ? ColorPalette.qox : tint }}>
      {onPress && <PressBase label={`Vận đơn ${code}`} style={StyleSheet.absoluteFill} onPress={onPress} />}
      <View style={styles.facts}>
        <RowContent
          leftValue={`${localize('sodo')}:`}
          leftTextStyle={label}
          rightComponent={
            <View style={styles.marks}>
              {marks}
              <Text style={[styles.code, light]}>{code}</Text>
            </View>
          }
        />
        {rows.map(([name, value]) => (
          <RowContent
            key={name}
            leftValue={`${name}:`}
            rightValue={value}
            leftTextStyle={label}
            rightTextStyle={light}
          />
        ))}
        {!!failure && <Text style={styles.failure}>{failure}</Text>}
      </View>
      {children}
    </Card>
  );
}

/**
 * `pointerEvents: 'none'` lets presses on the facts through to the surface beneath; without it the
 * texts would catch them.
 */
const styles = StyleSheet.create({
  facts: { gap: 4, pointerEvents: 'none' },
  marks: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
  },
  label: { color: ColorPalette.secondaryText },
  code: { fontWeight: '700', color: ColorPalette.black },
  light: { color: ColorPalette.white },
  failure: { padding: 8, borderRadius: 6, color: '#B91C1C', backgroundColor: '#FFF1F1' },
});
