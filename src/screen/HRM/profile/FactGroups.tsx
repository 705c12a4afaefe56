/*
 * Renders one item as a series of headed blocks of label and value rows, with the headings and
 * rows supplied by the caller.
 */
import { StyleSheet, View } from 'react-native';

import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { BrandColors, textStyle } from '@/constants/tokens';

/** Rows by the heading above them. */
export type Groups<Item> = Record<string, InfoRow<Item>[]>;

export function FactGroups<Item>({ item, groups }: { item: Item; groups: Groups<Item> }) {
  // Blocks follow the order in which the headings are written in the object, and each heading
  // doubles as the key. A heading that looks like a whole number would jump ahead of the others.
  return Object.entries(groups).map(([heading, rows]) => (
    <View key={heading} style={styles.group}>
      <Text role="heading" style={styles.heading}>
        {heading}
      </Text>
      <InfoRows item={item} rows={rows} missing="" />
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { gap: 6, marginBottom: 10 },
  heading: textStyle(18, 'semibold', 600, BrandColors.qox),
});
