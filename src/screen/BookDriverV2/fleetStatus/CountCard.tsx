/*
 * Lays out one card with a title at the left and a single figure. DashboardXe passes an icon and a
 * press handler, while VehicleDashboardV2 passes a description and neither of those. Where there
 * is an icon, the description is not drawn.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

type Props = { title: string; count?: number | string; description?: string; icon?: ReactNode; onPress?: () => void };

/** The count stands at the right, or below the title where an icon takes that place. */
export function CountCard({ title, count, description, icon, onPress }: Props) {
  // Built once, since either place below may take it. The count is not tested for truth, so a 0 is
  // shown as a figure.
  const figure = <Text style={styles.count}>{count}</Text>;
  return (
    <Card style={styles.card} onPress={onPress}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {icon ? figure : <Text style={styles.description}>{description}</Text>}
      </View>
      {icon ?? figure}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: textStyle(15, 'semibold', 600, ColorPalette.Neutral_2_1),
  description: textStyle(12, 'regular', 400, ColorPalette.secondaryText),
  count: { fontSize: 28, fontWeight: '700', color: ColorPalette.Neutral_2_1 },
});
