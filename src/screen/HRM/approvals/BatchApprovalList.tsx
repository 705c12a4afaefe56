/*
 * Gives overtime, duty and leave one approval screen, where a manager ticks several requests of a
 * month and decides them together. The caller brings the loader, the facts, the operation and
 * bodyOf; useApprovals keeps the list and the choice, and decide hands the chosen requests with
 * the outcome to bodyOf. In decisionOf the empty employee_ids is spread last, so that on a
 * rejection it replaces the one from subjectsOf.
 */
import type { ReactNode } from 'react';

import type { Changing } from '@/api/client/engine';
import type { Decision, HrRequest, PendingQuery } from '@/api/hr/hrRequests';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { idList } from '../decisions/idList';
import { ConfirmDecision, RejectReasonSheet, type Rejection, type RejectionReasons } from '../decisions/sheets';
import { approveMode, type FormMode } from '../requests/useRequest';
import { ApprovalCard, DetailsLink, employeeText } from './ApprovalCard';
import { ApprovalScreen } from './ApprovalScreen';
import { pendingIn, useApprovals, type ApprovalKind } from './useApprovals';

/**
 * The status tells the two apart. Requests 2 and 1 of employees 124 and 123 are approved as ids
 * '(2,1)' with employee_ids ['124,123'], and decisionOf rejects them with employee_ids [].
 */
type Outcome = { status: 'A' } | Rejection;

/** Whom a decision is about: the employees are one text in a list. */
export const subjectsOf = (requests: HrRequest[]) => ({
  ids: idList(requests.map(({ id }) => id)),
  employee_ids: [requests.map(({ employee_id }) => employee_id).join(',')],
});

/** A decision about overtime or duty. Its rejection names no employee. */
export const decisionOf = (requests: HrRequest[], outcome: Outcome): Decision => ({
  ...subjectsOf(requests),
  ...outcome,
  ...(outcome.status === 'R' && { employee_ids: [] }),
});

type Props<Request, Body> = {
  title: string;
  icon?: 'filter';
  load: ApprovalKind<Request, PendingQuery>['load'];
  reasons: RejectionReasons;
  titleOf?: (request: Request) => string;
  facts: ApprovalKind<Request, PendingQuery>['facts'];
  factsOf: (request: Request) => ReactNode;
  open: (request: Request, mode: FormMode) => void;
  operation: Changing<[Body]>;
  /**
   * Its result must fit what operation takes, as both share the type Body.
   */
  bodyOf: (requests: Request[], outcome: Outcome) => Body;
};

/** A month's requests of one kind, decided several at a time. */
export function BatchApprovalList<Request extends HrRequest, Body>(props: Props<Request, Body>) {
  // After the named props are taken out, header holds the title and the icon. Anything added to
  // Props but not named here would reach ApprovalScreen as well.
  const { load, reasons, titleOf = employeeText, facts, factsOf, open, operation, bodyOf, ...header } = props;
  const approvals = useApprovals({ load, queryOf: pendingIn, idOf: ({ id }) => id, facts });
  // The details open with the request as it now stands, not with the row as it was drawn. Until
  // then isOpening makes the whole screen count as busy.
  const [openDetails, isOpening] = useOpenFresh(
    approvals.current,
    ({ id }) => id,
    (request) => open(request, approveMode(approvals.period)),
  );
  const decide = (outcome: Outcome) => approvals.decide(operation, (requests) => bodyOf(requests, outcome));

  return (
    <ApprovalScreen
      {...header}
      approvals={{ ...approvals, isBusy: approvals.isBusy || isOpening }}
      renderItem={(request) => (
        <ApprovalCard
          title={titleOf(request)}
          {...approvals.choice(request)}
          footer={<DetailsLink onPress={() => openDetails(request)} />}
        >
          {factsOf(request)}
        </ApprovalCard>
      )}
    >
      <ConfirmDecision {...approvals.sheet('A')} onConfirm={() => decide({ status: 'A' })} />
      <RejectReasonSheet {...approvals.sheet('R')} reasons={reasons} onReject={decide} />
    </ApprovalScreen>
  );
}
