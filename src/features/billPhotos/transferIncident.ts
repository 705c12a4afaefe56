import { transactionError } from '@/api/courier/payments';
import type { Doubt } from '@/components/data/records/doubts';
import { recordKind } from '@/components/data/records/kinds';
import { makeOnce } from '@/components/data/records/make';
import { showFailure, showSuccessMessage } from '@/utils/messages';

/** A transfer that went wrong. Nothing lists such reports, and only the answer tells where the photo belongs. */
export const transferIncident = recordKind({
  name: 'transferIncident',
  subApp: 'QOV',
  make: transactionError,
  about: ({ Bill }) => Bill,
  idIn: ({ value }) => value,
});

/** The report can only be made while its customer pays. One whose answer was lost is sent again as it was. */
export async function reportAgain({ args }: Doubt) {
  try {
    await makeOnce(transferIncident, args as Parameters<typeof transactionError.carryOut>);
    showSuccessMessage('Báo cáo thành công');
  } catch (error) {
    showFailure(error);
  }
}
