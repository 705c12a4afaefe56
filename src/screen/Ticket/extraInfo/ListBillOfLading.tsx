/*
 * Lists the bills of a deduction ticket, one card per bill, from the ticket passed with the route.
 * There is a single page, so `InfoScreen` draws it without tabs. The row table mixes plain fields,
 * formatted amounts and two helpers: one returns an element with a badge, the other a percentage.
 */
import { View } from 'react-native';

import type { DeductionValues } from '@/api/tickets/ticketValues';
import type { InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { amountOf, formatCurrency } from '@/utils/numbers';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { Cards, InfoScreen, paragraph } from './InfoScreen';

/** The bills of a deduction. */
export default function ListBillOfLading({ route }: ScreenProps<'ListBillOfLading'>) {
  // Here `ticket_values` is read as an object holding `list_details`, not as a list as for
  // payments. If any part is missing, `Cards` receives undefined and shows its empty notice.
  const bills = route.params?.ticketData?.include?.ticket_values?.list_details;
  return <InfoScreen tabs={[{ name: 'Vận đơn', page: <Cards items={bills} rows={rows} /> }]} />;
}

type Line = NonNullable<DeductionValues['list_details']>[number];

/**
 * The keys have to equal the codes found in a line's `period`, since the badge is given the code
 * and this table to look it up in.
 */
const periods = {
  Y: { name: 'Trong kỳ', backgroundColor: ColorPalette.link },
  N: { name: 'Ngoài kỳ', backgroundColor: ColorPalette.red },
};

/**
 * Returns an element in place of text, so that the badge and the bill number share one row.
 */
const billNumber = ({ period, bill }: Line) => (
  <View style={TicketDetailStyles.row}>
    <StatusBadge statuses={periods} code={period} />
    <Text style={TicketDetailStyles.title}>{bill}</Text>
  </View>
);

/**
 * A missing, empty or unreadable rate gives undefined, whereas a real zero is kept and shown as
 * "0.00%". A rate of 12.5 becomes "12.50%"; the value is taken as a percentage already and is not
 * multiplied by 100.
 */
function rateOf({ discount_rate }: Line) {
  const rate = amountOf(discount_rate);
  return discount_rate == null || discount_rate === '' || Number.isNaN(rate) ? undefined : `${rate.toFixed(2)}%`;
}

/**
 * `billNumber` and `rateOf` are passed as functions and called with the line, just like the inline
 * ones.
 */
const rows: InfoRow<Line>[] = [
  { label: 'Số vận đơn:', value: billNumber },
  { label: 'Ngày tạo:', value: (line) => dayText(line.dateacct) },
  { label: 'Lý do:', value: (line) => line.adjust_reason_code, isParted: true, ...paragraph },
  { label: 'Doanh thu kiểm soát:', value: (line) => formatCurrency(line.bill_control_amt), isParted: true },
  { label: 'Tổng cước phí:', value: (line) => formatCurrency(line.bill_totalfee) },
  { label: 'Tỷ lệ giảm trừ:', value: rateOf },
  { label: 'Tiền cần giảm trừ:', value: (line) => formatCurrency(line.deduct_amt) },
  { label: 'Tiền đã giảm trừ:', value: (line) => formatCurrency(line.bill_deducted_amt) },
  { label: 'Từ tỉnh:', value: (line) => line.shipper_province },
  { label: 'Đến tỉnh:', value: (line) => line.receiver_province },
  { label: 'Diễn giải:', value: (line) => line.note, isParted: true, ...paragraph },
];
