/*
 * Holds which person approves at which level, and answers who can be chosen as approver.
 * `positions` is the one source: the list of levels is drawn from its values, and the approvers of
 * a level are the staff who have that value. A level offered thus comes from somebody's position.
 */
import { getApprovalListTicket, internalUser, type Approver } from '../../src/api/tickets/tickets';
import { TICKET_ROLE } from '../../src/constants/tickets';
import { colleagues, people, staff, type Person } from '../cast';
import type { Answers } from '../frame';

const { demo, manager, director, accountant, hrOfficer } = people;

/** Who approves at which level of `TICKET_ROLE`. `demo` heads IT, the only one who may grant accounts. */
const positions = new Map<Person, number>([
  [demo, 24],
  [manager, 3],
  [director, 4],
  [accountant, 13],
  [hrOfficer, 22],
  ...[2, 3, 4, 5, 6, 14, 19, 19, 20, 22, 24].map((level, n) => [colleagues[n]!, level] as const),
]);

/**
 * Undefined for whoever approves nothing, which keeps them out of every level's list.
 */
export const positionOf = (person: Person) => positions.get(person);

export const approverOf = (person: Person): Approver => ({
  id: person.id,
  user_erp_code: person.code,
  full_name: person.name,
  email: person.email,
  phone: person.phone,
  avatar: person.avatar ?? '',
  user_type: 1,
  position_id: positionOf(person),
});

/**
 * A level that `TICKET_ROLE` lacks gets an empty name instead of an error.
 */
export const levelOf = (approval_level_id = 0) => ({
  approval_level_id,
  approval_level: TICKET_ROLE[approval_level_id]?.approval_level ?? '',
});

export function answerApprovers({ answer }: Answers) {
  // The set removes repeats, as level 19 is held by two people. The comparison is needed because a
  // plain sort orders numbers as text and would put 13 before 2.
  const levels = [...new Set(positions.values())].sort((one, other) => one - other);

  answer(getApprovalListTicket, () => ({ success: true, data: levels.map((level) => levelOf(level)) }));
  // `position_id` may arrive as text, so it is made a number before the strict comparison.
  answer(internalUser, ({ position_id }) => ({
    success: true,
    data: staff.filter((person) => positionOf(person) === Number(position_id)).map(approverOf),
  }));
}
