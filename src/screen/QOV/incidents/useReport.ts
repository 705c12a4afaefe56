import { useState } from 'react';

import { getDelayCase, type DelayCaseItem, type DoStatus } from '@/api/courier/incidents';
import { useLoad } from '@/components/data/useLoad';
import { useOfCode } from '@/components/data/useOfCode';
import type { Photo } from '@/platform/images';
import { errorsOf } from '@/utils/rules';
import { reportRules, type Report } from './report';

type Reason = { type: DoStatus; delayCase?: DelayCaseItem; appointment: Date };

const newReason = (type: DoStatus): Reason => ({ type, appointment: new Date() });

/** What goes out under no other bill. */
const ofOneBill = { amount: '', photo: undefined as Photo | undefined };

/** The report that is being filled in for a bill; for several of them without one. */
export function useReport(firstType: DoStatus, bill = '') {
  const [reason, setReason] = useState(() => newReason(firstType));
  const own = useOfCode(bill, ofOneBill);
  const [isTried, setTried] = useState(false);
  const cases = useLoad(
    getDelayCase,
    // The codes of the lists run the other way from those of the reports.
    [{ is_app: true, is_type: reason.type === '01' ? '02' : '01' }],
    { asksOnReturn: false },
  );

  const report: Report = { ...reason, amount: own.amount, photo: own.photo };
  const errors = errorsOf(reportRules, report);

  return {
    report,
    cases,
    /** The other bill that a photo was taken for. */
    photographed: own.otherWith(({ photo }) => photo),
    change: (changes: Partial<Reason>) => setReason((latest) => ({ ...latest, ...changes })),
    changeOwn: own.change,
    errorOf: (name: keyof Report) => ({ isError: isTried && name in errors, textError: errors[name] }),

    /** Each type has cases of its own. */
    chooseType(type: DoStatus) {
      if (type !== reason.type) setReason({ ...reason, type, delayCase: undefined });
    },

    isValid() {
      setTried(true);
      return Object.keys(errors).length === 0;
    },

    /** Empties the report for the next bill, but for its type. */
    startNext() {
      setReason(newReason(reason.type));
      own.change(ofOneBill);
      setTried(false);
    },
  };
}

export type ReportForm = ReturnType<typeof useReport>;
