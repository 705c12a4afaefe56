/*
 * Sets up the courier services: creates their data once, then lets each part register its answers.
 * All parts but the staff one get the same data object, so what one changes the others can see.
 */
import type { Answers } from '../frame';
import { createBills } from './bills';
import { answerMoneyBags, createMoneyBags } from './moneyBags';
import { answerNotices, createNotices } from './notices';
import { answerOrders } from './orders';
import { answerRejectedPhotos, createRejectedPhotos } from './rejectedPhotos';
import { answerStaff } from './staff';
import { answerWeightControl, createWeightControls } from './weightControl';
import { answerWorklist } from './worklist';

/** What the courier services hold. */
export function courier(answers: Answers) {
  const data = {
    bills: createBills(),
    moneyBags: createMoneyBags(),
    notices: createNotices(),
    rejectedPhotos: createRejectedPhotos(),
    weightControls: createWeightControls(),
  };
  answerWorklist(answers, data);
  answerMoneyBags(answers, data);
  answerNotices(answers, data);
  answerOrders(answers, data);
  answerRejectedPhotos(answers, data);
  answerStaff(answers);
  answerWeightControl(answers, data);
  // The very object passed above, not a copy.
  return data;
}
