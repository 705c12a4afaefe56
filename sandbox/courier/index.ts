import type { Answers } from '../frame';
import { createBills } from './bills';
import { answerWorklist } from './worklist';

/** What the courier services hold. */
export function courier(answers: Answers) {
  const data = { bills: createBills() };
  answerWorklist(answers, data);
  return data;
}
