/*
 * Builds the data of the ticket service and registers all answers that work on it. One object is
 * made per call of `tickets` and passed to each group that needs it, so a change made through one
 * answer is seen by the others. The object is also returned to the caller.
 */
import type { AccountDecision } from '../../src/api/tickets/ticketDetails';
import type { Answers } from '../frame';
import { answerApprovers } from './approvers';
import { answerClearances } from './clearances';
import { answerDetails } from './details';
import { answerCsIncidents, createCsIncidents } from './csIncidents';
import { answerLists, createNotices } from './lists';
import { createTickets } from './records';
import { answerResignations, createOwnResignations } from './resignations';
import { answerSupport } from './support';
import { answerTasks, createTasks } from './tasks';
import { answerTickets } from './tickets';

function createData() {
  // Lives in the closure of `nextId`, so nothing else can set it back. The count goes up before
  // the id is returned, which makes 20001 the first one.
  let lastId = 20_000;
  return {
    tickets: [...createTickets(), ...createOwnResignations()],
    /** Of those who leave: "2019 user", "2019 key", "2019 app 3". */
    closedAccounts: new Set<string>(),
    tasks: createTasks(),
    notices: createNotices(),
    csIncidents: createCsIncidents(),
    accountDecisions: [] as AccountDecision[],
    /** For whatever is added: a ticket, a comment, a file. */
    nextId: () => ++lastId,
  };
}

/**
 * Derived from `createData`, so a new field there is known wherever the type is used. Modules such
 * as `lists.ts` import it as a type only, which leaves no import back to this module at run time.
 */
export type TicketData = ReturnType<typeof createData>;

/** The data of the ticket service. */
export function tickets(answers: Answers) {
  const data = createData();

  // Needs no ticket data, since its positions are fixed in its own module.
  answerApprovers(answers);
  answerClearances(answers, data);
  answerDetails(answers, data);
  answerCsIncidents(answers, data);
  answerLists(answers, data);
  answerResignations(answers, data);
  answerSupport(answers, data);
  answerTasks(answers, data);
  answerTickets(answers, data);

  return data;
}
