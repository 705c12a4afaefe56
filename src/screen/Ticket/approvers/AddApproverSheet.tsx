/*
 * Shows a bottom sheet in which a level and an employee are picked as a new approver. Both fields
 * work on one shared choice, and the button submits it. The sheet stores nothing in the ticket: it
 * passes the pair to onAdd, and the parent decides whether to accept it.
 */
import { StyleSheet } from 'react-native';

import type { ApprovalLevel, Approver } from '@/api/tickets/tickets';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { type Options } from '@/components/data/useOptions';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { ColorPalette } from '@/constants/tokens';
import { ApproverField, LevelField } from '@/features/approvers/ApproverFields';
import { useApproverChoice } from '@/features/approvers/useApproverChoice';

type Props = {
  visible: boolean;
  levels: Options<ApprovalLevel>;
  onAdd: (level: ApprovalLevel, employee: Approver) => void;
  onClose: () => void;
};

export function AddApproverSheet({ visible, levels, onAdd, onClose }: Props) {
  const choice = useApproverChoice();

  // Both calls sit in the callback of submit, so the sheet stays open until the choice yields a
  // level and an employee.
  const add = () =>
    choice.submit((level, employee) => {
      // onAdd returns nothing, so the sheet closes even when the parent turns the pair down.
      onAdd(level, employee);
      onClose();
    });

  return (
    <ModalBottom visible={visible} label="Thêm mới" style={styles.sheet} onClose={onClose}>
      <LevelField levels={levels} choice={choice} />
      <ApproverField choice={choice} />
      <PrimaryButton title="Thêm" style={styles.button} textStyle={styles.title} onPress={add} />
    </ModalBottom>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 10, paddingBottom: 24 },
  button: { width: '100%', backgroundColor: ColorPalette.yellow1 },
  title: { color: ColorPalette.black },
});
