import { useState } from 'react';
import { View } from 'react-native';

import { useAsk } from '@/components/data/useAction';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { EmployeeField } from '@/features/employee/EmployeeField';
import type { Employee } from '@/features/employee/useEmployee';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton, Fact } from './parts';
import { StatementScreenStyles as shared } from './StatementScreenStyles';

type Props = {
  /** The code of the statement. Without one the sheet is closed. */
  statement?: string;
  employee: Employee;
  /** The code of somebody who cannot be the receiver. */
  refuses?: string;
  onSend: (employeeCode: string) => void;
  onClose: () => void;
};

/** Hands a statement to a colleague, whose name has been seen: one press finds them, the next one sends. */
export function TransferSheet({ statement, employee, refuses, onSend, onClose }: Props) {
  const [isTried, setTried] = useState(false);
  const code = employee.code.trim();
  const isUnknown = employee.isUnknown || employee.record?.name === '';

  const [find] = useAsk(async () => void (await employee.look()));

  function step() {
    setTried(true);
    if (isUnknown || (!code && isTried)) showErrorMessage(localize('khongtimthaynhanvien'));
    else if (!employee.record) void find();
    else if (refuses && code.toUpperCase() === String(refuses).toUpperCase()) {
      showErrorMessage('Không thể chuyển bảng kê cho cùng nhân viên');
    } else onSend(code);
  }

  return (
    <ModalListLocation visible={!!statement} title={localize('chuyenbangke')} style={shared.sheet} onClose={onClose}>
      <Fact label="Mã bảng kê" value={statement} />
      <EmployeeField autoFocus employee={employee} nameLabel="Nhân viên" isError={isUnknown || (isTried && !code)} />
      <View style={shared.buttons}>
        <ActionButton title={localize('chuyenbangke')} onPress={step} />
      </View>
    </ModalListLocation>
  );
}
