/*
 * Shows a card with two tabs: the comments with the field for a new one, or the history. The
 * parent owns the lists and the draft; what is held here is which tab is open. A deletion goes
 * from a comment through `remove` to the service, and the parent is then told, so that it can
 * bring newer lists. Switching tabs unmounts the other side, yet a half-written comment survives,
 * as its text and pictures live in the draft.
 */
import { useDeferredValue, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Changing, Id } from '@/api/client/engine';
import type { CommentEntry, HistoryEntry } from '@/api/tickets/tickets';
import { PressBase } from '@/components/buttons/PressBase';
import { rowIn, useChange } from '@/components/data/useChange';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { Comment } from './Comment';
import { Composer } from './Composer';
import { History } from './History';
import type { Draft } from './useDraft';

type Props = {
  note_list?: CommentEntry[] | null;
  log_list?: HistoryEntry[] | null;
  /** Without it nothing can be written or deleted. */
  draft?: Draft;
  /**
   * Takes the id of the comment, not that of the ticket or task it belongs to.
   */
  deleteLogs: Changing<[id: Id]>;
  /** The comments as the service has them now. */
  current: () => Promise<CommentEntry[] | null | undefined>;
  onChanged: () => void;
};

/** What was written about a ticket or a task, and what has happened to it. */
export function Comments({ note_list, log_list, draft, deleteLogs, current, onChanged }: Props) {
  // The chip counts the list as it is now, while the rows follow the deferred one: for a moment it
  // can say 12 above an empty list.
  const notes = note_list ?? [];
  // Formatted notes are slow to draw, and stand at the foot of the page: what is above them is shown first.
  const drawn = useDeferredValue(note_list, null);
  const [isHistory, setIsHistory] = useState(false);

  const { change } = useChange<CommentEntry>({ read: rowIn(current, ({ id }) => id), isJudged: true });
  async function remove(note: CommentEntry) {
    // A failure is thrown on to the comment whose deletion was confirmed, and the parent is then
    // not told of any change.
    await change(deleteLogs, ({ id }) => [id], note);
    onChanged();
  }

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
              <Comment key={note.id} comment={note} onDelete={draft && (() => remove(note))} />
            ))}
          </ScrollView>
          {draft && <Composer draft={draft} />}
        </>
      )}
    </Card>
  );
}

/**
 * With 36 points of height and 4 more on either side from `hitSlop`, a chip can be pressed over 44
 * points.
 */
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

/**
 * The height of the list is capped, so a long conversation scrolls within the card and does not
 * push the composer ever further down.
 */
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
