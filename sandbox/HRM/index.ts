/*
 * Creates one set of records and passes the same object to each group of handlers, so what one
 * writes the others read. The caller receives it too.
 */
import type { Answers } from '../frame';
import { approvals } from './approvals';
import { employees } from './employees';
import { createRecords } from './records';
import { requests } from './requests';
import { roster } from './roster';
import { timekeeping } from './timekeeping';

/** The data of the HR service. */
export function hr(answers: Answers) {
  const data = createRecords();
  timekeeping(answers, data);
  employees(answers, data);
  requests(answers, data);
  roster(answers, data);
  approvals(answers, data);
  return data;
}
