import { useState } from 'react';

import type { FilePart } from '@/api/client/form';
import type { HrRequest } from '@/api/hr/hrRequests';
import { useAction, type Follow } from '@/components/data/useAction';
import { useFormEnd, useKeptForm } from '@/components/data/useKeptForm';
import { useForm } from '@/components/fields/useForm';
import type { DraftName } from '@/platform/outbox/drafts';
import { useUser, type HrmUserRecord } from '@/store/users';
import type { DayPart } from './halfDays';

/** Without one, a form makes a new request. */
export type RequestFormAction = 'edit' | 'show' | 'approve';

export type FormMode = {
  action?: RequestFormAction;
  screen?: string;
  isDisabled?: boolean;
  /** The first day of the month in whose list a manager has opened the request. */
  month?: string;
};
export type FormParams<Request> = (FormMode & { data?: Request }) | undefined;

export const ownMode = (action: 'edit' | 'show'): FormMode => ({
  screen: action,
  action,
  isDisabled: action === 'show',
});
export const approveMode = (month: string): FormMode => ({
  screen: 'details',
  action: 'approve',
  isDisabled: true,
  month,
});

/** What a form holds beside the fields of its request. */
type Beside = {
  document?: FilePart;
  /** The halves of a single day. */
  parts?: DayPart[];
  /** The type of leave that the user chose last. Its reasons stay when the field is cleared. */
  typeCode?: string;
};

/**
 * What a form holds. A stored request keeps all its fields, also those that nobody sees: an edit sends them back. A new
 * one outlasts the end of the app.
 */
export function useRequest<Request extends HrRequest>(
  name: 'leave' | 'overtime' | 'duty',
  { action, screen, isDisabled, month, data }: FormParams<Request> = {},
) {
  const stored = screen ? data : undefined;
  const [newer, setNewer] = useState<Request>();
  const endForm = useFormEnd();
  const draft: DraftName | undefined = stored || newer ? undefined : `HRM ${name}`;
  const { form, change, renew } = useForm<Partial<Request>>(stored ?? {}, {}, draft);
  const [beside, changeBeside] = useKeptForm<Beside>(draft && `${draft}, beside its fields`, {});
  const [run, isSending] = useAction((follow, work: (follow: Follow) => Promise<void>) => work(follow));

  return {
    action,
    month,
    stored,
    /** The request as it was stored since, from here or by others. Even a new one may have been, if its answer was lost. */
    newer,
    /** Whoever makes the next one does not find this one in its place. */
    setNewer(now: Request) {
      endForm();
      setNewer(now);
    },
    form,
    change,
    renew,
    /** For its rules, which need what the screen has loaded: `useForm(form, rules, request.state)`. */
    state: [form, change, ''] as const,
    /** What is changed while the form is sent would not go out with it. */
    editable: !isDisabled && !isSending,
    isSending,
    run,
    beside,
    changeBeside,
    user: useUser('HRM'),
  };
}

export type HeldRequest<Request extends HrRequest> = ReturnType<typeof useRequest<Request>>;

export const requesterOf = (user?: HrmUserRecord) => ({
  employee_id: user?.partner_id,
  emp_code: user?.emp_code,
  emp_name: user?.full_name,
});

/** The first-level leader, else the direct one, field by field. */
export const approverOf = (user?: HrmUserRecord) => ({
  id: user?.leader_of_direct_id_01 || user?.leader_of_direct_id,
  code: user?.leader_of_direct_code_01 || user?.leader_of_direct_code,
  name: user?.leader_of_direct_01 || user?.leader_of_direct,
});
