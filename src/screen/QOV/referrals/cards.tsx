/*
 * Holds the building blocks of the referral screens: a card for a referred customer, one for a
 * customer with revenue, and the month's overview with its totals. The cards are mostly tables of
 * label and value function that InfoRows draws for one record. Some of these rows are exported, so
 * that the detail screen shows the same fact in the same way. The cards keep no state; they get
 * their data as props and lead on by navigation.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RefCustomerRecord, RefRevenueRecord } from '@/api/crm/referrals';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { MonthButton } from '@/components/calendar/MonthButton';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { call } from '@/platform/links';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { amountOf, numberWithCommas, type Amount } from '@/utils/numbers';
import { addressOf } from './referral';

type Row = InfoRow<RefCustomerRecord>;

/**
 * Keyed by status code. A code that is not listed, such as Reject, gets the red that colourOf
 * falls back to.
 */
const colours: Record<string, string> = {
  New: '#006DFF',
  'In Process': '#8F80F3',
  IsSync: '#F5AFC6',
  Converted: ColorPalette.good,
};
/**
 * The code Waiting covers two stages that only the status name tells apart, so these are keyed by
 * the shown text. If the server words them differently, the badge turns to the fallback red.
 */
const waitingColours: Record<string, string> = { 'Chờ duyệt': '#3BE9DE', 'Chờ cấp mã': '#FF7F97' };
/**
 * Waiting with "Chờ duyệt" gives #3BE9DE; Waiting with another name does not look in colours but
 * goes to #F35251, as does a record without a status.
 */
const colourOf = ({ status = '', status_name = '' }: RefCustomerRecord) =>
  (status === 'Waiting' ? waitingColours[status_name] : colours[status]) ?? '#F35251';

export const phoneRow: Row = {
  label: 'Số điện thoại:',
  // Without a number the empty value itself is returned, so there is no link that would call
  // nobody.
  value: ({ phone_mobile }) =>
    phone_mobile && (
      <PressBase role="link" hitSlop={12} onPress={() => call(phone_mobile)}>
        <Text style={styles.link}>{phone_mobile}</Text>
      </PressBase>
    ),
};
export const addressRow: Row = { label: 'Địa chỉ:', value: addressOf };
/**
 * The code serves as its own condition, for a customer who has not been given one yet.
 */
export const codeRow: Row = { label: 'Mã KH:', value: (lead) => lead.account_code, when: (lead) => lead.account_code };

/**
 * The commission row reads the second share: ratios of 5 and 10 show 10. An absent or empty list
 * shows 0.
 */
const leadRows: Row[] = [
  { label: 'Tên công ty:', value: (lead) => lead.account_name },
  phoneRow,
  { label: 'Ngày tạo:', value: (lead) => dayText(lead.created_at) },
  addressRow,
  { label: 'NV kinh doanh:', value: (lead) => joined(lead.emp_code, lead.name_emp) },
  { label: 'Hoa hồng (%):', value: ({ discount_info_performer: shares }) => (shares?.length ? shares[1]?.ratio : 0) },
  codeRow,
];

/**
 * Only a lead whose status is New or Draf offers editing. The badge gets a table with the single
 * entry "own", since its name and colour come from the lead and not from a fixed list. Both
 * buttons pass the whole record: the edit screen takes just its id, while the detail screen shows
 * it as it is.
 */
export const LeadCard = ({ lead }: { lead: RefCustomerRecord }) => (
  <Card>
    <View style={styles.row}>
      <Text style={[styles.name, styles.grows]}>{lead.last_name}</Text>
      {!!lead.status_name && (
        <StatusBadge statuses={{ own: { name: lead.status_name, backgroundColor: colourOf(lead) } }} code="own" />
      )}
    </View>
    <InfoRows item={lead} rows={leadRows} missing="" />
    <View style={styles.row}>
      {(lead.status === 'New' || lead.status === 'Draf') && (
        <ButtonCustom
          title="Chỉnh sửa"
          type="ghost"
          style={styles.grows}
          onPress={() => navigate('CreateRefCustomer', { action: 'edit', data: lead })}
        />
      )}
      <ButtonCustom
        title={localize('chitiet')}
        style={styles.grows}
        onPress={() => navigate('DetailsRefCustomer', { data: lead })}
      />
    </View>
  </Card>
);

/**
 * Missing amounts count as 0 before they are formatted, and a missing rate as 0%.
 */
const revenueRows: InfoRow<RefRevenueRecord>[] = [
  { label: 'Số điện thoại:', value: (one) => one.phone },
  { label: 'Ngày cấp mã:', value: (one) => dayText(one.timeCreated) },
  { label: 'Doanh thu (VNĐ):', value: (one) => numberWithCommas(one.tienks || 0) },
  { label: 'Hoa hồng (Chưa VAT):', value: (one) => `${numberWithCommas(one.commission || 0)} - ${one.rate ?? 0}%` },
];

export const RevenueCard = ({ customer }: { customer: RefRevenueRecord }) => (
  <Card>
    <Text style={styles.name}>
      {customer.value} - {customer.name}
    </Text>
    <InfoRows item={customer} rows={revenueRows} missing="" />
  </Card>
);

/**
 * The rest of the props, month and onPick, go to the month button together; only its text is made
 * here.
 */
export const Overview = ({
  children,
  ...picker
}: {
  /**
   * A date within the month; the button shows it as MM/YYYY.
   */
  month: string;
  onPick: (month: string) => void;
  children: ReactNode;
}) => (
  <Card>
    <View style={styles.row}>
      <Text role="heading" style={[styles.name, styles.grows]}>
        Tổng quan
      </Text>
      <MonthButton {...picker} text={dayText(picker.month, 'MM/YYYY')} icon="calendar" />
    </View>
    {children}
  </Card>
);

/**
 * The number of decimals applies to the change only, not to the total.
 */
type Figure = { title: string; icon: 'account' | 'cash'; total?: Amount; change?: Amount; decimals?: number };

/** Totals of the month, each with its change in per cent. Until they have come, none of them is 0. */
export const Totals = ({ figures, areKnown }: { figures: Figure[]; areKnown: boolean }) => (
  <View style={styles.row}>
    {figures.map(({ title, icon, total, change, decimals }) => {
      // What cannot be read as a number counts as 0. A negative rate brings its own minus, so only
      // the plus is written by hand: 12 shows "+12%", 0 shows "+0%", and -3.456 with two decimals
      // shows "-3.46%".
      const rate = amountOf(change) || 0;
      return (
        <View key={title} style={styles.grows}>
          <Text>
            <MaterialCommunityIcons name={icon} size={16} /> {title}
          </Text>
          <Text style={styles.total}>{areKnown ? numberWithCommas(total || 0) : '-'}</Text>
          {areKnown && (
            <Text style={styles.change}>
              <Text style={rate < 0 ? styles.fall : styles.rise}>
                {rate < 0 ? '' : '+'}
                {decimals ? rate.toFixed(decimals) : rate}%
              </Text>{' '}
              so với tháng trước
            </Text>
          )}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1 },
  name: textStyle(15, 'semibold', 600, ColorPalette.black),
  link: { color: '#006DFF' },
  total: textStyle(22, 'semibold', 600, ColorPalette.black),
  change: { fontSize: 11 },
  rise: { color: '#1B7F45' },
  fall: { color: '#D32F2F' },
});
