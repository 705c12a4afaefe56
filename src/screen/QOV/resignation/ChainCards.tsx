/*
 * Lets the user put together the chain of approvers for a resignation: one card adds an approver,
 * the other lists, sorts and removes them. The chain belongs to the parent. Adding, sorting and
 * removing each hand a new array to `onChange`, and its order is the order of approval. The levels
 * and the current choice come in as props as well, so this component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';

import { getApprovalListTicket } from '@/api/tickets/tickets';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { IconPress } from '@/components/buttons/IconPress';
import { useOptions } from '@/components/data/useOptions';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { SortableRows } from '@/components/rows/SortableRows';
import { Text } from '@/components/text';
import { TICKET_KIND } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { ApproverField, LevelField } from '@/features/approvers/ApproverFields';
import type { ApproverChoice } from '@/features/approvers/useApproverChoice';
import { joined } from '@/utils/joined';
import { showErrorMessage } from '@/utils/messages';
import type { Chain } from './draft';
import { hasLevel } from './request';

type Props = {
  chain: Chain;
  /**
   * The type is taken from the hook below, so the two can't drift apart. The parent is expected to
   * call `useLevels` and pass the result in.
   */
  levels: ReturnType<typeof useLevels>;
  choice: ApproverChoice;
  /**
   * The ref of the scroll view around the cards, handed on to the sortable rows.
   */
  scroller: AnimatedRef<Animated.ScrollView>;
  /**
   * Gets the whole chain, not just the entry that changed.
   */
  onChange: (chain: Chain) => void;
};

const hint = [
  'Gợi ý cấp phê duyệt: ',
  ' 1. Trưởng bộ phận hoặc quản lý cấp trên.',
  '2. PGĐ hoặc GĐ chi nhánh.',
  '3. Trưởng phòng nhân sự.',
];

/**
 * Asks for the approval levels of the resignation ticket kind and takes the list out of the
 * answer's `data`.
 */
export const useLevels = () =>
  useOptions(getApprovalListTicket, [{ ticket_type_id: TICKET_KIND.resignation }], ({ data }) => data, { warns: true });

/** Who is to approve, and in which order. */
export function ChainCards({ chain, levels, choice, scroller, onChange }: Props) {
  // `submit` hands over the chosen level and person, and the new entry goes to the end of the
  // chain. To approve earlier it has to be dragged up.
  const add = () =>
    choice.submit(({ approval_level, approval_level_id }, user_info) => {
      // The level decides, not the person. With one approver at level 1, a second one for level 1
      // only brings the message and leaves the chain as it was, while the same person may be added
      // at another level.
      if (!hasLevel(chain, approval_level_id))
        return onChange([...chain, { approval_level, approval_level_id, user_info }]);
      showErrorMessage('Đã tồn tại cấp duyệt này, vui lòng cập nhật lại danh sách duyệt');
    });

  // Removing compares the entries themselves and not their levels. Where two approvers share a
  // level, a filter by level would take out both, while this one drops just the row that was
  // pressed. Sorting needs no step in between, because the sorted rows already are the new chain.
  return (
    <>
      <Card style={styles.card}>
        <LevelField levels={levels} choice={choice} />
        <ApproverField choice={choice} />
        <Text style={styles.hint}>{hint.join('\n')}</Text>
        <ButtonCustom title="+ Thêm người duyệt" color={ColorPalette.qox} onPress={add} />
      </Card>
      <Card>
        <Text role="heading" style={styles.name}>
          Danh sách phê duyệt
        </Text>
        <SortableRows
          rows={chain}
          // A reopened request may have several approvers at one level.
          idOf={({ approval_level_id, user_info }) => joined(approval_level_id, user_info?.user_erp_code)}
          scroller={scroller}
          onSort={onChange}
          renderRow={(entry) => (
            <View style={styles.row}>
              <IconPress
                label={`Xoá ${entry.approval_level}`}
                onPress={() => onChange(chain.filter((other) => other !== entry))}
              >
                <Feather name="minus-circle" size={22} color={ColorPalette.red} />
              </IconPress>
              <View style={styles.wide}>
                <Text style={styles.level}>{entry.approval_level}</Text>
                <Text style={styles.name}>{joined(entry.user_info?.user_erp_code, entry.user_info?.full_name)}</Text>
              </View>
              <Feather name="menu" size={22} color={ColorPalette.secondaryText} />
            </View>
          )}
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  hint: { fontSize: 12, fontStyle: 'italic', color: ColorPalette.redDiscount },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 6, paddingRight: 8 },
  wide: { flex: 1 },
  level: textStyle(12, 'regular', 400, ColorPalette.secondaryText),
  name: textStyle(15, 'medium', 500, ColorPalette.black),
});
