/*
 * Draws a button for each action it is given and asks for a reason where one is needed. `pending`
 * steers the sheets: undefined shows none, 'N' the list of ready reasons, and another status the
 * free text. Confirming sends that status with its reason, while the picked-up button sends 'S' at
 * once without a sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RadioRow } from '@/components/buttons/RadioRow';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton } from '../shared/ActionButton';
import { Line } from '../shared/Section';
import { cancelled, NO_PICKUP_REASONS, reasonWords, type DraftAction } from './actions';

type Props = {
  /**
   * The buttons stand in the order of this list.
   */
  actions: DraftAction[];
  /** Sends another status. `onDone` follows once the service has taken it. */
  onStatus: (body: NewStatus, done?: Done) => void;
  /**
   * Serves both the button to continue and the one to change the trip.
   */
  onContinue: () => void;
};

export type NewStatus = { booking_draft_status: string; reject_reason?: string };

/** `next` opens another screen, if this one is still in front by then. */
export type Done = { text?: string; onDone?: () => void; next?: () => void };

/** The buttons of a booking, with the sheets that ask for their reasons. */
export function DraftFooter({ actions, onStatus, onContinue }: Props) {
  /** The status that waits for its reason. */
  const [pending, setPending] = useState<string>();
  // One text for both sheets; `ask` empties it.
  const [reason, setReason] = useState('');
  // The first reason is chosen from the start, so there is always one to send; the list must not
  // be empty. The radio rows compare by identity, which works because this is an entry of that
  // same list.
  const [missed, setMissed] = useState(NO_PICKUP_REASONS[0]!);
  const word = reasonWords[pending ?? ''] ?? '';
  // This choice opens the text field, and its typed text is sent in place of the ready one.
  const isOther = missed.id === 4;
  const close = () => setPending(undefined);

  function ask(status?: string) {
    setPending(status);
    setReason('');
  }

  // Called only from an open sheet, so `pending` is set. The sheet closes and the text is emptied
  // in `onDone`; until then both stay, and a failed attempt doesn't cost the user the typed
  // reason.
  const send = (reject_reason: string, text?: string) =>
    onStatus({ booking_draft_status: pending!, reject_reason }, { text, onDone: () => ask(undefined) });

  // Blanks alone don't count as a reason: "  " is refused. A ready reason needs no check.
  function onNopickup() {
    if (isOther && !reason.trim()) return showErrorMessage('Vui lòng nhập lý do xe không lấy hàng');
    send(isOther ? reason : missed.text);
  }

  // Each `DraftAction` needs an entry here, since the buttons are looked up by action.
  const buttons = {
    cancel: { title: 'Huỷ báo tải', tone: 'danger', onPress: () => setPending(cancelled) },
    reject: { title: 'Từ chối', tone: 'danger', onPress: () => setPending('R') },
    missed: { title: 'Xe không lấy hàng!', tone: 'danger', onPress: () => ask('N') },
    pickedUp: { title: 'Xe đã lấy hàng', onPress: () => onStatus({ booking_draft_status: 'S' }) },
    continue: { title: 'Tiếp tục', onPress: onContinue },
    changeTrip: { title: 'Đổi chuyến', onPress: onContinue },
  } as const;

  return (
    <>
      {actions.map((action) => (
        <ActionButton key={action} {...buttons[action]} />
      ))}
      <ReasonSheet
        visible={!!pending && pending !== 'N'}
        title={`Lý do ${word} báo tải`}
        label={`Nhập lý do ${word}  báo tải`}
        missing={`Vui lòng nhập lý do ${word}  báo tải`}
        reason={reason}
        setReason={setReason}
        onConfirm={() => send(reason, `${word} báo tải thành công`)}
        onClose={close}
      />
      <ModalListLocation visible={pending === 'N'} title="Lý do xe không lấy hàng" onClose={close} style={styles.sheet}>
        <View role="radiogroup" aria-label="Lý do">
          {NO_PICKUP_REASONS.map((one) => (
            <RadioRow key={one.id} label={one.text} checked={one === missed} onPress={() => setMissed(one)} />
          ))}
        </View>
        {isOther && (
          <OutlinedTextField
            label="Nhập lý do"
            placeholder="Nhập lý do"
            numberOfLines={5}
            value={reason}
            onChangeText={setReason}
          />
        )}
        <Line>
          <ActionButton title="Quay lại" tone="quiet" onPress={close} />
          <ActionButton title="Hoàn tất" onPress={onNopickup} />
        </Line>
      </ModalListLocation>
    </>
  );
}

const styles = StyleSheet.create({ sheet: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 } });
