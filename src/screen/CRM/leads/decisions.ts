import type { Id } from '@/api/client/engine';
import { actionLeadById, updateLeadById, type LeadRecord } from '@/api/crm/leads';
import type { Detail } from './details';

/** Sends what was decided about a lead. */
export type Decision = (id: Id) => Promise<unknown>;

/** Where a lead stands. Each decision changes that. */
export const standingOf = ({ status, url, request_user_id }: LeadRecord) => [status, !!url, request_user_id].join();

const listOf = (id: Id) => ({ listLeadId: [String(id)] });

export const takeUp: Decision = (id) => updateLeadById({ status: 'In Process' }, id);
export const requestCode: Decision = (id) => actionLeadById({ type: 3, ...listOf(id) });

/** What is asked before a lead takes its next step, and that step. */
export function questionOf({ reopens }: Detail, { status = '' }: LeadRecord) {
  if (status === 'New') return { lines: ['Bạn có chắc muốn đổi trạng thái sang', '“Đang liên hệ”'], decision: takeUp };
  if (status === 'In Process') {
    return { lines: ['Bạn có chắc muốn gửi đề nghị tạo mã', 'cho khách hàng này ?'], decision: requestCode };
  }
  if (reopens.includes(status)) return { lines: ['Bạn có chắc muốn mở lại', 'khách hàng này?'], decision: takeUp };
  return { lines: ['Bạn có chắc muốn đẩy lại đề nghị tạo', 'mã cho khách hàng này ?'], decision: requestCode };
}

export const refusalOf =
  ({ customerRefuses }: Detail, lead: LeadRecord, reason: string): Decision =>
  (id) =>
    actionLeadById({ type: customerRefuses?.(lead) ? 4 : 2, reason, ...listOf(id) });

const approval = (text: string, isRequestConfirm: 0 | 1) => ({
  text,
  decision: (id: Id) => actionLeadById({ type: 1, isRequestConfirm, ...listOf(id) }),
});

/** Directors may pass a contract on to those above them. */
export const approvalsOf = (role = '') => [
  approval('Duyệt', 0),
  ...(['GDM', 'GDV', 'PGDV', 'GDCN'].includes(role) ? [approval('Yêu cầu duyệt', 1)] : []),
];
