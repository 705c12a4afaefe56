import { useState } from 'react';

import { internalUser, type ApprovalLevel, type Approver } from '@/api/tickets/tickets';
import { useOptions } from '@/components/data/useOptions';
import { showErrorMessage } from '@/utils/messages';

/** A level, then somebody who holds it. Both stay chosen for the next time. */
export function useApproverChoice() {
  const [level, setLevel] = useState<ApprovalLevel>();
  const [employee, setEmployee] = useState<Approver>();
  const searchState = useState('');
  const query = level && { position_id: level.approval_level_id, status: 'A' as const };
  const employees = useOptions(internalUser, query && [query], ({ data }) => data, { isHeard: true });

  return {
    level,
    employee,
    setEmployee,
    searchState,
    employees,

    pickLevel(picked: ApprovalLevel) {
      if (picked.approval_level_id === level?.approval_level_id) employees.reload();
      setLevel(picked);
      setEmployee(undefined);
    },

    /** Hands both on, or says that one is missing. */
    submit(take: (level: ApprovalLevel, employee: Approver) => void) {
      if (level?.approval_level_id && employee?.user_erp_code) take(level, employee);
      else showErrorMessage('Vui lòng chọn người phê duyệt');
    },
  };
}

export type ApproverChoice = ReturnType<typeof useApproverChoice>;
