import type { AccountDecision } from '../../src/api/tickets/ticketDetails';
import type { Answers } from '../frame';
import { answerApprovers } from './approvers';
import { answerDetails } from './details';
import { answerCsIncidents, createCsIncidents } from './csIncidents';
import { answerLists, createNotices } from './lists';
import { createTickets } from './records';
import { answerSupport } from './support';
import { answerTasks, createTasks } from './tasks';
import { answerTickets } from './tickets';

function createData() {
  let lastId = 20_000;
  return {
    tickets: createTickets(),
    tasks: createTasks(),
    notices: createNotices(),
    csIncidents: createCsIncidents(),
    accountDecisions: [] as AccountDecision[],
    /** For whatever is added: a ticket, a comment, a file. */
    nextId: () => ++lastId,
  };
}

export type TicketData = ReturnType<typeof createData>;

/** The data of the ticket service. */
export function tickets(answers: Answers) {
  const data = createData();

  answerApprovers(answers);
  answerDetails(answers, data);
  answerCsIncidents(answers, data);
  answerLists(answers, data);
  answerSupport(answers, data);
  answerTasks(answers, data);
  answerTickets(answers, data);

  return data;
}
