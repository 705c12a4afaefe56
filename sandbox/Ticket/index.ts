import type { AccountDecision } from '../../src/api/tickets/ticketDetails';
import type { Answers } from '../frame';
import { answerApprovers } from './approvers';
import { answerDetails } from './details';
import { createTickets } from './records';
import { answerTickets } from './tickets';

function createData() {
  let lastId = 20_000;
  return {
    tickets: createTickets(),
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
  answerTickets(answers, data);

  return data;
}
