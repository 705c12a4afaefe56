/*
 * Lists the resignation tickets of one creator and lets them cancel a ticket or reopen a refused
 * one. The status of a row decides which buttons it gets. Cancelling takes two steps: the button
 * only remembers the row, which opens the dialog, and confirming there sends the request, tells
 * the parent and reloads the list. Reopening is left to the parent, which gets no more than the
 * id.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { cancelTicket, getTicketList, type OwnResignationRow } from '@/api/tickets/resignations';
import { PressBase } from '@/components/buttons/PressBase';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Tag } from '@/components/rows/Tag';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text } from '@/components/text';
import { TICKET_KIND } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';

/**
 * Only these two statuses have a colour of their own; the tag falls back to a neutral one for the
 * others.
 */
const colours: Record<number, string> = { 2: ColorPalette.pendingTicket, 5: ColorPalette.Accent_1_2 };
const refused = 3;
const cancelled = 6;
/**
 * Statuses 1, 3 and 5 may be cancelled. A ticket with status 2 gets no button, and neither does
 * one that is already cancelled (6).
 */
const cancellable = [1, refused, 5];
const blue = ColorPalette.linkBlue;

const rows: InfoRow<OwnResignationRow>[] = [
  { label: 'Loại ticket', value: (row) => row.ticket_type_desc },
  {
    label: 'Trạng thái',
    // A missing id counts as 0, which has no colour and so gives the neutral tag. Without a name
    // there is no tag at all, so no empty coloured box appears.
    value: ({ status_id = 0, status_name }) =>
      status_name && (
        <Tag
          value={` ${status_name} `}
          bg={colours[status_id] ?? ColorPalette.Neutral_2_2}
          leftTextStyle={styles.status}
        />
      ),
  },
  { label: 'Ngày làm việc cuối', value: (row) => dayText(row.due_date_at) },
  { label: 'Người duyệt kế tiếp', value: (row) => row.cur_approved_user_id?.[0] },
];

/**
 * `creator` is the employee code whose tickets are listed, and it is also sent along when one is
 * cancelled. An empty code means there is nothing to ask for yet.
 */
type Props = { creator: string; onReopen: (id: Id) => void; onCancelled: (id: Id) => void };

/** The resignations that the courier has filed. */
export function OwnRequests({ creator: user_erp_code, onReopen, onCancelled }: Props) {
  // The code is renamed in the parameters to the name the service uses, so it can go into both
  // requests in short form. While it is empty the arguments are undefined instead of a query
  // without an owner.
  const list = useLoad(
    getTicketList,
    user_erp_code ? [{ user_erp_code, ticket_type_id: TICKET_KIND.resignation }] : undefined,
    {
      silent: true,
    },
  );
  // Serves as the dialog's switch and its subject at once: the dialog is visible exactly while a
  // row is held here.
  const [toCancel, setToCancel] = useState<OwnResignationRow>();

  // The ticket is looked up by its id in the list as it stands at that moment, not in the rows
  // drawn earlier.
  const { change } = useChange<OwnResignationRow>({
    read: rowIn(
      async () => (await list.current())?.data,
      ({ id }) => id,
    ),
    rows: [{ label: 'Trạng thái', value: ({ status_name }) => status_name }],
  });
  // The first parameter is supplied by `useAction` and not needed here; callers pass just the row.
  const [cancel, isCancelling] = useAction(async (_, row: OwnResignationRow) => {
    // The dialog closes before the request starts, so it can't be confirmed a second time while
    // the overlay shows.
    setToCancel(undefined);
    // The request itself carries the id and the employee code. Status 6 goes to `change` beside it
    // and is not part of the arguments built here. The message, the callback and the reload follow
    // only if this succeeds.
    await change(cancelTicket, ({ id }) => [id, { user_erp_code }], row, { status_id: cancelled });
    showSuccessMessage('Huỷ ticket thành công');
    // The parent hears of it before the reload, so it need not wait for the list or depend on the
    // list arriving.
    onCancelled(row.id);
    await list.reload();
  });

  // A refused ticket (3) gets both buttons, statuses 1 and 5 only the one for cancelling. A row
  // without a status counts as 0 and gets none. The check for undefined in `onConfirm` narrows the
  // type, since the state may be empty.
  return (
    <>
      <PagedList
        list={listOf(list)}
        empty={localize('khongtimthayvandon')}
        renderItem={(row) => (
          <Card>
            <Text style={styles.title}>{`#${row.id}-${row.summary ?? ''}`}</Text>
            <InfoRows item={row} rows={rows} missing="" />
            {cancellable.includes(row.status_id ?? 0) && (
              <View style={styles.actions}>
                {row.status_id === refused && (
                  <Action text="Cập nhật" color={blue} onPress={() => onReopen(row.id)}>
                    <MaterialCommunityIcons name="pen" size={18} color={blue} />
                  </Action>
                )}
                <Action text="Huỷ" color={ColorPalette.red} onPress={() => setToCancel(row)}>
                  <Picture name="trash" size={18} />
                </Action>
              </View>
            )}
          </Card>
        )}
      />
      <AgreeCancelDialog
        title="Thông báo"
        text="Bạn có chắc muốn huỷ ticket này?"
        backText="Quay lại"
        visible={toCancel !== undefined}
        onClose={() => setToCancel(undefined)}
        onConfirm={() => toCancel !== undefined && cancel(toCancel)}
      />
      <LoadingOverlay isLoading={isCancelling} />
    </>
  );
}

type ActionProps = { text: string; color: string; onPress: () => void; children: ReactNode };

/**
 * The text is both the label of the press area and the visible caption, so a test or a screen
 * reader finds the button by what it shows. The colour comes last in the style array and thus wins
 * over the black of `actionText`.
 */
const Action = ({ text, color, onPress, children }: ActionProps) => (
  <PressBase label={text} style={styles.action} onPress={onPress}>
    {children}
    <Text style={[styles.actionText, { color }]}>{text}</Text>
  </PressBase>
);

/**
 * The icons are only 18 high, so `minHeight` gives the press area a height of 44 that a finger can
 * hit.
 */
const styles = StyleSheet.create({
  title: textStyle(15, 'semibold', 600, ColorPalette.black),
  actionText: textStyle(14, 'medium', 500, ColorPalette.black),
  status: { color: ColorPalette.white },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginBottom: -8 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 8 },
});
