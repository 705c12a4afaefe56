import type { Answers } from '../frame';
import { createBills } from './bills';
import { answerMoneyBags, createMoneyBags } from './moneyBags';
import { answerNotices, createNotices } from './notices';
import { answerRejectedPhotos, createRejectedPhotos } from './rejectedPhotos';
import { answerStaff } from './staff';
import { answerWorklist } from './worklist';

/** What the courier services hold. */
export function courier(answers: Answers) {
  const data = {
    bills: createBills(),
    moneyBags: createMoneyBags(),
    notices: createNotices(),
    rejectedPhotos: createRejectedPhotos(),
  };
  answerWorklist(answers, data);
  answerMoneyBags(answers, data);
  answerNotices(answers, data);
  answerRejectedPhotos(answers, data);
  answerStaff(answers);
  return data;
}
