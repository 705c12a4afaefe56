/*
 * Checks the rules of the approver chain on small made-up tickets: who must remain, in which order
 * the chain is saved, and when a person counts as a double. The helpers build entries from bare
 * level numbers, so each case reads as a list of levels.
 */
import type { TicketRecord } from '@/api/tickets/tickets';
import { changeOf, isDouble, whyNotEnough } from './chain';

/**
 * The person's id equals the level unless given, so different levels are different people.
 */
const entry = (level: number, is_approved = 0, id = level) => ({
  approval_level: '',
  approval_level_id: level,
  is_approved,
  user_info: { id, user_erp_code: '', full_name: '' },
});

const waiting = (levels: number[]) => levels.map((level) => entry(level));

/**
 * Each ticket also holds an entry in state 2, neither approved nor waiting. The first case below
 * shows that it doesn't count: the list is still taken as empty.
 */
const ticketOf = (ticket_type_id: number, approved: number[], org_id: string | number = '50') =>
  ({
    id: 1,
    ticket_type_id,
    org_id,
    include: { ticket_approval: [...approved.map((level) => entry(level, 1)), entry(6, 2)] },
  }) as TicketRecord;

const refusal = 'Bạn không thể xóa tất cả người phê duyệt';

// The organisation is compared strictly, so the number 50 doesn't match the text '50' and the
// payment rule doesn't apply. For kind 11, level 22 must still be waiting, so its approval alone
// isn't enough.
test.each([
  [ticketOf(1, []), [], refusal],
  [ticketOf(1, [3]), [], undefined],
  [ticketOf(3, [3]), [4], `${refusal} có quyền kế toán thanh toán`],
  [ticketOf(3, [3], 50), [4], undefined],
  [ticketOf(10, [3]), [4], `${refusal} có quyền kế toán trưởng`],
  [ticketOf(9, [22]), [], undefined],
  [ticketOf(11, [22, 24]), [4], `${refusal} có quyền trưởng phòng IT`],
  [ticketOf(11, []), [24], `${refusal} có quyền trưởng phòng nhân sự`],
])('who may not be deleted, case %#', (ticket, levels, objection) => {
  expect(whyNotEnough(ticket, waiting(levels))).toBe(objection);
});

// For kind 11 level 22 has the last word in no case here: 24 moves behind it, and the second 24 is
// dropped.
test.each([
  [1, [24, 22, 4], [3, 24, 22, 4]],
  [9, [22, 4, 24], [3, 4, 24, 22]],
  [11, [24, 22, 24], [3, 22, 24]],
])('kind %i saves %j as %j, and names who is next in that order', (kind, levels, saved) => {
  const { ticket_approval, cur_approved_user_id } = changeOf({
    ticket: ticketOf(kind, [3]),
    waiting: waiting(levels),
  });
  expect(ticket_approval.map((one) => [one.ordered, one.approval_level_id])).toEqual(
    saved.map((level, n) => [n + 1, level]),
  );
  // One person has approved, so index 1 is the first who waits.
  expect(cur_approved_user_id).toEqual([{ id: saved[1] }]);
});

test('somebody stands in the chain twice only at a new level', () => {
  const isRefused = (level: number, id: number) => isDouble(ticketOf(1, [3]), waiting([4]), entry(level, 0, id));
  expect([isRefused(4, 3), isRefused(5, 3), isRefused(4, 99)]).toEqual([true, false, false]);
});
