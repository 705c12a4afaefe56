/*
 * Shows a customer's name, with an icon before it when the priority is a known one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPriorityHigh } from '@/components/icons/IconPriorityHigh';
import { IconPriorityLow } from '@/components/icons/IconPriorityLow';
import { IconPriorityMedium } from '@/components/icons/IconPriorityMedium';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

/**
 * The keys are the priority codes as text; a number such as 2 finds the key `2`, since object keys
 * are strings. `text` is what a screen reader says in place of the icon.
 */
export const typeLeadIcon: Record<string, { icon: ReactNode; text: string }> = {
  1: { icon: <IconPriorityLow />, text: 'Ưu tiên thấp' },
  2: { icon: <IconPriorityMedium />, text: 'Ưu tiên trung bình' },
  3: { icon: <IconPriorityHigh />, text: 'Ưu tiên cao' },
};

/** The first line of a lead or a company. */
export function CustomerName({ name, priority }: { name?: string; priority?: number | null }) {
  // No priority becomes the empty key, which has no entry, and neither has a code such as 0 or 4.
  // The lookup then gives undefined although its type does not say so, hence the check before the
  // icon is drawn.
  const mark = typeLeadIcon[priority ?? ''];
  return (
    <View style={styles.line}>
      {mark && (
        <View role="img" aria-label={mark.text}>
          {mark.icon}
        </View>
      )}
      <Text style={styles.name}>{name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 2 },
  name: { flex: 1, ...textStyle(15, 'semibold', 600, ColorPalette.Neutral_2_1) },
});
