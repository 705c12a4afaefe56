import { useDeferredValue, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { CommentEntry, HistoryEntry } from '@/api/tickets/tickets';
import { PressBase } from '@/components/buttons/PressBase';
import { unlessStored, useSendOnce } from '@/components/data/lostAnswer';
import { newRows } from '@/components/data/recognise';
import { useAction } from '@/components/data/useAction';
import { Card } from '@/components/rows/Card';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { Comment } from './Comment';
import { Composer } from './Composer';
import { History } from './History';
import { useDraft } from './useDraft';

type Props = {
  note_list?: CommentEntry[] | null;
  log_list?: HistoryEntry[] | null;
  /** Nothing can be written or deleted. */
  isNotOnTicket?: boolean;
  /** The owner's requests. They throw when they fail: the thread says why, and keeps what was written. */
  sendLogs: (note: string) => Promise<unknown>;
  deleteLogs: (comment: CommentEntry) => Promise<unknown>;
  /** Asks the service for the comments, when the answer to one of these was lost. */
  storedNotes: () => Promise<CommentEntry[] | undefined>;
  onChanged: () => void;
};

/** What was written about a ticket or a task, and what has happened to it. */
export function Comments({ note_list, log_list, isNotOnTicket, sendLogs, deleteLogs, storedNotes, onChanged }: Props) {
  const notes = note_list ?? [];
  // Formatted notes are slow to draw, and stand at the foot of the page: what is above them is shown first.
  const drawn = useDeferredValue(note_list, null);
  const [isHistory, setIsHistory] = useState(false);
  const [toDelete, setToDelete] = useState<CommentEntry>();
  const author = useUser('Ticket')?.full_name;
  const sendOnce = useSendOnce();

  const draft = useDraft(async (note) => {
    const isThisOne = (one: CommentEntry) => one.full_name === author && one.note?.trim() === note.trim();
    await sendOnce(
      () => sendLogs(note),
      async () => newRows(await storedNotes(), notes).some(isThisOne),
      note,
    );
    onChanged();
  });

  const [onDeleteComment] = useAction(async () => {
    setToDelete(undefined);
    if (!toDelete) return;
    await deleteLogs(toDelete).catch(unlessStored(async () => !has(await storedNotes(), toDelete)));
    onChanged();
  });

  return (
    <Card style={styles.card}>
      <View role="tablist" style={styles.chips}>
        <Chip text={`Bình luận (${notes.length})`} isActive={!isHistory} onPress={() => setIsHistory(false)} />
        <Chip text="Lịch sử" isActive={isHistory} onPress={() => setIsHistory(true)} />
      </View>
      {isHistory ? (
        <History entries={log_list ?? []} />
      ) : (
        <>
          <ScrollView nestedScrollEnabled tabIndex={0} keyboardShouldPersistTaps="handled" style={styles.list}>
            {drawn?.map((note) => (
              <Comment key={note.id} comment={note} onDelete={isNotOnTicket ? undefined : () => setToDelete(note)} />
            ))}
          </ScrollView>
          {!isNotOnTicket && <Composer draft={draft} />}
        </>
      )}
      <AgreeCancelDialog
        showAlertDialog={!!toDelete}
        setShowAlertDialog={() => setToDelete(undefined)}
        confirmAlert={() => onDeleteComment()}
        title="Xóa bình luận"
        des="Bạn có chắc chắn muốn xóa bình luận này?"
        cancel="Hủy"
        agree="Xác nhận"
      />
    </Card>
  );
}

const has = (notes: CommentEntry[] | undefined, { id }: CommentEntry) => !!notes?.some((note) => note.id === id);

const Chip = ({ text, isActive, onPress }: { text: string; isActive: boolean; onPress: () => void }) => (
  <PressBase
    role="tab"
    selected={isActive}
    hitSlop={4}
    style={[styles.chip, isActive && styles.activeChip]}
    onPress={onPress}
  >
    <Text style={textStyle(14, 'medium', 500, isActive ? ColorPalette.Accent_3_4 : ColorPalette.Neutral_2_3)}>
      {text}
    </Text>
  </PressBase>
);

const styles = StyleSheet.create({
  card: { gap: 10 },
  chips: { flexDirection: 'row', gap: 8 },
  chip: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: ColorPalette.grayLight,
  },
  activeChip: { backgroundColor: ColorPalette.black },
  list: { maxHeight: 520 },
});
