/*
 * Shows each asset of a shopping ticket on a card, with a count of the payments made for it.
 * Pressing the count puts that asset's payments into state, which opens one sheet shared by all
 * cards; closing it clears the state. A link below the strip leads to further information and
 * passes only the id of the ticket.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { linesOf, type TicketOf } from '@/api/tickets/tickets';
import type { ShoppingItemLine } from '@/api/tickets/ticketValues';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { AssetCard, CountLink } from '../../shared/AssetCard';
import { CardStrip } from '../../shared/Block';
import { LinkRow } from '../../shared/links';
import { TextSheet } from '../../shared/TextSheet';
import { TicketDetailStyles } from '../../shared/TicketDetailStyles';

/**
 * One entry of an asset's payment_ticket_id, which despite its name is a list of records and not a
 * single id.
 */
type Payment = NonNullable<ShoppingItemLine['payment_ticket_id']>[number];

export function DetailedShoppingTicket({ ticketData }: { ticketData: TicketOf<'shopping'> }) {
  // Undefined means closed. An asset without a payment list therefore leaves the sheet shut, while
  // an empty list opens it with no rows.
  const [payments, setPayments] = useState<Payment[]>();

  return (
    <>
      <CardStrip
        items={linesOf(ticketData)}
        renderItem={(asset) => (
          <>
            <RowContent
              leftValue="Tài sản"
              rightComponent={
                <CountLink
                  text="Chi tiết thanh toán"
                  count={asset.payment_ticket_id?.length ?? 0}
                  onPress={() => setPayments(asset.payment_ticket_id)}
                />
              }
            />
            <Text style={TicketDetailStyles.title}>{asset.sp_device_name}</Text>
            <AssetCard asset={asset} />
          </>
        )}
      />
      <LinkRow text="Thông tin thêm" onPress={() => navigate('AdditionalShoppingInfo', { ticketId: ticketData.id })} />
      {payments && (
        <TextSheet title="Chi tiết thanh toán" onClose={() => setPayments(undefined)}>
          {payments.map((payment, index) => (
            <PaymentRow key={index} {...payment} />
          ))}
        </TextSheet>
      )}
    </>
  );
}

/**
 * Keyed by payment_status. The icon names are spelt out in the type so that they stay valid names
 * for the icon component.
 */
const paymentLooks: Record<string, { icon: 'check-bold' | 'clock-outline'; color: string; background: string }> = {
  Y: { icon: 'check-bold', color: ColorPalette.approveTicket, background: ColorPalette.approvedBackground },
  N: { icon: 'clock-outline', color: 'black', background: ColorPalette.gray },
};

/**
 * A status other than Y or N, or none, finds no look: the row then has no background colour and no
 * icon, but its text still shows.
 */
function PaymentRow({ ticket_id, amount, payment_status }: Payment) {
  const look = paymentLooks[payment_status ?? ''];

  return (
    <View style={[TicketDetailStyles.row, styles.payment, { backgroundColor: look?.background }]}>
      <Text style={[TicketDetailStyles.text, TicketDetailStyles.wide]}>
        ĐNTT {ticket_id} ({amount})
      </Text>
      {look && <MaterialCommunityIcons name={look.icon} size={16} color={look.color} />}
    </View>
  );
}

const styles = StyleSheet.create({ payment: { padding: 12, borderRadius: 8 } });
