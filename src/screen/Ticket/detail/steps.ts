/*
 * Groups a ticket's approvals into numbered steps and works out where a step stands. `stepsOf`
 * puts the requester first as already approved, and `stateOf` reduces the approvers of one such
 * step to a single status.
 */
import type { TicketRecord } from '@/api/tickets/tickets';
import { APPROVE_STATUS, WAITING_STATUS } from '@/constants/tickets';

type Approval = { full_name?: string; isApproved?: number | null };
export type ApprovalStepItem = { approval_level: string; ordered?: number; child: Approval[] };

/** The requester, then the steps as they came. Approvers with the same number share one. */
export function stepsOf({ request_user_name, include }: TicketRecord) {
  const steps: ApprovalStepItem[] = [];
  for (const { approval_level, ordered, user_info, is_approved } of include?.ticket_approval ?? []) {
    const approval = { full_name: user_info?.full_name, isApproved: is_approved };
    // The first approval with a number names the step; later ones add only their approver. Numbers
    // 1, 2, 1 give two steps, the first with two approvers.
    const step = steps.find((one) => one.ordered === ordered);
    if (step) step.child.push(approval);
    else steps.push({ approval_level, ordered, child: [approval] });
  }

  const requester = { full_name: request_user_name, isApproved: APPROVE_STATUS };
  return [{ approval_level: 'Người đề nghị', ordered: -1, child: [requester] }, ...steps];
}

/** The first who has not approved decides. */
export function stateOf({ child }: ApprovalStepItem) {
  // A step without approvers counts as approved, since nobody is found open.
  const open = child.find(({ isApproved }) => isApproved !== APPROVE_STATUS);
  return open ? (open.isApproved ?? WAITING_STATUS) : APPROVE_STATUS;
}
