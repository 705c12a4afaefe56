import type { Answers } from '../frame';
import { employees } from './employees';
import { createRecords } from './records';
import { timekeeping } from './timekeeping';

/** The data of the HR service. */
export function hr(answers: Answers) {
  const data = createRecords();
  timekeeping(answers, data);
  employees(answers, data);
  return data;
}
