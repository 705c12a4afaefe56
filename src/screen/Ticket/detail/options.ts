/*
 * Decides which menu entries a viewer gets for a ticket. A table maps the kind of ticket to its
 * entries in display order, and `optionsFor` drops those whose `when` rejects the viewer. The
 * outcome depends on the user's position, the list the ticket was opened from, and for some
 * entries the ticket's status and requester. An entry only describes its action through `does`;
 * nothing is carried out here.
 */
import type { TicketRecord } from '@/api/tickets/tickets';
import * as settings from '@/constants/settings';
import { C_SUIT_LEVEL, POSITION, TICKET_KIND, TICKET_STATUS } from '@/constants/tickets';
import type { TicketUserRecord } from '@/store/users';
import { isSameId } from '@/utils/ids';

/** The lists from which a ticket is opened. */
export const TO_APPROVE = 2;
/**
 * Compared with `monitorType`: a requester's own right to edit approvers holds in this list alone.
 */
const MANAGED = 1;

export type Viewer = { ticket: TicketRecord; user?: TicketUserRecord; monitorType?: number };

/**
 * An entry without `when` is offered to everyone. `does` tells which further fields exist:
 * `address` with 'open', `papers` with 'print'.
 */
export type Option = { title: string; when?: (viewer: Viewer) => boolean } & (
  { does: 'open'; address: string } | { does: 'print'; papers: '01' | '02' } | { does: 'synchronise' | 'editApprovers' }
);

/**
 * A user who is missing or has no position counts as position 0, which matches only if the list
 * contains 0.
 */
const holds = (user: Viewer['user'], positions: number[]) => positions.includes(user?.position_id ?? 0);

/**
 * The C-suite positions count only in the list to approve, whereas the chief accountant qualifies
 * from any list.
 */
const leads = ({ user, monitorType }: Viewer) =>
  (monitorType === TO_APPROVE && holds(user, C_SUIT_LEVEL)) || holds(user, [POSITION.chiefAccountant]);

const document = (title: string, address: string): Option => ({ title, does: 'open', address });
const guide = (address: string) => document('Hướng dẫn sử dụng', address);

const editApprovers: Option = { title: 'Chỉnh sửa người duyệt', does: 'editApprovers', when: leads };

/** Its requester may too, until the ticket has one of these statuses, or one that is not known. */
const editOwnApprovers = (ended: number[]): Option => ({
  ...editApprovers,
  // This replaces the `when` spread in from `editApprovers`, so `leads` has to be asked again
  // here. A missing status becomes NaN, which is no key of `TICKET_STATUS`, and is refused. Status
  // 3 ends the requester's right for a deduction, whose list is 3, 5, 6, but not for a
  // compensation, whose list is 5, 6.
  when: (viewer) => {
    const { ticket, user, monitorType } = viewer;
    const isOwn = monitorType === MANAGED && isSameId(user?.id, ticket.request_user_id);
    const status = Number(ticket.status_id);
    return leads(viewer) || (isOwn && status in TICKET_STATUS && !ended.includes(status));
  },
});

const accountants = [POSITION.chiefAccountant, POSITION.branchAccountant, POSITION.paymentAccountant];

const options: Record<number, Option[] | undefined> = {
  [TICKET_KIND.recruitment]: [guide(settings.HDSD_TICKET_TUYENDUNG), editApprovers],
  [TICKET_KIND.shopping]: [guide(settings.HDSD_TICKET_MUASAM), editApprovers],
  [TICKET_KIND.payment]: [
    guide(settings.HDSD_TICKET_THANHTOAN),
    document('Quyết định thanh toán', settings.QDTT),
    document('Bảng phân quyền', settings.TGD),
    {
      title: 'Đồng bộ ERP',
      does: 'synchronise',
      when: ({ ticket, user }) => holds(user, accountants) && ticket.status_id === 2,
    },
    editApprovers,
  ],
  [TICKET_KIND.compensation]: [
    guide(settings.HDSD_TICKET_KNDB),
    editOwnApprovers([5, 6]),
    { title: 'Biên bản thanh lý', does: 'print', papers: '02' },
    { title: 'Công văn', does: 'print', papers: '01' },
  ],
  [TICKET_KIND.resignation]: [editApprovers],
  [TICKET_KIND.deduction]: [guide(settings.HDSD_TICKET_GIAMTRU), editOwnApprovers([3, 5, 6])],
  [TICKET_KIND.accounts]: [guide(settings.HDSD_TICKET_CAPTK), editApprovers],
};

/**
 * A kind without an entry in the table gives an empty list. `?? true` keeps entries that have no
 * condition, while a `when` that returns false still removes its entry.
 */
export const optionsFor = (viewer: Viewer) =>
  options[viewer.ticket.ticket_type_id]?.filter(({ when }) => when?.(viewer) ?? true) ?? [];
