/*
 * Answers the calls behind resignations: the lists a form chooses from, the details of the person
 * leaving, and the filing, changing, cancelling and listing of the requests. The lists come from
 * constants here and from the cast, while the requests live in data.tickets among other kinds,
 * which is why reading them checks ticket_type_id. A filed request goes through ticketFrom, which
 * builds a plain record with createTicketRecord and lays the sent values over it.
 */
import type { Id } from '../../src/api/client/engine';
import {
  fetchDepartement,
  fetchPosition,
  getDepartmentBlocksHRM,
  getDepartmentsHRM,
  getOffReasonHRM,
  getOrgHRM,
  getQuitEmpHRM,
  getSubDepartmentsHRM,
  getTypeContractsHRM,
  getWorkLocationHRM,
} from '../../src/api/hr/departments';
import {
  cancelTicket,
  createTicket,
  getQuitTicket,
  getTicketById,
  getTicketList,
  reasonOffWorking,
  updateTicketByApp,
  type ResignationRequest,
} from '../../src/api/tickets/resignations';
import { TICKET_KIND, TICKET_STATUS } from '../../src/constants/tickets';
import { branches, branchOf, colleagues, people, personOf, postOffices, type Person } from '../cast';
import type { Answers } from '../frame';
import type { TicketData } from '.';
import { daysAgo } from './notes';
import { createTicketRecord } from './records';
import { currentApprovals, ticketOf } from './tickets';
import { resignation } from './values';

const departments = [
  {
    id: 1,
    code: 'VH',
    name: 'Phòng Vận hành',
    sections: { GN: 'Bộ phận Giao nhận', KHO: 'Bộ phận Kho' },
    positions: { NVGN: 'Nhân viên giao nhận', NVK: 'Nhân viên kho', TX: 'Tài xế' },
  },
  {
    id: 2,
    code: 'KD',
    name: 'Phòng Kinh doanh',
    sections: { BH: 'Bộ phận Bán hàng' },
    positions: { NVKD: 'Nhân viên kinh doanh', CSKH: 'Chăm sóc khách hàng' },
  },
  { id: 3, code: 'KT', name: 'Phòng Kế toán', sections: { CN: 'Bộ phận Công nợ' }, positions: { KT: 'Kế toán' } },
];

/**
 * Gives pairs of code and name. Without a department, or with 0, the units of all departments come
 * back; department 3 with positions gives [['KT', 'Kế toán']].
 */
const unitsOf = (kind: 'sections' | 'positions', department?: Id) =>
  departments
    .filter(({ id }) => !department || id === Number(department))
    .flatMap((one) => Object.entries<string>(one[kind] as object as Record<string, string>));

const reasons = Object.entries({
  1: 'Lý do gia đình',
  2: 'Lý do sức khỏe',
  3: 'Tìm được công việc khác',
  15: 'Lý do khác',
}).map(([id, reason_name]) => ({ id: Number(id), reason_name }));
const contracts = ['Hợp đồng xác định thời hạn', 'Hợp đồng không xác định thời hạn', 'Hợp đồng thử việc'];

const listing = <Row>(data: Row[]) => ({ success: true, data });
const unknown = { success: false, message: 'Không tìm thấy nhân viên' };
const missing = { success: false, message: 'Không tìm thấy đề nghị' };

const place = {
  block_id: 1,
  block_name: 'Khối Vận hành',
  sub_department_code: 'GN',
  sub_department_name: 'Bộ phận Giao nhận',
};

/** Filed for colleagues: one that was refused, and one that waits. */
export function createOwnResignations() {
  // The record takes the requester for the one who leaves and sets the due date 10 days after
  // creation, which at age 40 lies 30 days back. Both are overridden after the spread: the leaver
  // is somebody else, and the due date is 12 days ahead.
  const filed = (id: number, by: Person, leaver: Person, status: number) => ({
    ...createTicketRecord(id, {
      kind: 'resignation',
      summary: `Nghỉ việc: ${leaver.code} - ${leaver.name} - ${branchOf(leaver.branch).name} - ${leaver.title}`,
      values: resignation(leaver).map((values) => ({ ...values, ...place, position_id: 'NVGN', contract_type: 1 })),
      by,
      chain: [people.manager, people.hrOfficer, people.demo],
      status,
      age: 40,
    }),
    user_quit_id: leaver.id,
    due_date_at: daysAgo(-12),
  });
  // 2 * n + m counts from 0 to 3, giving ids 901 to 904 and colleagues 15, 20, 25 and 30. Of the
  // two for each requester, one is refused at its first step and the other waits there.
  return [people.demo, people.courier].flatMap((by, n) =>
    [3, 2].map((status, m) => filed(901 + 2 * n + m, by, colleagues[20 + 5 * (2 * n + m) - 5]!, status)),
  );
}

function ticketFrom(id: number, request: ResignationRequest) {
  // Fields taken out by name here are placed by hand below; whatever is left in fields goes into
  // the form values as sent.
  const {
    request_user_erp_code,
    user_erp_code,
    summary,
    description,
    due_date_at,
    user_quit_id,
    reason_type,
    reason_name,
    ticket_approval,
    files,
    ...fields
  } = request;
  // request_user_erp_code names the leaver, user_erp_code the one who files. Both must belong to
  // known people, because the record is built from their fields.
  const [leaver, by] = [personOf(request_user_erp_code)!, personOf(user_erp_code)!];
  // The chain is empty because the approvers arrive with the request and are put in below. Status
  // 1 has to be given, as an empty chain would otherwise count as fully approved and give 5.
  const ticket = createTicketRecord(id, {
    kind: 'resignation',
    summary,
    values: resignation(leaver),
    by,
    chain: [],
    status: 1,
  });
  // Later entries win: what was sent replaces the defaults for the leaver, and the reason,
  // description and file names replace both.
  const values = {
    ...resignation(leaver)[0],
    ...fields,
    pm_type_name: reason_name,
    pm_value: description,
    pm_attach: { list_imgs: files.map(({ name }) => name) },
  };
  Object.assign(ticket.include, {
    ticket_values: [values],
    ticket_approval: ticket_approval.map((entry, n) => ({ ...entry, ordered: n + 1, is_approved: 0 })),
  });
  return Object.assign(ticket, { description, due_date_at, user_quit_id, reason_type, reason_name });
}

export function answerResignations({ answer }: Answers, data: TicketData) {
  answer(getOrgHRM, () => listing(branches.map(({ code, name }) => ({ org_code: code, org_name: name }))));
  answer(getWorkLocationHRM, ({ org_code }) =>
    listing(
      postOffices
        .filter(({ branch }) => branch === org_code)
        .map(({ code, name }) => ({ work_location_code: code, work_location_name: name })),
    ),
  );
  answer(getDepartmentsHRM, () =>
    listing(departments.map(({ id, code, name }) => ({ id, department_code: code, department_name: name }))),
  );
  answer(fetchDepartement, () => listing(unitsOf('sections').map(([value, name]) => ({ value, name }))));
  answer(getSubDepartmentsHRM, ({ department_id }) =>
    listing(
      unitsOf('sections', department_id).map(([sub_department_code, sub_department_name]) => ({
        sub_department_code,
        sub_department_name,
      })),
    ),
  );
  answer(fetchPosition, ({ department_id }) =>
    listing(
      unitsOf('positions', department_id).map(([value, name]) => ({
        value,
        name,
        position_code: value,
        position_name: name,
      })),
    ),
  );
  answer(getDepartmentBlocksHRM, () =>
    listing(
      ['Khối Vận hành', 'Khối Văn phòng'].map((department_block_name, n) => ({ id: n + 1, department_block_name })),
    ),
  );
  answer(getTypeContractsHRM, () => listing(contracts.map((contract_type, n) => ({ id: n + 1, contract_type }))));
  answer(getOffReasonHRM, () => listing(reasons));
  answer(reasonOffWorking, () => listing(reasons));

  answer(getQuitEmpHRM, ({ user_code }) => {
    const person = personOf(user_code);
    return person ? { success: true, data: { emp_code: person.code, full_name: person.name } } : unknown;
  });

  answer(getQuitTicket, ({ user_code }) => {
    const person = personOf(user_code);
    if (!person) return unknown;
    // Department, block and section are the same for everybody. The position code is found
    // backwards, from the title to its key, and stays undefined when no department has that title.
    return {
      success: true,
      data: {
        id: person.id,
        emp_code: person.code,
        full_name: person.name,
        org_code: person.branch,
        org_name: branchOf(person.branch).name,
        post_office_code: person.postOffice,
        post_office_name: postOffices.find(({ code }) => code === person.postOffice)?.name,
        department_code: 'VH',
        department_name: 'Phòng Vận hành',
        ...place,
        position_code: unitsOf('positions').find(([, name]) => name === person.title)?.[0],
        position_name: person.title,
        contract_type_id: 1,
        contract_type_name: contracts[0],
        end_date: daysAgo(-200),
        leader_of_direct_code: person.manager,
        leader_of_direct: personOf(person.manager)?.name,
      },
    };
  });

  answer(createTicket, (request) => {
    data.tickets.unshift(ticketFrom(data.nextId(), request));
    return { success: true, message: 'Tạo yêu cầu thành công' };
  });

  answer(updateTicketByApp, (request, id) => {
    const ticket = ticketOf(data, id);
    if (!ticket) return missing;
    // Writing into the stored object keeps its id and its place in the list. The rest is rebuilt
    // from the request, so approvals, history and notes start again and the status returns to 1.
    Object.assign(ticket, ticketFrom(ticket.id, request));
    return { success: true, message: 'Cập nhật yêu cầu thành công' };
  });

  answer(cancelTicket, (_, id) => {
    const ticket = ticketOf(data, id);
    // At 6 currentApprovals returns nothing, so the ticket no longer waits for anyone.
    if (ticket) ticket.status_id = 6;
    return ticket ? { success: true } : missing;
  });

  answer(getTicketById, ({ id }) => {
    const ticket = ticketOf(data, id);
    return ticket?.ticket_type_id === TICKET_KIND.resignation ? { success: true, data: ticket } : missing;
  });

  // An unknown code gives undefined, which matches no requester, so the list comes back empty.
  // cur_approved_user_id carries names, several when approvers share the current step.
  answer(getTicketList, ({ user_erp_code }) =>
    listing(
      data.tickets
        .filter(
          (ticket) =>
            ticket.ticket_type_id === TICKET_KIND.resignation && ticket.request_user_id === personOf(user_erp_code)?.id,
        )
        .map((ticket) => ({
          id: ticket.id,
          summary: ticket.summary,
          ticket_type_desc: 'Nghỉ việc',
          status_id: ticket.status_id,
          status_name: TICKET_STATUS[ticket.status_id ?? 0]?.name,
          due_date_at: ticket.due_date_at,
          cur_approved_user_id: currentApprovals(ticket).map(({ user_info }) => user_info.full_name),
        })),
    ),
  );
}
