import { useState } from 'react';

import { onSendMailAPI } from '@/api/tickets/clearances';
import { getDetailedTicket, linesOf, updateTicket, type Approver, type TicketOf } from '@/api/tickets/tickets';
import type { ClearanceSection } from '@/api/tickets/ticketValues';
import { unlessStored } from '@/components/data/lostAnswer';
import { changedSince, useChange } from '@/components/data/useChange';
import { PENDING_STATUS, RESIGNATION_TICKET_ROLE, TICKET_KIND, type ClearingDepartmentId } from '@/constants/tickets';
import { useUser } from '@/store/users';
import { inTime } from '@/utils/inTime';
import { joined } from '@/utils/joined';
import { showErrorMessage, showFailure } from '@/utils/messages';
import { noneIfRefused, Refusal } from '@/utils/refusal';
import {
  amountText,
  assignedTo,
  assignmentsOf,
  boxes,
  holds,
  isApprover,
  laidOver,
  mayDecide,
  mayEdit,
  mayHandOver,
  ofErp,
  sectionOf,
  valuesOf,
  withoutLists,
  type Assignments,
  type Changes,
} from './sections';
import { useFollowUps, type Closing } from './useFollowUps';
import { useHoldings } from './useHoldings';

type Update = Parameters<(typeof updateTicket)['carryOut']>[0];

/** The statuses in which a ticket whose closing has been approved or postponed waits for no other: its own and the last ones. */
const settled = { 2: [3, 5, 6], 4: [PENDING_STATUS, 3, 5, 6] };

/** How long, in milliseconds, another department's request may still be on its way. */
export const onItsWay = { lasting: 3000 };

/** One department's part of a resignation: as it is stored, with what has been typed since. */
export function useClearance(given: TicketOf<'resignation'>, department: ClearingDepartmentId) {
  const user = useUser('Ticket');
  const holdings = useHoldings(given, department);
  const [stored, setStored] = useState(given);
  const [edits, setEdits] = useState<Changes>({});

  /** What was typed counts only where the user may still type. */
  const typedIn = (ticket: TicketOf<'resignation'>): Changes =>
    Object.fromEntries(
      boxes[department]
        .filter((box) => edits[box.key] && mayEdit(user, valuesOf(ticket), box))
        .map(({ key }) => [key, edits[key]!]),
    );

  /**
   * The ERP's newest amounts take the place of its older ones. What a person has typed is a text, and stays, as does the
   * empty one of a debt that was paid.
   */
  const shownOf = (ticket: TicketOf<'resignation'>, amounts: Changes) => {
    const isTyped = ({ value, isApproved }: ClearanceSection) => typeof value === 'string' && (value || isApproved);
    const newest = Object.fromEntries(
      Object.entries(amounts).filter(([key]) => !isTyped(sectionOf(valuesOf(ticket), key))),
    );
    return laidOver(valuesOf(ticket), newest, typedIn(ticket));
  };

  async function read() {
    const { data } = await getDetailedTicket({ id: given.id });
    const ticket = data.ticket_type_id === TICKET_KIND.resignation && valuesOf(data) ? data : stored;
    setStored(ticket);
    return ticket;
  }

  const { change } = useChange<TicketOf<'resignation'>>({ read: async (justRead) => justRead, isJudged: true });

  /**
   * All departments write the same record, and each writes it whole. So it is read once more, and only what has changed
   * here is laid over it. Somebody else may have settled the section meanwhile, or taken it over.
   */
  async function lay(
    key: string,
    may: typeof mayDecide,
    changes: Changes,
    assign: (list: Assignments) => Assignments,
    more?: Update,
  ) {
    const amounts = await holdings.currentAmounts(); // which may take long: nothing comes between reading and writing
    const ticket = (await read().catch(noneIfRefused)) ?? stored;
    const section = sectionOf(valuesOf(ticket), key);

    const typed = typedIn(ticket);
    const isIn = (now: TicketOf<'resignation'>) => [changes, typed].every((layer) => holds(valuesOf(now), layer));

    // The work of an earlier try whose answer was lost. What follows it is still to be done.
    if (isIn(ticket)) {
      const late = Object.fromEntries(Object.entries(edits).filter(([box]) => !typed[box]));
      if (!holds(valuesOf(ticket), late))
        showErrorMessage('Nội dung này đã được duyệt, thay đổi sau đó không được lưu');
      return section;
    }
    if (!may(user, section)) throw new Refusal('Nội dung này đã được duyệt hoặc đã chuyển cho người khác');

    const now = shownOf(ticket, amounts);
    const [was, is] = [values, now].map((one) => amountText(one, key));
    if (may === mayDecide && was !== is) throw changedSince(`Giá trị: ${was} → ${is}\n`);

    const ticket_values = [laidOver(now, changes, withoutLists), ...linesOf(ticket).slice(1)];
    const sub_approved_user = assign(assignmentsOf(ticket));
    const body = { id: given.id, ...more, ticket_values, sub_approved_user };
    await change(updateTicket, () => [body, given.id], ticket).catch(unlessStored(async () => isIn(await read())));
    setStored({ ...ticket, include: { ticket_values }, sub_approved_user: JSON.stringify(sub_approved_user) });
    return section;
  }

  /** Another department may have read the record just before, and write it only now: this part is then gone again. */
  async function isGone(...[key, may, changes]: Parameters<typeof lay>) {
    await new Promise((resolve) => setTimeout(resolve, onItsWay.lasting));
    const now = await inTime(read(), 5_000).catch(() => undefined);
    return !!now && !holds(valuesOf(now), changes) && may(user, sectionOf(valuesOf(now), key));
  }

  async function write(...part: Parameters<typeof lay>) {
    let section = await lay(...part);
    for (let looks = 0; looks < 3 && (await isGone(...part)); looks++) section = await lay(...part);
    return section;
  }

  const { id, summary, status_id, request_user_name } = given;
  const about = { id, summary, status_id, request_user_name };
  const signature = joined(user?.user_erp_code, user?.full_name);
  const unheard = () => {};
  const values = shownOf(stored, holdings.amounts);
  const ofIt = sectionOf(values, 'it');
  const hasApprovedAccounts = department === 'it' && !!ofIt.isApproved && isApprover(user, ofIt);
  const isClosedSo = ({ status_id, reason }: Closing) =>
    department === 'final' &&
    isApprover(user, sectionOf(valuesOf(stored), 'final')) &&
    holds(valuesOf(stored), { final: { isApproved: status_id !== PENDING_STATUS, reason } }) &&
    !settled[status_id].includes(Number(stored.status_id));
  const { announce, setStatus, unfinished } = useFollowUps(id, holdings, hasApprovedAccounts, isClosedSo);

  return {
    user,
    holdings,
    values,
    hasValues: !!valuesOf(stored),
    unfinished,
    /** While it is not known what is owed, a section is not approved. */
    lacksAmount: (key: string) => ofErp.includes(key) && !holdings.erp.data && !edits[key]?.value,
    edit: (key: string, fields: ClearanceSection) => setEdits((all) => ({ ...all, [key]: { ...all[key], ...fields } })),

    /** Accounts are closed and the decision is mailed only once it is stored. */
    async decide(key: string, status: Closing['status_id'], reason: string) {
      const isApproved = status !== PENDING_STATUS;
      const { name } = RESIGNATION_TICKET_ROLE[department];
      const details = boxes[department].filter(({ under }) => under === key);
      const accounts = key === 'it' ? await holdings.appAccounts() : undefined;
      if (key === 'final') announce({ status_id: status, reason });
      const { assigneeMail } = await write(
        key,
        mayDecide,
        {
          [key]: { assignerValue: signature, isApproved, isDelay: !isApproved, reason },
          ...Object.fromEntries(details.map((box) => [box.key, { isApproved }])),
        },
        (list) => (isApproved ? list.filter((entry) => !(key in entry)) : list),
        {
          status_id: key === 'final' ? status : undefined,
          sub_status: 2,
          request_user_id: user?.id,
          note: isApproved ? `đã phê duyệt ${name}` : `đã hoẵn ${name} với lí do ${reason}`,
        },
      );

      if (accounts) await holdings.closeAccounts(accounts).catch(showFailure);
      if (key !== 'final') return;
      await Promise.all([
        setStatus({ status_id: status, reason }).catch(showFailure),
        onSendMailAPI({
          ...about,
          user: { email: assigneeMail },
          is_approved_resignation: true,
          action: isApproved ? 'duyệt' : 'hoãn',
          sub_action: 'xác nhận ký quỹ',
          current_value: signature,
        }).catch(unheard),
      ]);
    },

    async handOver(key: string, to: Approver) {
      const section = {
        user_erp_code: to.user_erp_code,
        assignerValue: joined(to.user_erp_code, to.full_name),
        assigneeCode: user?.user_erp_code,
        assigneeMail: user?.email,
        assignDate: new Date().toISOString(),
      };
      await write(key, mayHandOver, { [key]: section }, (list) => assignedTo(list, key, to.id));
      await onSendMailAPI({ ...about, user: to, is_approver_email: true }).catch(unheard);
    },
  };
}

export type Clearance = ReturnType<typeof useClearance>;
