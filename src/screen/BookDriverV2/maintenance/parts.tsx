/*
 * Holds the small pieces that show a maintenance ticket: its badge, the total of its costs, the
 * button for a new item and the question before a removal. `ticketFacts` is data rather than a
 * component: `useTicket` hands it to its change check as the rows that describe a ticket. The
 * pieces keep no state, so what they show follows from their props alone.
 */
import { StyleSheet, View } from 'react-native';

import type { MaintenanceTicket } from '@/api/transport/maintenances';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { figureOf } from '@/components/data/figures';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import type { InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { Text } from '@/components/text';
import { MANTAINCE_STATUS, PAYMENT_STATUS_MAINTANCE } from '@/constants/fleet';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency, numberWithCommas, type Amount } from '@/utils/numbers';
import { sendDay, type MaintenanceTicketForm } from './ticketForm';

/** Once a ticket is approved, what matters is its payment. */
export const TicketBadge = ({ ticket }: { ticket: Pick<MaintenanceTicket, 'status' | 'payment_status'> }) =>
  ticket.status === 'C' ? (
    <StatusBadge statuses={PAYMENT_STATUS_MAINTANCE} code={ticket.payment_status} />
  ) : (
    <StatusBadge statuses={MANTAINCE_STATUS} code={ticket.status} />
  );

/** What is told of a change that somebody else has made. */
export const ticketFacts: InfoRow<MaintenanceTicketForm>[] = [
  {
    label: 'Trạng thái',
    // Searches by `id`, because the key of an entry need not be the code that a ticket carries. An
    // unknown code gives undefined.
    value: ({ status }) => Object.values(MANTAINCE_STATUS).find(({ id }) => id === status)?.value,
  },
  { label: 'Tổng chi phí (VNĐ)', value: ({ amount }) => formatCurrency(amount) },
  { label: 'Ngày gửi', value: (ticket) => dayText(sendDay(ticket)) },
  { label: 'Ngày trả', value: (ticket) => dayText(ticket.payment_at) },
  { label: 'Số ODO', value: (ticket) => numberWithCommas(ticket.km_number || '') },
  { label: 'Diễn giải', value: (ticket) => ticket.desc },
];

/** `of` is the record, once it has come. */
type TotalProps = { of?: { amount?: Amount }; isNarrow?: boolean };

/** For the dark footer. It makes room for a button beside it by taking two lines. */
export const Total = ({ of, isNarrow }: TotalProps) => (
  <View style={[styles.total, !isNarrow && styles.wide]}>
    <Text style={styles.label}>Tổng chi phí (VNĐ):</Text>
    <Text style={styles.amount}>{figureOf(of, ({ amount }) => formatCurrency(amount))}</Text>
  </View>
);

/**
 * The row around the button comes with it, so a caller places it without a wrapper of its own.
 */
export const AddItemButton = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.line}>
    <ButtonRow
      title="Thêm hạng mục bảo trì"
      color={ColorPalette.Accent_5_4}
      leftIcon={<MaterialCommunityIcons name="plus" size={22} color={ColorPalette.link} />}
      style={styles.add}
      textStyle={styles.addText}
      onPress={onPress}
    />
  </View>
);

/**
 * `onConfirm` may return anything, a promise included; nothing here waits for it.
 */
type RemovalProps = { title: string; visible: boolean; onClose: () => void; onConfirm: () => unknown };

/**
 * The fixed look is set after the spread, so a caller decides on the text and the handlers but
 * cannot change the icon or its colours.
 */
export const RemovalQuestion = (dialog: RemovalProps) => (
  <ModalNoti
    {...dialog}
    modalType="confirm"
    iconName="trash-can"
    iconColor={ColorPalette.bad}
    confirmButtonColor={ColorPalette.bad}
    confirmTextColor="white"
  />
);

/**
 * `wide` is laid over `total` unless the footer is narrow: it puts label and amount at the two
 * ends of one line, where `total` alone stacks them.
 */
const styles = StyleSheet.create({
  total: { flex: 1, minHeight: 48, justifyContent: 'center' },
  wide: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: textStyle(13, 'regular', 400, ColorPalette.white),
  amount: textStyle(17, 'semibold', 700, ColorPalette.white),
  line: { flexDirection: 'row' },
  add: { justifyContent: 'center', borderWidth: 1, borderStyle: 'dashed', borderColor: ColorPalette.link },
  addText: { fontWeight: '600', color: ColorPalette.link },
});
