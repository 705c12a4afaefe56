import type { Id } from '@/api/client/engine';
import type { TicketOf } from '@/api/tickets/tickets';
import type { ClearanceSection, ResignationValues } from '@/api/tickets/ticketValues';
import { RESIGNATION_TICKET_ROLE, type ClearingDepartmentId } from '@/constants/tickets';
import { parseList } from '@/utils/json';
import { numberWithCommas } from '@/utils/numbers';
import { clearanceTotal } from '../shared/clearance';

export const DEBT_TYPE = [
  { value: 1, name: 'Phải thu (NV nợ)' },
  { value: -1, name: 'Phải trả (CTY nợ)' },
];

export type Box = {
  key: string;
  title?: string;
  /** What is filled in: a note with an amount, or the closing note above the total. */
  content?: 'debt' | 'total';
  /** The section whose approver settles this one. It then has no approver row and no actions. */
  under?: string;
};

const debtsOf = (department: ClearingDepartmentId, under?: string) =>
  Object.values(RESIGNATION_TICKET_ROLE[department].child).map(({ id, name }): Box => ({
    key: id,
    title: name,
    content: 'debt',
    under,
  }));

export const boxes: Record<ClearingDepartmentId, Box[]> = {
  shopping: [{ key: 'shopping', content: 'debt' }],
  it: [{ key: 'it' }],
  cs: [{ key: 'cs', content: 'debt' }],
  accountant: debtsOf('accountant'),
  hr: [{ key: 'hr', title: 'Phòng nhân sự' }, ...debtsOf('hr', 'hr')],
  final: [{ key: 'final', content: 'total' }],
};

/** By section, the fields that change. */
export type Changes = Record<string, ClearanceSection>;
export type Assignments = Record<string, Id>[];

type User = { user_erp_code?: string; position_id?: number | null } | undefined;

export const valuesOf = (ticket: TicketOf<'resignation'>) => ticket.include?.ticket_values?.[0];
export const assignmentsOf = (ticket: TicketOf<'resignation'>) =>
  parseList<Assignments[number]>(ticket.sub_approved_user).filter((entry) => entry && typeof entry === 'object');

export function sectionOf(values: ResignationValues | undefined, key: string): ClearanceSection {
  const section = values?.[key];
  return section && typeof section === 'object' ? section : {};
}

/** A missing code is nobody's. */
const is = (user: User, code?: string) => !!code && code === user?.user_erp_code;
const hrPositions = [10, 18, 22];

export const isApprover = (user: User, section: ClearanceSection) => is(user, section.user_erp_code);

export const mayDecide = (user: User, section: ClearanceSection) => !section.isApproved && isApprover(user, section);

export const mayHandOver = (user: User, section: ClearanceSection) =>
  mayDecide(user, section) || (!section.isApproved && hrPositions.includes(Number(user?.position_id)));

export function mayEdit(user: User, values: ResignationValues | undefined, { key, under }: Box) {
  const section = sectionOf(values, key);
  return !section.isApproved && is(user, (under && sectionOf(values, under).user_erp_code) || section.user_erp_code);
}

export const laidOver = (values: ResignationValues = {}, ...layers: Changes[]) =>
  layers
    .flatMap((layer) => Object.entries(layer))
    .reduce((all, [key, fields]) => ({ ...all, [key]: { ...sectionOf(all, key), ...fields } }), values);

/** Their amounts come from the ERP. Without an answer, nobody knows what is owed. */
export const ofErp = ['accountant_zephra', 'accountant_cod'];

/** Whether a ticket has these changes. The moment of a handover is left aside: each try has its own. */
export const holds = (values: ResignationValues | undefined, changes: Changes) =>
  Object.entries(changes).every(([key, { assignDate: _, ...fields }]) =>
    Object.entries(fields).every(
      ([field, value]) => String(sectionOf(values, key)[field as keyof ClearanceSection] ?? '') === String(value ?? ''),
    ),
  );

/** What is settled with a section. The closing step settles all that was approved before it. */
export const amountText = (values: ResignationValues, key: string) =>
  numberWithCommas(key === 'final' ? clearanceTotal(values) : sectionOf(values, key).value);

/** Accounts and assets are looked up anew each time, and never stored. */
export const withoutLists: Changes = { it: { details_list: [] }, shopping: { details_list: [] } };

export function assignedTo(list: Assignments, key: string, id: Id): Assignments {
  if (!list.some((entry) => key in entry)) return [...list, { [key]: id }];
  return list.map((entry) => (key in entry ? { ...entry, [key]: id } : entry));
}
