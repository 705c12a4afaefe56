import { StyleSheet } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { ColorPalette } from '@/constants/tokens';
import { numberWithCommasDotTMS, type Amount } from '@/utils/numbers';

const styles = StyleSheet.create({ icon: { marginRight: 4 }, phone: { color: ColorPalette.salesBlue } });

/** The look of a row that holds a phone number. It does not dial. */
export const asPhone = {
  icon: <MaterialCommunityIcons name="phone" size={18} color={ColorPalette.salesBlue} style={styles.icon} />,
  style: styles.phone,
};

export const estimatedRevenue: InfoRow<{ opportunity_amount?: Amount | null }> = {
  label: 'Doanh thu ước tính (VNĐ):',
  value: (item) => numberWithCommasDotTMS(item.opportunity_amount || 0),
};

/** The rows of a CRM card: a missing value stays empty, unless its row has a stand-in. */
export const Facts = <Item,>(props: { item: Item; rows: InfoRow<Item>[] }) => <InfoRows {...props} missing="" />;
