import type { Upload } from '@/platform/outbox';
import { endDrafts, holdDrafts } from '@/platform/outbox/drafts';
import { showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { takeStep, type StepName } from './billSteps';

/** What is the phone's, the app's and the login's, and not the courier's word of the bill. */
type Sender = { latitude?: number; longitude?: number; androidKey?: string; appVersion?: string };

/**
 * Takes one bill through a step, with its photos, and tells how it went: taken now, in the words that `confirm` answers,
 * or by a try whose answer was lost.
 *
 * Answers what the service has by now, for a screen that goes on with it. That may be what had been entered for an
 * earlier try; when several were lost, any of them may be the one that counts.
 */
export async function confirmStep<Body extends { bill: string } & Sender>(
  step: StepName,
  body: Body,
  photos: Upload[],
  confirm: (body: Body) => Promise<string | undefined>,
  ownCode?: string,
) {
  const { latitude, longitude, androidKey, appVersion, ...entered } = body;
  holdDrafts(body.bill);
  const { reply, says, changed, tries } = await takeStep({
    step,
    bills: [body.bill],
    ownCodeOf: () => ownCode,
    entered: () => entered,
    photos,
    submit: async () => ({ text: await confirm(body) }),
  });
  endDrafts(body.bill);
  if (reply) showSuccessMessage(reply.text);
  else showWarningMessage(changed || says);
  return changed ? (tries as (Partial<typeof entered> | undefined)[]) : [entered];
}
