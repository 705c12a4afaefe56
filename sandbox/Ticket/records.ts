/*
 * Builds the tickets the sandbox starts with. Each begins as a short draft naming its kind, form
 * values, requester and chain of approvers; createTicketRecord turns it into a stored record,
 * deriving the status, approval entries, history and dates from the number of finished steps and
 * the age. createTickets numbers and ages the drafts by their place in the list, and withComments
 * then adds a first exchange of notes to the lowest ids.
 */
import { TICKET_KIND } from '../../src/constants/tickets';
import type { TicketRecord } from '../../src/api/tickets/tickets';
import type { TicketValues } from '../../src/api/tickets/ticketValues';
import { colleagues, people, type Person } from '../cast';
import { poster } from '../pictures';
import { approverOf, levelOf, positionOf } from './approvers';
import { commentBy, daysAgo, logBy } from './notes';
import {
  accounts,
  clearanceSections,
  compensation,
  deduction,
  payment,
  recruitment,
  resignation,
  shopping,
} from './values';

/** A ticket as the service keeps it: with all that it may include, and what lists filter by. */
export type StoredTicket = TicketRecord & {
  created_at: string;
  updated_at: string;
  include: Required<NonNullable<TicketRecord['include']>>;
};

type Draft<Kind extends keyof TicketValues> = {
  kind: Kind;
  summary: string;
  values: TicketValues[Kind];
  by: Person;
  /** A step is one approver, or several who all have to approve. */
  chain: (Person | Person[])[];
  /** How many steps have approved. */
  done?: number;
  /** Where the steps do not tell it. */
  status?: number;
  /** In days. */
  age?: number;
};

/**
 * The id does more than name the ticket: id % 5 picks the priority, so 1001 gets M and 1004 gets
 * none, and 1005 is linked to its parent by number. Moving an entry in createTickets changes these
 * too.
 */
export function createTicketRecord<Kind extends keyof TicketValues>(id: number, draft: Draft<Kind>) {
  const { kind, summary, values, by, chain, done = 0, age = 0 } = draft;
  // An explicit status wins. Otherwise a ticket is at 5 once every step has approved and at 2
  // before that. An empty chain counts as finished, since 0 equals 0, so a ticket without steps
  // needs its status given.
  const status_id = draft.status ?? (done === chain.length ? 5 : 2);
  // 1 is approved, 2 is refused or postponed, 0 is undecided. With done = 1 and status 4, step 0
  // gives 1, step 1 gives 2 and later steps give 0.
  const stateOf = (step: number) => (step < done ? 1 : step === done && [3, 4].includes(status_id) ? 2 : 0);
  // Approvers who share a step become separate entries with the same n and the same state. The
  // chain [manager, [demo, accountant], director] gives four entries with n 0, 1, 1 and 2.
  const steps = chain.flatMap((step, n) => [step].flat().map((person) => ({ person, n, state: stateOf(n) })));

  const decisions = steps
    .filter(({ state }) => state)
    .map(({ person, n, state }) => {
      // Dividing by n + 2 puts later steps closer to now: at age 6 the first step decided 3 days
      // ago and the second 2 days ago. updated_at divides by done + 1 and so falls on the last
      // approval.
      const time = daysAgo(age / (n + 2));
      return state === 1
        ? logBy(person, 2, 'đã phê duyệt', time)
        : logBy(person, status_id, 'Cần bổ sung chứng từ', time);
    });

  return {
    id,
    ticket_type_id: TICKET_KIND[kind],
    status_id,
    priority: ['H', 'M', 'L', 'M', null][id % 5],
    summary,
    description: `${summary}. Kính đề nghị các anh chị xem xét và phê duyệt.`,
    due_date_at: daysAgo(age - 10),
    created_at: daysAgo(age),
    updated_at: daysAgo(age / (done + 1)),
    org_id: by.branch,
    post_id: by.postOffice,
    department_code: 'VH',
    request_user_id: by.id,
    request_user_name: by.name,
    ...(id === 1005 && { parent_id: 1003 }), // pays what that one buys
    ...(kind === 'compensation' && { compensation_id: `KN${id}` }),
    ...(kind === 'resignation' && {
      user_quit_id: by.id,
      reason_type: 1,
      reason_name: 'Lý do gia đình',
      sub_approved_user: JSON.stringify(clearanceSections.map(({ key, person }) => ({ [key]: person.id }))),
    }),
    include: {
      ticket_values: values,
      ticket_approval: steps.map(({ person, n, state }) => ({
        ...levelOf(positionOf(person)),
        ordered: n + 1,
        is_approved: state,
        user_info: approverOf(person),
      })),
      ticket_logs: [logBy(by, 1, 'đã tạo đề nghị', daysAgo(age)), ...decisions],
      ticket_note: [],
    },
  } as unknown as StoredTicket;
}

const { demo, manager, director, accountant, hrOfficer, courier, storekeeper, salesperson, fleetManager } = people;

const draft = <Kind extends keyof TicketValues>(
  kind: Kind,
  summary: string,
  values: TicketValues[Kind],
  by: Person,
  chain: Draft<Kind>['chain'],
  done = 0,
  status?: number,
): Draft<Kind> => ({ kind, summary, values, by, chain, done, status });

/**
 * Three steps approve a resignation. Passing done = 3 alone would give status 5, so the two that
 * are already being cleared pass 11 as well, along with their list of sections.
 */
const leaving = (leaver: Person, done: number, cleared?: string[], status?: number) =>
  draft(
    'resignation',
    `Đơn xin nghỉ việc - ${leaver.name}`,
    resignation(leaver, cleared),
    leaver,
    [manager, hrOfficer, demo],
    done,
    status,
  );

/** Numbered from 1001, the newest first. Of each kind one waits for `demo`; 1004 is theirs, at its first step. */
export const createTickets = () =>
  [
    draft(
      'recruitment',
      'Tuyển nhân sự cho mùa cao điểm',
      recruitment(),
      storekeeper,
      [manager, demo, hrOfficer, director],
      1,
    ),
    draft('recruitment', 'Tuyển bổ sung tuyến Thủ Đức', recruitment(), demo, [manager, hrOfficer, director], 3),
    draft(
      'shopping',
      'Mua máy quét và xe nâng cho kho',
      shopping(),
      storekeeper,
      [manager, [demo, accountant], director],
      1,
    ),
    draft('shopping', 'Mua thiết bị cho bưu cục Phú Nhuận', shopping(), demo, [manager, accountant, director]),
    draft('payment', 'Thanh toán máy quét đợt 1', payment(2), storekeeper, [manager, demo, accountant, director], 1),
    draft('payment', 'Thanh toán vé cầu đường tuyến Cần Thơ', payment(17), fleetManager, [demo, accountant]),
    draft(
      'compensation',
      'Đền bù hàng gốm vỡ khi vận chuyển',
      compensation(),
      salesperson,
      [manager, demo, director],
      1,
    ),
    leaving(colleagues[14]!, 2),
    leaving(colleagues[18]!, 3, ['shopping', 'accountant'], 11),
    leaving(colleagues[20]!, 3, ['shopping', 'it', 'cs', 'accountant', 'hr'], 11),
    draft(
      'deduction',
      'Giảm trừ cước cho Công ty Minh Phát',
      deduction('05'),
      salesperson,
      [manager, demo, accountant],
      1,
    ),
    draft(
      'accounts',
      'Cấp tài khoản cho nhân viên kinh doanh mới',
      accounts(),
      salesperson,
      [manager, hrOfficer, demo],
      2,
    ),
    draft('payment', 'Thanh toán tiền thuê bưu cục', payment(24), demo, [manager, accountant, director], 1),
    draft('payment', 'Thanh toán sửa chữa xe tải', payment(21), fleetManager, [demo, accountant, director], 2),
    draft('payment', 'Thanh toán hoa hồng khách hàng', payment(26), salesperson, [demo, accountant], 1, 4),
    draft('payment', 'Thanh toán thuê xe ngoài', payment(18), demo, [manager, accountant], 1, 3),
    draft('compensation', 'Đền bù kiện hàng bị ướt', compensation(), demo, [manager, director], 1),
    draft('deduction', 'Giảm trừ cước giao trễ tháng trước', deduction('06'), demo, [manager, accountant], 2, 6),
    draft('accounts', 'Cấp tài khoản cho nhân viên thử việc', accounts(true), courier, [hrOfficer, demo], 2),
    draft('accounts', 'Cấp tài khoản cho cộng tác viên', accounts(), demo, [hrOfficer, demo], 0, 1),
    leaving(colleagues[24]!, 0),
    ...colleagues
      .slice(0, 24)
      .map((by, n) =>
        draft(
          'payment',
          `Thanh toán tiền điện, đồng hồ số ${n + 1}`,
          payment(6),
          by,
          [demo, accountant],
          n % 4 ? 0 : 2,
        ),
      ),
  ].map((one, n) => withComments(createTicketRecord(1001 + n, { ...one, age: 1 + n * 0.8 }), one.by));

/**
 * Changes the ticket in place and returns it, so that it can end the map. The first twelve tickets
 * get two notes, newest first, with ids made from the ticket's own: 1001 gets 10011 from the
 * requester above 10010 from the manager.
 */
function withComments(ticket: StoredTicket, by: Person) {
  const picture = `<p><img src="${poster('Chứng từ', '#1C655E')}" alt=""/></p>`;
  if (ticket.id <= 1012) {
    ticket.include.ticket_note = [
      commentBy(by, ticket.id * 10 + 1, `${picture}Em gửi bổ sung ảnh chụp ạ.`, daysAgo(0.2)),
      commentBy(manager, ticket.id * 10, 'Em bổ sung giúp anh <b>chứng từ gốc</b> nhé.', daysAgo(0.6)),
    ];
  }
  return ticket;
}
