/*
 * Answers the calls about what is done with a lead: calls, meetings, emails, notes and its
 * history. answerActivities first has seed fill the lists from the leads, so these must be there
 * beforehand, and then registers handlers that close over the same arrays. The lists have to be
 * changed in place, never replaced. New entries made through the handlers go to the front, and
 * each is tied to its lead by parent_id or lead_id.
 */
import dayjs from 'dayjs';

import {
  createCallLeadById,
  createEmailLeadById,
  createLeadNoteById,
  createMeetLeadById,
  getCallLeadsByApp,
  getEmailLeadsByApp,
  getHistoryLeadsByApp,
  getLeadsNoteByApp,
  getMeetLeadsByApp,
  updateCallLeadById,
  updateMeetLeadById,
} from '../../src/api/crm/leadActivities';
import { people, personOf, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { inTurn, stamp, type Appointment, type CrmData, type Lead } from './data';
import { is, isWithin, notFound, ok } from './search';

/** What somebody has just done to a lead. */
export function historyEntry(lead: Lead, action: string, by: Person, note?: string) {
  // Undefined when request_user_id matches nobody; the approver's fields are then left out of the
  // entry.
  const approver = Object.values(people).find(({ id }) => id === lead.request_user_id);
  // The entry is a snapshot, so later changes to the lead do not reach it. It is dated by the
  // lead's updated_at, which a caller must set first. The approver is added only if the lead has a
  // `url` or was refused.
  return {
    lead_id: lead.id,
    status: lead.status,
    action,
    description: note ?? lead.account_name,
    note,
    created_user_id: lead.status === 'Reject' ? lead.request_user_id : by.id,
    emp_create_code: by.code,
    name_create_emp: by.name,
    phone_create_emp: by.phone,
    role_create_emp: by.title,
    created_at: lead.updated_at,
    ...(approver &&
      (lead.url || lead.status === 'Reject') && {
        emp_code: approver.code,
        name_emp: approver.name,
        phone_emp: approver.phone,
        role_emp: approver.title,
        updated_at: lead.updated_at,
      }),
  };
}

const reasons = ['Thiếu giấy phép kinh doanh bản sao y', 'Chiết khấu vượt khung cho phép', 'Sai mã số thuế'];

/** What has happened with the leads so far. Nobody has turned to the new ones yet. */
function seed({ leads, calls, meetings, emails, notes, histories }: CrmData) {
  leads.forEach((lead, n) => {
    const handler = personOf(lead.emp_code)!;
    // Turns a copy of the lead back to its first day. Without the null `url` the creation entry
    // could name an approver, and without the reset updated_at it would bear the date of the
    // latest change.
    const created = { ...lead, status: 'New', url: null, updated_at: lead.created_at };
    // Put in front, so that the refusal or request added below ends up before it, newest first.
    histories.unshift(historyEntry(created, 'Tạo khách hàng tiềm năng', handler));
    // New leads and drafts keep just their creation entry and get no calls, meetings, emails or
    // notes.
    if (lead.status === 'New' || lead.status === 'Draf') return;

    if (lead.status === 'Reject') {
      const refuser = Object.values(people).find(({ id }) => id === lead.request_user_id) ?? people.accountant;
      histories.unshift(historyEntry(lead, 'Từ chối hợp đồng', refuser, inTurn(reasons, n)));
    } else if (lead.tmp_url) histories.unshift(historyEntry(lead, 'Đề nghị tạo mã', handler));

    const ofLead = { parent_id: lead.id, parent_type: 'Leads', assigned_user_id: handler.id };
    // Gives a full hour between 9 and 16, so that leads do not all fall together: lead 10 gets 9 +
    // 10 % 8 = 11 o'clock.
    const ahead = (days: number) =>
      stamp(
        dayjs()
          .add(days, 'day')
          .hour(9 + (n % 8))
          .startOf('hour'),
      );
    // Both ids are worked out before push adds anything, hence + 1 and + 2. The first call is
    // still open, one to three days ahead; the second is done and dated to the lead's creation.
    calls.push(
      {
        id: calls.length + 1,
        ...ofLead,
        name: 'Gọi lại chốt giá',
        description: 'Khách cần so sánh bảng giá liên tỉnh.',
        date_start: ahead(1 + (n % 3)),
        is_important: 1,
        is_completed: 0,
      },
      {
        id: calls.length + 2,
        ...ofLead,
        name: 'Giới thiệu dịch vụ',
        description: 'Khách quan tâm dịch vụ thu hộ.',
        date_start: lead.created_at,
        is_important: 0,
        is_completed: 1,
      },
    );
    // The demo user's meetings fall today or tomorrow. Those of others run from yesterday (-1) to
    // three days ahead, and only yesterday's count as completed.
    const days = handler.id === people.demo.id ? n % 2 : (n % 5) - 1; // the demo user's home shows some today
    meetings.push({
      id: meetings.length + 1,
      ...ofLead,
      name: `Gặp ${lead.last_name}`,
      description: 'Khảo sát kho hàng và thống nhất giờ lấy hàng.',
      location: `${lead.primary_address_street}, ${lead.primary_address_district_name}`,
      date_start: ahead(days),
      is_important: n % 3 === 1 ? 1 : 0,
      is_completed: days < 0 ? 1 : 0,
    });
    emails.push({
      parent_id: lead.id,
      title_email: 'Báo giá dịch vụ chuyển phát',
      description: `<p>Kính gửi anh/chị <b>${lead.last_name}</b>,</p><p>Em gửi bảng giá như đã trao đổi:</p><ul><li>Nội thành: từ 16.500đ</li><li>Liên tỉnh: từ 29.000đ</li></ul><p>Trân trọng.</p>`,
      date_sent: lead.updated_at,
      is_important: 1,
      is_completed: 1,
      from_addr: handler.email,
      to_addrs: lead.email_address,
      files: [
        { type: 'file', image_url: 'emails/bang-gia.pdf', fileName: 'bang-gia.pdf' },
        { type: 'image', image_url: 'emails/tuyen-giao.jpg', fileName: 'tuyen-giao.jpg' },
      ],
    });
    notes.push({
      lead_id: lead.id,
      note: 'Chỉ nghe máy sau 14 giờ. Cao điểm gửi hàng vào cuối tuần.',
      created_at: lead.updated_at,
      created_by: handler.name,
    });
  });
}

export function answerActivities({ answer }: Answers, data: CrmData) {
  const { calls, meetings, emails, notes, histories } = data;
  // Seeding adds to the lists it is given, so a second run on the same data would double the
  // entries.
  seed(data);

  const create = (list: Appointment[]) => (body: Omit<Appointment, 'id'>) => {
    // The id follows the spread, so one in the body is overridden. Counting the length keeps ids
    // unique only as long as nothing is removed from the list.
    list.unshift({ ...body, id: list.length + 1 });
    return ok;
  };
  const update = (list: Appointment[]) => (body: Omit<Appointment, 'id'>, id: string) => {
    const stored = list.find((one) => is(one.id, id));
    // Merges into the stored entry: fields that the body leaves out keep their values.
    if (stored) Object.assign(stored, body);
    return stored ? ok : notFound;
  };

  answer(getCallLeadsByApp, ({ parentId }) => ({
    ...ok,
    data: { calls: calls.filter((call) => is(call.parent_id, parentId)) },
  }));
  answer(createCallLeadById, create(calls));
  answer(updateCallLeadById, update(calls));

  answer(getMeetLeadsByApp, (asked) => {
    const query = asked as Record<string, string | undefined>;
    // With a parentId, all meetings of that lead are returned, whatever their date or owner.
    // Otherwise it is an agenda: one user's meetings, by default the asker's, within the dates.
    // The reply uses the same spelling `mettings` as its key.
    const mettings = meetings.filter((meeting) =>
      query.parentId
        ? is(meeting.parent_id, query.parentId)
        : is(meeting.assigned_user_id, query.assignedUserId ?? asker().id) &&
          isWithin(meeting.date_start, query.fromDate ?? query.fromDateStart, query.toDate ?? query.toDateStart),
    );
    return { ...ok, data: { mettings } };
  });
  answer(createMeetLeadById, create(meetings));
  answer(updateMeetLeadById, update(meetings));

  answer(getEmailLeadsByApp, ({ parentId }) => ({
    ...ok,
    data: { emails: emails.filter((email) => is(email.parent_id, parentId)) },
  }));
  answer(createEmailLeadById, ({ name, files = [], ...email }) => {
    // Wrapping and flattening accepts a single file as well as a list: one file gives a list of
    // one.
    const stored = [files]
      .flat()
      .map((file) => ({ type: 'image', image_url: `emails/${file.name}`, fileName: file.name }));
    // The form's `name` is stored as the title, and the email counts as sent at once. Its files
    // are kept as JSON text, while seeded emails hold a plain list.
    emails.unshift({ ...email, title_email: name, date_sent: stamp(), is_completed: 1, files: JSON.stringify(stored) });
    return ok;
  });

  answer(getLeadsNoteByApp, ({ lead_id }) => ({
    ...ok,
    data: { leadNotes: notes.filter((note) => is(note.lead_id, lead_id)) },
  }));
  answer(createLeadNoteById, (note) => {
    // Time and author are set after the spread, so the body cannot choose them.
    notes.unshift({ ...note, created_at: stamp(), created_by: asker().name });
    return ok;
  });

  // The refusals alone are asked for at the same address, by their status.
  answer(getHistoryLeadsByApp, (query: { lead_id: unknown; status?: string }) => ({
    ...ok,
    data: {
      leadHistories: histories.filter((entry) => is(entry.lead_id, query.lead_id) && is(entry.status, query.status)),
    },
  }));
}
