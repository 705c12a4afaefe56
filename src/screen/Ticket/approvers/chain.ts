import type { ApprovalLevel, Approver, TicketApprovalEntry, TicketRecord } from '@/api/tickets/tickets';
import type { InfoRow } from '@/components/rows/InfoRows';
import { APPROVE_STATUS, POSITION, TICKET_KIND, TICKET_STATUS, WAITING_STATUS } from '@/constants/tickets';

type Entry = TicketApprovalEntry;

/** A ticket, and who is still to approve it. Their steps are numbered when they are saved. */
export type Chain = { ticket: TicketRecord; waiting: Entry[] };
export const chainOf = (ticket: TicketRecord): Chain => ({
  ticket,
  waiting: entriesOf(ticket, WAITING_STATUS).map((entry) => ({ ...entry, ordered: undefined })),
});

const isSame = (one: Entry) => (other: Entry) =>
  isAt(Number(one.approval_level_id))(other) && isPerson(one.user_info.id)(other);

/** What was edited stays when the chain has changed meanwhile: only who waits no more leaves, and who is new comes. */
export function renewed(edited: Entry[], old: Chain, now: Chain) {
  const left = edited.filter((entry) => now.waiting.some(isSame(entry)) || !old.waiting.some(isSame(entry)));
  const added = now.waiting.filter((entry) => ![...old.waiting, ...left].some(isSame(entry)));
  return [...left, ...added];
}

const namesOf = (entries: Entry[]) => entries.map(({ user_info }) => user_info?.full_name).join(', ');

export const chainRows: InfoRow<Chain>[] = [
  { label: 'Trạng thái', value: ({ ticket }) => TICKET_STATUS[ticket.status_id ?? 0]?.name },
  { label: 'Đã duyệt', value: ({ ticket }) => namesOf(entriesOf(ticket, APPROVE_STATUS)) },
  { label: 'Chờ duyệt', value: ({ waiting }) => namesOf(waiting) },
];

export const entriesOf = (ticket: TicketRecord, state: number) =>
  ticket.include?.ticket_approval?.filter(({ is_approved }) => is_approved === state) ?? [];

const isAt = (level: number) => (entry: Entry) => Number(entry.approval_level_id) === level;
export const isPerson = (id?: Approver['id']) => (entry: Entry) => entry.user_info?.id === id;

type Need = {
  kind: number;
  level: number;
  name: string;
  orgs?: unknown[];
  /** Whether an approver counts only while they have not approved yet. */
  mustWait?: true;
};

/** The levels that a kind of ticket cannot do without. */
const needs: Need[] = [
  {
    kind: TICKET_KIND.payment,
    level: POSITION.paymentAccountant,
    name: 'kế toán thanh toán',
    orgs: ['50', '29', 'DT', 'DT29'],
  },
  { kind: TICKET_KIND.deduction, level: POSITION.chiefAccountant, name: 'kế toán trưởng' },
  { kind: TICKET_KIND.resignation, level: POSITION.headOfHr, name: 'trưởng phòng nhân sự' },
  { kind: TICKET_KIND.accounts, level: POSITION.headOfIt, name: 'trưởng phòng IT', mustWait: true },
  { kind: TICKET_KIND.accounts, level: POSITION.headOfHr, name: 'trưởng phòng nhân sự' },
];

/** Why these may not be all who are left to approve the ticket. */
export function whyNotEnough(ticket: TicketRecord, waiting: Entry[]) {
  const all = [...entriesOf(ticket, APPROVE_STATUS), ...waiting];
  if (all.length === 0) return 'Bạn không thể xóa tất cả người phê duyệt';

  const unmet = needs
    .filter(({ kind, orgs }) => kind === ticket.ticket_type_id && (orgs?.includes(ticket.org_id) ?? true))
    .find(({ level, mustWait }) => !(mustWait ? waiting : all).some(isAt(level)));
  return unmet && `Bạn không thể xóa tất cả người phê duyệt có quyền ${unmet.name}`;
}

/** Somebody may stand in the chain again only at a level that it lacks so far. */
export function isDouble(ticket: TicketRecord, waiting: Entry[], added: Entry) {
  const all = [...entriesOf(ticket, APPROVE_STATUS), ...waiting];
  return all.some(isAt(Number(added.approval_level_id))) && all.some(isPerson(added.user_info.id));
}

export function newEntry({ approval_level, approval_level_id }: ApprovalLevel, employee: Approver) {
  const { avatar, email, full_name, id, phone, user_erp_code, user_type, position_id } = employee;
  const user_info = { approval_level_id, avatar, email, full_name, id, phone, user_erp_code, user_type, position_id };
  return { approval_level, approval_level_id, is_approved: WAITING_STATUS, user_info };
}

/** Who has the last word, by the kind of ticket. */
const lastLevels: Record<number, number | undefined> = {
  [TICKET_KIND.resignation]: POSITION.headOfHr,
  [TICKET_KIND.accounts]: POSITION.headOfIt,
};

/** The order in which they are asked. */
export function queueOf(ticket: TicketRecord, waiting: Entry[]) {
  const isLast = isAt(lastLevels[ticket.ticket_type_id] ?? NaN);
  return [...waiting.filter((entry) => !isLast(entry)), ...waiting.filter(isLast).slice(0, 1)];
}

/** The chain as it is saved: who has approved, then who waits, each in a step of their own. */
export function changeOf({ ticket, waiting }: Chain) {
  const queue = queueOf(ticket, waiting);
  const chain = [...entriesOf(ticket, APPROVE_STATUS), ...queue];

  return {
    ticket_approval: chain.map((entry, index) => ({ ...entry, ordered: index + 1 })),
    status_id: ticket.status_id,
    cur_approved_user_id: [{ id: queue[0]?.user_info?.id }] as [{ id?: Approver['id'] }],
    isAssignCLevel: true as const,
  };
}
