/*
 * Serves the support requests of couriers, which are kept in data.tasks next to ordinary tasks and
 * told apart by having a request_type_id. New ones are made by createTask with the group of their
 * kind filled in, and the list is narrowed to the courier's own code before the other filters
 * apply.
 */
import {
  createTicketCs,
  getTicketsListCs,
  getTicketsRequestType,
  getTicketsUserERP,
} from '../../src/api/tickets/supportRequests';
import { uploadImageTicketCs } from '../../src/api/tickets/ticketUploads';
import { personOf, staff } from '../cast';
import type { Answers } from '../frame';
import type { TicketData } from '.';
import { fits, liesIn, mentions } from './matching';
import { kindOf, requestTypes, typeOfKind } from './requestTypes';
import { createTask } from './tasks';

/** The support requests of couriers, who name themselves by their code. */
export function answerSupport({ answer }: Answers, data: TicketData) {
  answer(getTicketsRequestType, () => ({ success: true, data: requestTypes }));

  // request_type_id is a kind and requestId the type above it, so a request of kind 12 passes for
  // requestId 1.
  answer(getTicketsListCs, (query) => ({
    success: true,
    data: data.tasks
      .filter(
        (task) =>
          task.request_type_id &&
          task.assigner_code === query.user_code &&
          (['status_id', 'priority', 'request_type_id'] as const).every((key) => fits(query[key], task[key])) &&
          fits(query.requestId, typeOfKind(task.request_type_id)?.id) &&
          liesIn(query, task.created_at),
      )
      .map((task) => ({
        ...task,
        priority: task.priority ?? '',
        request_type_name: kindOf(task.request_type_id)?.name,
      })),
  }));

  answer(getTicketsUserERP, ({ q }) =>
    Response.json({
      success: true,
      data: staff
        .filter(({ code, name }) => mentions(q, code, name))
        .map(({ id, code, name }) => ({ id, user_erp_code: code, name: `${code} - ${name}` })),
    }),
  );

  // Keeps no file: the answer is just a path made from the object type and a new id.
  answer(uploadImageTicketCs, ({ object_type }) => ({
    success: true,
    data: { statusCode: 201, data: { data: `${object_type}/${data.nextId()}.jpg` } },
  }));

  // Both people must be found before anything is added; the reporter may be unknown. The request
  // is spread into the task, so what it sends wins over the defaults of createTask.
  answer(createTicketCs, (request) => {
    const [by, to] = [personOf(request.assigner_code), personOf(request.assignee_code)];
    if (!by || !to) return { success: false, message: 'Không tìm thấy nhân viên' };
    data.tasks.unshift(
      createTask(data.nextId(), by, to, {
        ...request,
        reporter_name: personOf(request.reporter_code)?.name,
        group_name: kindOf(request.request_type_id)?.group_name,
      }),
    );
    return { success: true, message: 'Tạo yêu cầu thành công' };
  });
}
