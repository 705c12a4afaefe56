/*
 * Keeps the state behind the level and employee pickers: a form with its rules, a search text and
 * the employees of the chosen level. A picked level goes into the form, the query is derived from
 * the form, and the employees are asked for with that query.
 */
import { useState } from 'react';

import { internalUser, type ApprovalLevel, type Approver } from '@/api/tickets/tickets';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import type { DraftName } from '@/platform/outbox/drafts';
import { showErrorMessage } from '@/utils/messages';
import { required } from '@/utils/rules';

type Choice = { level?: ApprovalLevel; employee?: Approver };

/** A level, then somebody who holds it. Both stay chosen for the next time. */
export function useApproverChoice(draft?: DraftName) {
  const { form, change, errorOf, isValid } = useForm<Choice>(
    {},
    {
      level: (one) => required(one?.approval_level_id),
      employee: (one) => required(one?.user_erp_code),
    },
    draft,
  );
  const { level, employee } = form;
  const searchState = useState('');
  // Without a level this is undefined, so `query && [query]` hands over undefined instead of
  // arguments.
  const query = level && { position_id: level.approval_level_id, status: 'A' as const };
  const employees = useOptions(internalUser, query && [query], ({ data }) => data, { warns: true });

  return {
    level,
    employee,
    errorOf,
    setEmployee: (picked: Approver) => change({ employee: picked }),
    searchState,
    employees,

    pickLevel(picked: ApprovalLevel) {
      // Picking the same level again leaves the query's `position_id` as it was, so the reload is
      // asked for explicitly.
      if (picked.approval_level_id === level?.approval_level_id) employees.reload();
      // The employee is dropped on each pick of a level, so one found under the previous level
      // cannot be submitted with the new one.
      change({ level: picked, employee: undefined });
    },

    /** Hands both on, or says that one is missing. */
    submit(take: (level: ApprovalLevel, employee: Approver) => void) {
      // The two checks after `isValid` narrow the types, as `take` accepts no undefined.
      if (isValid() && level && employee) take(level, employee);
      else showErrorMessage('Vui lòng chọn người phê duyệt');
    },
  };
}

export type ApproverChoice = ReturnType<typeof useApproverChoice>;
