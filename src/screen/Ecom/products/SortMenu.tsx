/*
 * Offers the four sort orders in a popover behind a round button in the lower right corner. The
 * menu keeps no choice itself: the parent passes the current order in and hears of a new one
 * through onPick. The parent spreads the sent part of an order into its request.
 */
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Popover } from '@/components/overlay/Popover';
import { Picture } from '@/components/Picture';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { looks } from '../shared/looks';

/**
 * Each order sends just one of dateOrder and priceOrder, so the two never compete. The first entry
 * is where HomeEcom starts, so moving it changes the default.
 */
export const sorts = [
  { label: 'Ngày đăng: Mới -> Cũ', icon: 'sort-calendar-ascending', sent: { dateOrder: '02' } },
  { label: 'Ngày đăng: Cũ -> Mới', icon: 'sort-calendar-descending', sent: { dateOrder: '01' } },
  { label: 'Giá: Thấp -> Cao', icon: 'sort-numeric-ascending', sent: { priceOrder: '01' } },
  { label: 'Giá: Cao -> Thấp', icon: 'sort-numeric-descending', sent: { priceOrder: '02' } },
] as const;

export type Sort = (typeof sorts)[number];

/**
 * The chosen row is found by identity, so value has to be an object out of sorts; an equal copy
 * would leave all four unmarked.
 */
export const SortMenu = ({ value, onPick }: { value: Sort; onPick: (sort: Sort) => void }) => (
  <View style={styles.corner}>
    <Popover
      label="Sắp xếp"
      anchorStyle={styles.button}
      anchor={<Picture name="sortIcon" size={24} tint={ColorPalette.kavora} />}
    >
      {(close) =>
        sorts.map((sort) => (
          <PressBase
            key={sort.label}
            role="radio"
            label={sort.label}
            checked={sort === value}
            style={[looks.row, styles.action]}
            onPress={() => {
              close();
              onPick(sort);
            }}
          >
            <MaterialCommunityIcons name={sort.icon} size={22} />
            <Text style={sort === value && looks.bold}>{sort.label}</Text>
          </PressBase>
        ))
      }
    </Popover>
  </View>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 16, bottom: 16 },
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: ColorPalette.black,
  },
  action: { minHeight: 48, paddingHorizontal: 14 },
});
