/*
 * Lays out a white row that opens with the filter icon above its caption and then places the
 * caller's fields beside them. The row sets no width on its children, so a field must bring its
 * own flex.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FilterIcon } from '@/components/icons/FilterIcon';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

/** The two fields that narrow a tab's list. */
export const FilterRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.name}>
      <FilterIcon />
      <Text style={styles.text}>Lọc</Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 6,
    backgroundColor: ColorPalette.white,
  },
  name: { alignItems: 'center' },
  text: { fontSize: 12 },
});
