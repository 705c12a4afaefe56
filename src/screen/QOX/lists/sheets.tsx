/*
 * Gives the booking and delivery lists their shared pieces: the action buttons of a bill, the
 * sheet of one order, and the button and question for the chosen bills. They hold no state and are
 * shown as long as they are mounted, so the parent mounts the sheet or the question when needed
 * and takes it away in `onClose`.
 */
import { StyleSheet, View } from 'react-native';

import type { PickupBookingRecord } from '@/api/courier/bookings';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { CustomButton } from '@/components/buttons/CustomButton';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { pickupAddressOf } from './orders';

/**
 * The text also serves as the React key, so two actions of one sheet must not have the same text.
 */
type BillAction = [text: string, act: () => void];

/** What can be done with a bill. The first one is the usual thing. */
export const BillActions = ({ actions }: { actions: BillAction[] }) => (
  <View style={styles.actions}>
    {actions.map(([text, act], index) => (
      <ButtonCustom
        key={text}
        title={text}
        type={index === 0 ? 'primary' : 'secondary'}
        color={ColorPalette.qox}
        style={styles.action}
        onPress={act}
      />
    ))}
  </View>
);

type OrderProps = { order: PickupBookingRecord; actions: BillAction[]; onClose: () => void };

/**
 * The note has a `when`, so its row is left out if the note is empty, instead of showing a label
 * with nothing after it.
 */
const orderRows: InfoRow<PickupBookingRecord>[] = [
  { label: `${localize('khachhang')}:`, value: ({ user_name }) => user_name },
  { label: `${localize('diachi')}:`, value: pickupAddressOf },
  { label: `${localize('hanghoa')}:`, value: ({ cargo_content }) => cargo_content },
  { label: `${localize('tiencod')}:`, value: ({ cod_amount }) => formatCurrency(cod_amount) },
  { label: `${localize('ghichu')}:`, value: ({ note }) => note, when: ({ note }) => note },
];

export function OrderSheet({ order, actions, onClose }: OrderProps) {
  return (
    <ModalListLocation visible title={order.do_code} style={styles.sheet} onClose={onClose}>
      <InfoRows item={order} rows={orderRows} />
      <BillActions actions={actions} />
    </ModalListLocation>
  );
}

/**
 * `onAgree` may return a promise, which is passed on to the dialog.
 */
type QuestionProps = { question: string; onAgree: () => unknown; onClose: () => void };

/** Asks before something happens to all chosen bills. */
export const BulkQuestion = ({ question, onAgree, onClose }: QuestionProps) => (
  <AgreeCancelDialog
    visible
    needsAnswer
    title="Chú ý"
    text={question}
    backText="Hủy"
    onClose={onClose}
    onConfirm={() => {
      // The question closes before the action starts, so it does not stay up during a long run of
      // requests. Clearing the parent's state here is harmless to the action: in `QuickReport` the
      // reason is unset, but the `onAgree` already in hand still holds it.
      onClose();
      return onAgree();
    }}
  />
);

/** A button at the foot of a list, for the chosen bills. */
export const BulkButton = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <CustomButton title={title} color={color} textColor={ColorPalette.black} style={styles.bulk} onPress={onPress} />
);

/**
 * `flex: 1` on `bulk` lets buttons side by side share the room evenly, such as those for reporting
 * and unbooking under the booked orders.
 */
const styles = StyleSheet.create({
  sheet: { gap: 4, paddingHorizontal: 16, paddingBottom: 16 },
  actions: { gap: 10, paddingTop: 12 },
  action: { alignSelf: 'stretch' },
  bulk: { flex: 1 },
});
