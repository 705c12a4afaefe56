/*
 * Tells the courier what to collect once the sender has agreed: first the new COD amount, then the
 * total with the fees, whose parts are listed in a popover. The COD amount comes from the request
 * and the fees from the bill, which may be absent. The parent controls completion, since the
 * button appears only when onComplete is passed.
 */
import { StyleSheet, View } from 'react-native';

import type { BillAmounts } from '@/api/courier/deliveries';
import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { CustomButton } from '@/components/buttons/CustomButton';
import { figureOf } from '@/components/data/figures';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Popover } from '@/components/overlay/Popover';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette, COLORS } from '@/constants/tokens';
import { payAmount } from '@/features/delivery/atTheDoor';
import { useDarkTheme } from '@/store';
import { amountOf, formatCurrency, numberWithDot } from '@/utils/numbers';

/**
 * bill stays undefined as long as no bill record is available, for instance after a refusal. The
 * card must still render then.
 */
type Props = { request: PartialDeliveryRequest; bill?: BillAmounts };

/**
 * The first row needs only the request. The others read the bill through figureOf, because they
 * are also drawn when there is no bill.
 */
const parts: InfoRow<Props>[] = [
  { label: 'Tiền thu hộ mới:', value: ({ request }) => formatCurrency(request.cod_request) },
  {
    label: 'Người gửi thanh toán phí thu hộ:',
    // Only 'N' reads as 'Không'. Any other value, even a missing one, reads as 'Có'.
    value: ({ bill }) => figureOf(bill, ({ SenderPayCod }) => (SenderPayCod === 'N' ? 'Không' : 'Có')),
  },
  { label: 'Phí thu hộ:', value: ({ bill }) => figureOf(bill, ({ CODFee }) => formatCurrency(CODFee)) },
  { label: 'Zephra:', value: ({ bill }) => figureOf(bill, ({ ZephraAmt }) => formatCurrency(ZephraAmt)) },
];

/** What the courier collects now that the sender has agreed. */
export function ApprovedCard({ request, bill, onComplete }: Props & { onComplete?: () => void }) {
  const isDark = useDarkTheme();
  // The amount can arrive as text such as '100000' and has to be a number before the addition
  // below, where text would be joined on instead of added.
  const cod = amountOf(request.cod_request);

  // The total is what payAmount gives for the bill plus the new COD. For a new COD of 100,000 with
  // fees of 50,000 and 15,000, it is 165,000đ if the receiver pays the COD fee and 150,000đ if the
  // sender does. Without a bill a dash stands there, while the new COD above is still shown.
  return (
    <Card style={styles.card}>
      <Text style={styles.text}>
        Người gửi đã đồng ý GH1P. Tiền thu hộ mới cần thu về là <Text style={styles.amount}>{numberWithDot(cod)}đ</Text>
      </Text>
      <View style={styles.total}>
        <Text style={styles.text}>
          Tổng tiền phải thu là {/* Without the bill, its fees would be missing. */}
          <Text style={styles.amount}>{bill ? `${numberWithDot(payAmount(bill) + cod)}đ` : '-'}</Text>
        </Text>
        <Popover
          label="Cách tính tổng tiền"
          anchor={
            <MaterialCommunityIcons
              name="help-circle"
              size={23}
              color={isDark ? ColorPalette.white : ColorPalette.black}
            />
          }
          anchorStyle={styles.help}
          style={styles.parts}
        >
          <InfoRows item={{ request, bill }} rows={parts} />
        </Popover>
      </View>
      {onComplete && (
        <>
          <Text style={styles.text}>Bạn cần nhấn nút hoàn thành để xác nhận hoàn tất đơn hàng này. </Text>
          <CustomButton isSmall title="Hoàn thành" onPress={onComplete} />
        </>
      )}
    </Card>
  );
}

/**
 * flexShrink lets the total wrap beside the help button instead of pushing it off the card.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: 14 },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 24 },
  amount: { fontSize: 20, fontWeight: '700', color: COLORS.primary },
  total: { flexDirection: 'row', alignItems: 'center' },
  help: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  parts: { gap: 4, width: 250, padding: 12 },
});
