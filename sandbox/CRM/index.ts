/*
 * Creates the CRM data once and hands that same object to the groups of answers that need it, so a
 * change made through one is seen by the others and by the caller.
 */
import type { Answers } from '../frame';
import { answerAccounts } from './accounts';
import { answerActivities } from './activities';
import { createData } from './data';
import { answerLeads } from './leads';
import { answerPlaces } from './places';
import { answerReferrals } from './referrals';
import { answerStaff } from './staff';

/** The data of the CRM service. */
export function crm(answers: Answers) {
  const data = createData();
  answerPlaces(answers);
  answerLeads(answers, data);
  answerActivities(answers, data);
  answerAccounts(answers, data);
  answerStaff(answers, data);
  answerReferrals(answers, data);
  return data;
}
