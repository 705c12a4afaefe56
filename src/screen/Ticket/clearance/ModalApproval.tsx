/*
 * Lets the user pick the approver to whom a section is handed. The level field and the search box
 * both work on the one choice from useApproverChoice: the level decides which employees are
 * loaded, and the search narrows those already there. Tapping a row reports that approver at once,
 * with no further confirmation.
 */
import { StyleSheet } from 'react-native';

import { getApprovalListTicket, type Approver } from '@/api/tickets/tickets';
import { PressBase } from '@/components/buttons/PressBase';
import { useOptions } from '@/components/data/useOptions';
import { SearchBox } from '@/components/fields/SearchBox';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { TICKET_KIND } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { LevelField } from '@/features/approvers/ApproverFields';
import { useApproverChoice } from '@/features/approvers/useApproverChoice';
import { joined } from '@/utils/joined';
import { searchable } from '@/utils/texts';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

/**
 * onFinish does not close the modal; the parent does that by turning isOpen off.
 */
type Props = { isOpen: boolean; onClose: () => void; onFinish: (approver: Approver) => void };

/** Whom a section is handed to. It opens as it was left. */
export function ModalApproval({ isOpen, onClose, onFinish }: Props) {
  // The levels are asked for with the resignation kind, whatever section is being handed over.
  const levels = useOptions(getApprovalListTicket, [{ ticket_type_id: TICKET_KIND.resignation }], ({ data }) => data, {
    warns: true,
  });
  const choice = useApproverChoice();
  const [search, setSearch] = choice.searchState;
  // A match in either the code or the name is enough. An approver who lacks one of the two stays
  // listed whatever is typed, as a missing text counts as a match. Both sides pass through
  // searchable, so they are compared in the same form.
  const shown = choice.employees.items.filter(({ user_erp_code, full_name }) =>
    [user_erp_code, full_name].some((text) => !text || searchable(text).includes(searchable(search))),
  );

  // A failed load puts the retry view above the rows and does not remove rows that are still
  // there.
  return (
    <ModalListLocation
      visible={isOpen}
      title="Chỉnh sửa người phê duyệt"
      height="80%"
      onClose={onClose}
      SearchComponent={
        <>
          <LevelField levels={levels} choice={choice} />
          <SearchBox value={search} setValue={setSearch} />
        </>
      }
    >
      {choice.employees.error && <NoAnswerView onRetry={choice.employees.reload} />}
      {shown.map((approver) => (
        <PressBase key={approver.id} style={styles.row} onPress={() => onFinish(approver)}>
          <Text style={TicketDetailStyles.text}>{joined(approver.user_erp_code, approver.full_name)}</Text>
        </PressBase>
      ))}
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  row: {
    justifyContent: 'center',
    minHeight: 48,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: ColorPalette.divider,
  },
});
