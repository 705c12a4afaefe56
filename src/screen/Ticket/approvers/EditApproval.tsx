/*
 * Edits the list of people who still have to approve a ticket: rows can be dragged, deleted after
 * a question, or added from a sheet. The edits stay in local state until the finish button saves
 * them. Beside the rows the editor keeps the chain it started from, which is needed to merge the
 * edits when the stored ticket has changed meanwhile. The rules on who may be added, who must stay
 * and who comes last are in the chain module.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';

import {
  getApprovalListTicket,
  updateTicket,
  type ApprovalLevel,
  type Approver,
  type TicketApprovalEntry,
} from '@/api/tickets/tickets';
import refuse from '@/assets/animations/refuse.json';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { IconPress } from '@/components/buttons/IconPress';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { SortableRows } from '@/components/rows/SortableRows';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { APPROVE_STATUS } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { storedTicket } from '../detail/useTicket';
import { Block } from '../shared/Block';
import { DecisionSheet } from '../shared/DecisionSheet';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { AddApproverSheet } from './AddApproverSheet';
import {
  chainOf,
  chainRows,
  changeOf,
  entriesOf,
  isDouble,
  isPerson,
  newEntry,
  queueOf,
  renewed,
  whyNotEnough,
  type Chain,
} from './chain';

/** Changes who is still to approve a ticket, and in which order. */
export default function EditApproval({ route }: ScreenProps<'editApproval'>) {
  // The state of the editor is set up once, on mount. The key makes it start afresh for another
  // ticket.
  return <Editor key={route.params.ticketData.id} {...route.params} />;
}

/**
 * Numbers the entries from a given start: three entries from 5 get the keys 5, 6 and 7.
 */
const keyed = (entries: TicketApprovalEntry[], from = 0) =>
  entries.map((entry, index) => ({ key: from + index, entry }));

function Editor({ ticketData, onRefresh }: Routes['editApproval']) {
  // The chain the edits are based on. Dragging, adding and deleting leave it alone; it is replaced
  // when a newer one is shown.
  const [chain, setChain] = useState(() => chainOf(ticketData));
  const { ticket } = chain;
  // One person may stand at two levels, so each row has a key of its own.
  const [rows, setRows] = useState(() => keyed(chain.waiting));
  // The first key not yet used. Three initial rows have 0, 1 and 2, so this starts at 3. It
  // doesn't go back when a row is deleted, so a new row can't take over an old row's key.
  const nextKey = useRef(rows.length);
  // Derived from the rows on each render, so it follows the order the user has dragged them into.
  const waiting = rows.map(({ entry }) => entry);
  const [isAdding, setAdding] = useState(false);
  // Also the open state of the question: the sheet is mounted while an entry is set.
  const [toDelete, setToDelete] = useState<TicketApprovalEntry>();
  const levels = useOptions(getApprovalListTicket, [{ ticket_type_id: ticket.ticket_type_id }], ({ data }) => data, {
    warns: true,
  });
  const scroller = useAnimatedRef<Animated.ScrollView>();

  // A double is looked for among those who have approved as well as those who wait. If one is
  // found, the rows stay as they are and a message says so.
  function add(level: ApprovalLevel, employee: Approver) {
    const entry = newEntry(level, employee);
    if (!isDouble(ticket, waiting, entry)) return setRows([...rows, { key: nextKey.current++, entry }]);
    showErrorMessage('Đã tồn tại nhân viên phê duyệt này, vui lòng cập nhật lại danh sách duyệt');
  }

  // The deletion is first tried on a copy, because whyNotEnough judges the list as it would be
  // afterwards. With an objection the rows stay untouched and the reason is shown.
  function onDeleteApproval() {
    const left = rows.filter(({ entry }) => !isPerson(toDelete?.user_info?.id)(entry));
    const objection = whyNotEnough(
      ticket,
      left.map(({ entry }) => entry),
    );
    if (objection) showErrorMessage(objection);
    else setRows(left);
    // Closes the question in both cases, whether or not the entry was removed.
    setToDelete(undefined);
  }

  // The change is described on whole chains: how to read the stored one, which values it rests on
  // (the status and those who have approved), how to list it in rows, and how to take over a newer
  // one.
  const { change } = useChange<Chain>({
    read: async () => chainOf(await storedTicket(ticket.id)),
    restsOn: (now) => [now.ticket.status_id, entriesOf(now.ticket, APPROVE_STATUS)],
    rows: chainRows,
    // Here chain is still the old one, since setChain takes effect at the next render, and renewed
    // needs both to tell an edit from a change made elsewhere. The merged rows get new keys. There
    // can be at most as many as the edited and the new entries together, so the counter moves on
    // by that sum: with next key 3, three edited and four new entries, the keys lie within 3 to 9
    // and the next is 10.
    show(now) {
      setChain(now);
      setRows(keyed(renewed(waiting, chain, now), nextKey.current));
      nextKey.current += waiting.length + now.waiting.length;
    },
  });
  // The message, the refresh and the leaving come after the await, so a change that throws leaves
  // the user on the screen with the edits in place.
  const [onFinish, isSaving] = useAction(async ({ leave }) => {
    // queueOf moves the level with the last word to the end, wherever its row was dragged.
    await change(updateTicket, (now) => [changeOf(now), ticket.id], chain, { waiting: queueOf(ticket, waiting) });
    showSuccessMessage('Cập nhật thành công');
    onRefresh?.(ticket.id);
    leave();
  });

  const footer = (
    <>
      <ButtonRow
        title="Thêm mới"
        color={ColorPalette.Accent_5_4}
        leftIcon={<MaterialCommunityIcons name="plus-circle-outline" size={20} color={ColorPalette.linkBlue} />}
        textStyle={TicketDetailStyles.link}
        style={styles.button}
        onPress={() => setAdding(true)}
      />
      <ButtonRow title="Hoàn tất" color={ColorPalette.kavora} style={styles.button} onPress={() => onFinish()} />
    </>
  );

  return (
    <Screen title="Chỉnh sửa người phê duyệt " background={ColorPalette.background} busy={isSaving} footer={footer}>
      <Animated.ScrollView ref={scroller} contentContainerStyle={styles.page}>
        <Block title="Danh sách người phê duyệt">
          <SortableRows
            rows={rows}
            idOf={({ key }) => key}
            scroller={scroller}
            onSort={setRows}
            renderRow={({ entry }) => <ApproverRow entry={entry} onDelete={() => setToDelete(entry)} />}
          />
        </Block>
      </Animated.ScrollView>
      <AddApproverSheet visible={isAdding} levels={levels} onAdd={add} onClose={() => setAdding(false)} />
      {toDelete && (
        <DecisionSheet
          animation={refuse}
          question="Bạn có chắc muốn xóa"
          name="Đồng ý"
          colour={ColorPalette.rejectTicket}
          onConfirm={onDeleteApproval}
          onClose={() => setToDelete(undefined)}
        >
          <Text style={[styles.name, styles.centred]}>
            {toDelete.approval_level}: {toDelete.user_info?.full_name}
          </Text>
        </DecisionSheet>
      )}
    </Screen>
  );
}

/**
 * The bin just reports the press; the parent asks before it deletes. The name is optional here, so
 * the label falls back to an empty one.
 */
const ApproverRow = ({ entry, onDelete }: { entry: TicketApprovalEntry; onDelete: () => void }) => (
  <View style={[TicketDetailStyles.row, styles.row]}>
    <View style={TicketDetailStyles.wide}>
      <Text style={styles.level}>{entry.approval_level}</Text>
      <Text style={styles.name}>{entry.user_info?.full_name}</Text>
    </View>
    <MaterialCommunityIcons name="menu" size={24} color={ColorPalette.secondaryText} />
    <IconPress label={`Xóa ${entry.user_info?.full_name ?? ''}`} onPress={onDelete}>
      <MaterialCommunityIcons name="trash-can-outline" size={24} color={ColorPalette.red} />
    </IconPress>
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 15 },
  row: { marginVertical: 4, padding: 8, paddingLeft: 12, borderRadius: 10, backgroundColor: ColorPalette.grayLight },
  level: textStyle(12, 'regular', 400, '#66727e'),
  name: textStyle(15, 'bold', 700, ColorPalette.Neutral_2_1),
  centred: { textAlign: 'center' },
  button: { justifyContent: 'center' },
});
