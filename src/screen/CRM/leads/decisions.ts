import type { Changing, Id } from '@/api/client/engine';
import { actionLeadById, updateLeadById, type LeadRecord } from '@/api/crm/leads';
import { statusOf } from '../shared/badges';
import type { Control, Detail } from './details';

type Send = <Args extends unknown[]>(operation: Changing<Args>, ...args: Args) => Promise<unknown>;

/** Sends what was decided about a lead. */
export type Decision = (send: Send, id: Id) => Promise<unknown>;

/** Where a lead stands. Each decision changes that. */
export const standingOf = ({ status, url, request_user_id }: LeadRecord) => [status, !!url, request_user_id].join();

const listOf = (id: Id) => ({ listLeadId: [String(id)] });

export const takeUp: Decision = (send, id) => send(updateLeadById, { status: 'In Process' }, id);
export const requestCode: Decision = (send, id) => send(actionLeadById, { type: 3, ...listOf(id) });

const decisions = { takeUp, requestCode };

/** What is asked before a lead takes its next step, and that step. */
export function questionOf({ statuses }: Detail, lead: LeadRecord) {
  const step = statusOf(statuses, lead)?.next;
  return step && { lines: step.lines, decision: decisions[step.does] };
}

/** A lead in a status that the app does not know keeps it: only what leaves the status alone is offered. */
export const isOffered = (detail: Detail, lead: LeadRecord, { opens }: Control) =>
  opens === 'question'
    ? !!questionOf(detail, lead)
    : !['reason', 'approval'].includes(opens) || !!statusOf(detail.statuses, lead);

export const refusalOf =
  ({ customerRefuses }: Detail, lead: LeadRecord, reason: string): Decision =>
  (send, id) =>
    send(actionLeadById, { type: customerRefuses?.(lead) ? 4 : 2, reason, ...listOf(id) });

const approval = (text: string, isRequestConfirm: 0 | 1) => ({
  text,
  decision: (send: Send, id: Id) => send(actionLeadById, { type: 1, isRequestConfirm, ...listOf(id) }),
});

/** Directors may pass a contract on to those above them. */
export const approvalsOf = (role = '') => [
  approval('Duyệt', 0),
  ...(['GDM', 'GDV', 'PGDV', 'GDCN'].includes(role) ? [approval('Yêu cầu duyệt', 1)] : []),
];
