/*
 * Describes cash statements to the shared statement list: how a row looks, where it opens, when it
 * can be paid, and which steps it offers with their buttons and questions. The steps come from
 * `stepsOf`, and `send` turns the chosen one into the status that the service is asked to set. The
 * rows for the amounts are also used by the account card to compare a statement before payment.
 */
import { StyleSheet, View } from 'react-native';

import { fetchUpdateVaPayment, type DebtStatementRecord } from '@/api/courier/statements';
import { Picture } from '@/components/Picture';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { wholeText } from '../figures';
import { Ends, Fact } from '../parts';
import type { StatementKind } from '../StatementList';
import { StatementScreenStyles as shared } from '../StatementScreenStyles';
import { isChild, isDue, isPaid, statementPayment, stepsOf } from './cash';

type Row = InfoRow<DebtStatementRecord>;

/**
 * Used by `Face` and by `amounts`, so a change of label or format shows in both places.
 */
const total: Row = { label: 'Tổng tiền (VNĐ):', value: ({ totalamt }) => wholeText(totalamt), style: shared.title };

/**
 * Tied to `isPaid`, so it applies only once the transferred amount is not zero.
 */
const paid: Row = { label: 'Số tiền đã CK (VNĐ):', value: ({ tranAmt }) => wholeText(tranAmt), when: isPaid };

/**
 * The status each step asks for. A parent at '01' moves to '02' by `transfer` or straight to '03'
 * by `close`; a child at '02' goes on to '03' by `receive` or back to '01' by `reject`. The keys
 * must cover each step that `stepsOf` can return.
 */
const nextStatus = { transfer: '02', receive: '03', close: '03', reject: '01' } as const;

export const cashStatements: StatementKind<DebtStatementRecord> = {
  empty: localize('khongtimthayvandon'),
  codeOf: ({ value }) => value,
  Face,
  stateOf: ({ status }) => status,
  amounts: [total, paid],
  isIndented: isChild,
  // Passes the whole row: the details screen takes its dates and status from it before and after
  // loading.
  open: (data) => navigate('DetailsDebBill', { data }),
  // Undefined means no payment for the row. A child gets none even when it is due; a parent needs
  // status '03' and no transferred amount.
  paymentOf: (row) => (isDue(row) && !isChild(row) ? () => navigate('QrPayment', statementPayment(row)) : undefined),
  stepsOf,
  buttons: {
    transfer: { title: localize('chuyenbangke') },
    close: { title: localize('chotbangke') },
    receive: { title: localize('nhanbangke') },
    reject: { title: 'Từ chối' },
  },
  questions: {
    close: { title: 'Chú ý', text: localize('chotbangkedes') },
    receive: { title: 'Chú ý', text: 'Bạn có muốn nhận bảng kê không?' },
    reject: { title: 'Chú ý', text: 'Bạn có muốn từ chối bảng kê không?' },
  },
  // `code` is the statement's `value`, as `codeOf` gives it, and `text` goes along as
  // `BPartnerValue` whatever the step.
  async send(send, { step, code, text }, { androidKey }) {
    await send(fetchUpdateVaPayment, {
      AndroidKey: androidKey,
      BillVaPaymentValue: code,
      Status: nextStatus[step],
      BPartnerValue: text,
    });
    // Reached only when `send` did not throw, so the message stands for a finished update.
    return 'Cập nhật thành công!';
  },
};

/**
 * `Face` falls back on '04' for a code that is not listed here, so that entry must stay.
 */
const statuses = {
  '01': { name: 'Mới tạo', backgroundColor: ColorPalette.red },
  '02': { name: 'Đang chuyển', backgroundColor: ColorPalette.warning },
  '03': { name: 'Đã xác nhận', backgroundColor: ColorPalette.yellowBackground },
  '04': { name: 'Đã hoàn thành', backgroundColor: ColorPalette.Accent_1_2 },
};

/**
 * Adds hours and minutes to the day, for the two times shown on a row.
 */
const timeText = (time?: string | number | null) => dayText(time, 'DD/MM/YY HH:mm');
const created: Row = { label: 'Ngày tạo:', value: ({ datetrx }) => timeText(datetrx) };
const closed: Row = {
  label: 'Ngày chốt bảng kê:',
  value: ({ dateconfrim }) => timeText(dateconfrim),
  // Tests the formatted text rather than the raw field, so a time that formats to an empty text
  // leaves the row out.
  when: ({ dateconfrim }) => timeText(dateconfrim),
};

/**
 * A child shows its bare code and partner code, and has neither the stamp nor the transferred
 * amount. A parent shows its code under a label, its dates before its amounts, and the stamp once
 * `isPaid` holds.
 */
function Face({ row }: { row: DebtStatementRecord }) {
  const { value, status = '', partnercode } = row;
  const child = isChild(row);

  return (
    <>
      {!child && isPaid(row) && <Picture name="IconPayment" size={80} style={styles.stamp} />}
      <Ends>
        {child ? <Text style={shared.title}>{value}</Text> : <Fact label="Mã bảng kê" value={value} />}
        <StatusBadge statuses={statuses} code={status in statuses ? status : '04'} />
      </Ends>
      <View style={shared.divider} />
      {child && <Text style={shared.value}>{partnercode}</Text>}
      <InfoRows item={row} rows={child ? [total, created, closed] : [created, closed, total, paid]} />
    </>
  );
}

const styles = StyleSheet.create({ stamp: { position: 'absolute', top: '30%', left: '40%', opacity: 0.5 } });
