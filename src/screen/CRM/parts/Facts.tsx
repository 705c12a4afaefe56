import { StyleSheet } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { numberWithCommasDotTMS, type Amount } from '@/utils/numbers';

export const linkBlue = '#1A90FF';

export type Fact<Item> = {
  label: string;
  value: (item: Item) => string | undefined;
  /** The row is left out where this gives nothing. */
  when?: (item: Item) => unknown;
  isPhone?: boolean;
};

export const estimatedRevenue: Fact<{ opportunity_amount?: Amount | null }> = {
  label: 'Doanh thu ước tính (VNĐ):',
  value: (item) => numberWithCommasDotTMS(item.opportunity_amount || 0),
};

/** The rows of a card. Names, addresses and e-mails are long: a value gets all the room that its label leaves. */
export function Facts<Item>({ item, rows }: { item: Item; rows: Fact<Item>[] }) {
  return rows
    .filter(({ when }) => !when || when(item))
    .map(({ label, value, isPhone }) => (
      <RowContent
        key={label}
        leftValue={label}
        rightValue={value(item)}
        iconRight={isPhone && <MaterialCommunityIcons name="phone" size={18} color={linkBlue} />}
        rightTextStyle={isPhone && styles.phone}
        containerLeftStyle={styles.left}
        leftTextStyle={styles.label}
        containerRightStyle={styles.right}
      />
    ));
}

const fitsItsText = { flex: undefined, flexGrow: 0, flexShrink: 0 };

const styles = StyleSheet.create({
  left: { ...fitsItsText, marginRight: 12 },
  label: fitsItsText,
  right: { gap: 4 },
  phone: { color: linkBlue },
});
