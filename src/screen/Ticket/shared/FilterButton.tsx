import { StyleSheet } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ColorPalette } from '@/constants/tokens';

/** Floats over the lower right corner of a list. */
export const FilterButton = ({ onPress }: { onPress: () => void }) => (
  <IconPress label="Bộ lọc" style={styles.fab} onPress={onPress}>
    <MaterialCommunityIcons name="filter" size={26} color={ColorPalette.black} />
  </IconPress>
);

/** The list's `contentContainerStyle`: its last card scrolls clear of the button. */
export const aboveFilterButton = { flexGrow: 1, gap: 10, padding: 12, paddingBottom: 84 };

const styles = StyleSheet.create({
  fab: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: ColorPalette.yellow1,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.3)',
  },
});
