/*
 * Draws the head of a record as a row that wraps: priority, number, kind and status, in this
 * order. A part whose prop is missing is left out, so the same row can serve records that have
 * only some of them.
 */
import { StyleSheet, View } from 'react-native';

import { priorityIcons } from '@/components/icons/priorityIcons';
import { Text } from '@/components/text';
import { PRIORITY_TASK } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';

type Props = {
  priority?: string | null;
  /** "#12" or "#CV12". */
  number?: string;
  /** The name of a ticket's kind, or the time of a notice. */
  kind?: string;
  /** A row of `TICKET_STATUS` or `STATUS_TASK`. */
  status?: { name: string; color: string };
  /**
   * Gives the status the full width, which makes the wrapping row put it on a line of its own.
   */
  isStatusBelow?: boolean;
};

/** The first line of a ticket or a task. */
export function RecordHead({ priority, number, kind, status, isStatusBelow }: Props) {
  // Null and undefined cannot be used as a key here, so both are looked up as ''. Where the table
  // has no icon for a priority, its coloured box is left out too.
  const Icon = priorityIcons[priority ?? ''];
  // The `{}` keeps the destructuring from throwing on a priority that the table does not know.
  const { name, backgroundColor } = PRIORITY_TASK[priority ?? ''] ?? {};

  return (
    <View style={styles.head}>
      {Icon && (
        <View role="img" aria-label={`Ưu tiên: ${name}`} style={[styles.priority, { backgroundColor }]}>
          <Icon />
        </View>
      )}
      {!!number && <Text style={styles.tag}>{number}</Text>}
      {!!kind && <Text style={styles.tag}>{kind}</Text>}
      {status && (
        <View style={[styles.status, isStatusBelow && styles.below]}>
          <View style={[styles.dot, { backgroundColor: status.color }]} />
          <Text style={[textStyle(13, 'semibold', 600), { color: status.color }]}>{status.name}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * `marginLeft: 'auto'` pushes the status to the right end of its line, and `overflow: 'hidden'`
 * lets the rounded corners of a tag cut its background.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5 },
  priority: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  tag: {
    overflow: 'hidden',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: ColorPalette.grayBackgroudTicket,
    ...textStyle(13, 'medium', 500, ColorPalette.black),
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: 5, marginLeft: 'auto' },
  below: { width: '100%' },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
