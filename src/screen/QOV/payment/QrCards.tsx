/*
 * Draws a transfer code in two cards: the picture with its countdown and amount, then the same
 * transfer as text to copy. The bill screen mounts the pair, while the statement screen takes only
 * the picture and the copy rows and lays them out in a card of its own. No state is held here: the
 * record, the seconds and the refresh come in as props, so the caller decides when a code is
 * replaced or has run out.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { PaymentQrRecord } from '@/api/courier/payments';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { copyText } from '@/platform/clipboard';
import { formatCurrency } from '@/utils/numbers';
import { CopyTextIcon } from './CopyTextIcon';
import { clockText } from './payment';

/**
 * The seconds go straight to clockText, which writes a fixed 0 before the minutes: 180 gives
 * "03:00", but 600 would give "010:00", so they have to stay below ten minutes.
 */
type Props = { qr: PaymentQrRecord; secondsLeft: number; onRefresh: () => void };

/** The code to scan, and below it what to type for those who cannot scan it. */
export function QrCards({ qr, secondsLeft, onRefresh }: Props) {
  // When the reply names no amount, useBankQr has already put in the one that was asked for, so
  // both cards show the same figure.
  const { amount } = qr;

  return (
    <>
      <Card style={styles.card}>
        <View style={styles.row}>
          <Text style={styles.title}>Quét mã để thanh toán</Text>
          <PressBase label="Làm mới" style={styles.link} onPress={onRefresh}>
            <Text style={styles.linkText}>Làm mới</Text>
            <Feather name="refresh-cw" size={16} color={ColorPalette.info} />
          </PressBase>
        </View>
        <QrPicture qr={qr} />
        <Text role="timer" style={styles.clock}>
          {clockText(secondsLeft)}
        </Text>
        <View style={styles.row}>
          <Text style={styles.shrinks}>Tiền thực thu (Vnđ): </Text>
          <Text style={styles.amount}>{formatCurrency(amount)}</Text>
        </View>
      </Card>

      <Card style={styles.card}>
        <Text style={styles.hint}>
          Trường hợp khách hàng không quét được mã QR vui lòng chuyển khoản theo nội dung bên dưới
        </Text>
        <View style={styles.row}>
          <Text style={styles.shrinks}>Số tiền cần chuyển: </Text>
          <Text style={FONTS.fontMedium}>{formatCurrency(amount)}</Text>
        </View>
        <TransferDetails {...qr} />
      </Card>
    </>
  );
}

/**
 * The style reserves a square of at most 350 points whatever the picture's own size, and "contain"
 * keeps the edges of the code from being cut off.
 */
export const QrPicture = ({ qr }: Pick<Props, 'qr'>) => (
  <Image source={qr.qrDataURL} contentFit="contain" accessibilityLabel="Mã QR thanh toán" style={styles.code} />
);

/**
 * Just these three fields are read, so a caller can spread a whole record into the component.
 */
type Account = Pick<PaymentQrRecord, 'bankCode' | 'accountNumber' | 'description'>;

/** What a bank's app asks for, ready to be copied. */
export const TransferDetails = ({ bankCode, accountNumber, description }: Account) => (
  <>
    <CopyRow label={`Số TK: ${bankCode ?? ''}`} text={accountNumber} />
    <CopyRow label="Nội dung CK:" text={description} />
  </>
);

/**
 * Without a text the label stands alone, as there is nothing to copy. The double negation matters:
 * an empty string would otherwise become a child of the View, and React Native accepts strings
 * only inside a Text.
 */
const CopyRow = ({ label, text }: { label: string; text?: string }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    {!!text && (
      <PressBase style={[styles.link, styles.copy]} onPress={() => copyText(text, 'Copy thành công')}>
        <CopyTextIcon style={styles.icon} />
        <Text style={styles.linkText}>{text}</Text>
      </PressBase>
    )}
  </View>
);

/**
 * In a copy row the label keeps its width, up to 55%, and the value shrinks and wraps instead.
 * Tabular digits keep the clock from shifting sideways as it counts.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 14, borderRadius: 13 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  title: { ...FONTS.h6, flexShrink: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  linkText: { flexShrink: 1, fontWeight: '500', color: ColorPalette.info },
  code: { alignSelf: 'center', width: '100%', maxWidth: 350, aspectRatio: 1 },
  clock: {
    paddingVertical: 6,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 24,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
    color: ColorPalette.info,
    backgroundColor: '#E8F4FF',
  },
  shrinks: { flexShrink: 1 },
  amount: { flexShrink: 0, fontSize: 20, fontWeight: '700', color: ColorPalette.red },
  hint: { lineHeight: 21 },
  label: { flexShrink: 0, maxWidth: '55%' },
  copy: { flexShrink: 1 },
  icon: { flexShrink: 0 },
});
