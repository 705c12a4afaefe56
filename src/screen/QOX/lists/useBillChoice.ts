import { useState } from 'react';

import { useSelection } from '@/components/data/useSelection';
import { commonFailure, failureText, showFailure } from '@/utils/messages';

/** The bills that are chosen for one action, and why it failed for some of them. */
export function useBillChoice<Bill>(bills: Bill[], codeOf: (bill: Bill) => string) {
  const selection = useSelection(bills, codeOf);
  const [failures, setFailures] = useState<Record<string, string>>({});
  const { inOrderChosen: selected, isSelected, choose } = selection;

  return {
    ...selection,
    failureOf: (bill: Bill) => (isSelected(bill) ? failures[codeOf(bill)] : undefined),

    /** Chooses these bills alone, or none when they were chosen. */
    toggleGroup(group: Bill[]) {
      setFailures({});
      choose(group.every(isSelected) ? [] : group);
    },

    drop: (code: string) => choose(selected.filter((bill) => codeOf(bill) !== code)),

    /** One request for each chosen bill. Those that fail stay chosen, with their reason. Answers whether none did. */
    async sendEach(send: (code: string, bill: Bill) => Promise<unknown>) {
      const reasons: Record<string, string> = {};
      await Promise.all(
        selected.map((bill) =>
          send(codeOf(bill), bill).catch((error) => {
            reasons[codeOf(bill)] = failureText(error) || commonFailure;
            showFailure(error);
          }),
        ),
      );
      const failed = selected.filter((bill) => codeOf(bill) in reasons);
      setFailures(reasons);
      choose(failed);
      return failed.length === 0;
    },
  };
}
