/*
 * Shows what a payment ticket asks for: the payment rows, the bank account if the money goes by
 * transfer, the purpose, and for some payment types a reminder to hand in paper copies. All of it
 * reads the first entry of the ticket's values, or an empty object when there is none, so the rows
 * need no checks of their own. A link at the end leads to the attached documents.
 */
import { StyleSheet, View } from 'react-native';

import type { TicketOf } from '@/api/tickets/tickets';
import type { PaymentValues } from '@/api/tickets/ticketValues';
import { IconPress } from '@/components/buttons/IconPress';
import { Feather } from '@/components/icons/Feather';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { METHOD_PM } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { copyText } from '@/platform/clipboard';
import { formatCurrency } from '@/utils/numbers';
import { LinkRow } from '../../shared/links';
import { TicketDetailStyles } from '../../shared/TicketDetailStyles';

/**
 * These rows are exported, so a change here reaches whatever else imports them. The `|| undefined`
 * makes a zero or empty value count as missing: a tax of 0 is passed on as undefined, not as 0.
 */
export const paymentRows: InfoRow<PaymentValues>[] = [
  { label: 'Loại thanh toán:', value: (payment) => payment.pm_type_name },
  { label: 'Chỉ số thanh toán:', value: (payment) => payment.pm_value || undefined },
  { label: 'SVĐ gửi CT:', value: (payment) => payment.pm_svd },
  { label: 'Số tiền đề nghị (VNĐ):', value: (payment) => formatCurrency(payment.pm_price) },
  { label: 'Thuế (%):', value: (payment) => payment.pm_tax_percent || undefined },
  { label: 'Duyệt:', value: (payment) => formatCurrency(payment.pm_price_approved) },
  { label: 'HTTT:', value: (payment) => METHOD_PM[payment.pm_method ?? ''] },
];

/**
 * Kept apart from the rows above because the bank account is drawn between the two tables.
 */
const purpose: InfoRow<PaymentValues>[] = [
  { label: 'Nội dung thanh toán:', value: (payment) => payment.pm_purpose, isLong: true },
];

const TRANSFER = 2;
/**
 * Payment types that call for the reminder. The type goes through Number first, so "13" matches as
 * well as 13, and an absent type becomes NaN, which is not in the list.
 */
const needHardCopy = [13, 18, 20];

export function DetailedPaymentTicket({ ticketData }: { ticketData: TicketOf<'payment'> }) {
  const payment = ticketData.include?.ticket_values?.[0] ?? {};

  return (
    <>
      <InfoRows item={payment} rows={paymentRows} />
      {Number(payment.pm_method) === TRANSFER && <BankAccount {...payment} />}
      <InfoRows item={payment} rows={purpose} />
      {needHardCopy.includes(Number(payment.pm_type)) && (
        <Text style={[TicketDetailStyles.text, styles.reminder]}>
          * Vui lòng nộp bản cứng để kế toán kiểm tra trước khi phê duyệt ticket.
        </Text>
      )}
      <LinkRow text="Chứng từ kèm theo" onPress={() => navigate('AdditionalPaymentInfo', { ticketData })} />
    </>
  );
}

/**
 * The account number and its copy button appear together or not at all. The number is turned into
 * a string before copying, because the field may hold something other than text.
 */
const BankAccount = ({ pm_ck_bank_name, pm_ck_stk, pm_ck_name, pm_ck_bankbranch_name }: PaymentValues) => (
  <View style={styles.bank}>
    <Text style={[TicketDetailStyles.text, styles.bankName]}>{pm_ck_bank_name}</Text>
    {!!pm_ck_stk && (
      <View style={[TicketDetailStyles.row, styles.number]}>
        <Text style={TicketDetailStyles.text}>{pm_ck_stk}</Text>
        <IconPress
          label="Sao chép số tài khoản"
          onPress={() => copyText(String(pm_ck_stk), 'Copy thành công số tài khoản!')}
        >
          <Feather name="copy" size={18} color={ColorPalette.linkBlue} />
        </IconPress>
      </View>
    )}
    <Text style={TicketDetailStyles.text}>{pm_ck_name}</Text>
    <Text style={TicketDetailStyles.text}>{pm_ck_bankbranch_name}</Text>
  </View>
);

const styles = StyleSheet.create({
  bank: { gap: 4, padding: 10, borderRadius: 8, backgroundColor: ColorPalette.grayLight },
  bankName: { fontWeight: '700' },
  number: { marginVertical: -10 },
  reminder: { color: ColorPalette.redDiscount },
});
