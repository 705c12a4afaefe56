import { useState } from 'react';

import { internalUser, type ApprovalLevel, type Approver } from '@/api/tickets/tickets';
import { useLoad } from '@/components/data/useLoad';
import { showErrorMessage } from '@/utils/messages';

/** A level, then somebody who holds it. Both stay chosen for the next time. */
export function useApproverChoice() {
  const [level, setLevel] = useState<ApprovalLevel>();
  const [employee, setEmployee] = useState<Approver>();
  const searchState = useState('');
  const holders = useLoad(internalUser, level && [{ position_id: level.approval_level_id, status: 'A' }], {
    asksOnReturn: false,
  });

  return {
    level,
    employee,
    setEmployee,
    searchState,
    employees: holders.data?.data ?? [],
    isLoading: holders.isLoading,
    retry: holders.retry,

    pickLevel(picked: ApprovalLevel) {
      if (picked.approval_level_id === level?.approval_level_id) holders.reload();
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
