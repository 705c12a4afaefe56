/*
 * Declares the happiness vote as a record kind, made through voteHappyNess.
 */
import { voteHappyNess } from '@/api/courier/surveys';
import { recordKind } from '@/components/data/records/kinds';

export const happinessVote = recordKind({
  name: 'happinessVote',
  subApp: 'QOV',
  make: voteHappyNess,
  isShownNowhere: true,
});
