import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { internalUser, type ApprovalLevel, type Approver } from '@/api/tickets/tickets';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { useLoad } from '@/components/data/useLoad';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { joined } from '../common/joined';

type Props = {
  visible: boolean;
  levels: ApprovalLevel[];
  onAdd: (level: ApprovalLevel, employee: Approver) => void;
  onClose: () => void;
};

/** A level, then somebody who holds it. Both stay chosen for the next time. */
export function AddApproverSheet({ visible, levels, onAdd, onClose }: Props) {
  const [level, setLevel] = useState<ApprovalLevel>();
  const [employee, setEmployee] = useState<Approver>();
  const searchState = useState('');
  const employees = useLoad(internalUser, level && [{ position_id: level.approval_level_id, status: 'A' }], {
    asksOnReturn: false,
  });

  function pickLevel(picked: ApprovalLevel) {
    if (picked.approval_level_id === level?.approval_level_id) employees.reload();
    setLevel(picked);
    setEmployee(undefined);
  }

  function add() {
    if (!level?.approval_level_id || !employee?.user_erp_code) return showErrorMessage('Vui lòng chọn người phê duyệt');
    onAdd(level, employee);
    onClose();
  }

  const field = { look: 'bordered', search: 'Tìm kiếm', searchState } as const;

  return (
    <ModalBottom visible={visible} label="Thêm mới" containerStyle={styles.sheet} onClose={onClose}>
      <PickField
        {...field}
        label={localize('cappheduyet')}
        value={level?.approval_level}
        options={levels}
        textOf={(one) => one.approval_level}
        isChosen={(one) => one.approval_level_id === level?.approval_level_id}
        onPick={pickLevel}
      />
      <PickField
        {...field}
        label={localize('nhanvienpheduyet')}
        value={employee?.full_name}
        options={employees.data?.data ?? []}
        isLoading={employees.isLoading}
        textOf={(one) => joined(one.user_erp_code, one.full_name)}
        isChosen={(one) => one.id === employee?.id}
        onPick={setEmployee}
      />
      <PrimaryButton title="Thêm" style={styles.button} textstyle={styles.title} onPress={add} />
    </ModalBottom>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 10, paddingBottom: 24 },
  button: { width: '100%', backgroundColor: ColorPalette.yellow1 },
  title: { color: ColorPalette.black },
});
