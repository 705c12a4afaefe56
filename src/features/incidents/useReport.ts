import { useState } from 'react';

import type { DelayCaseItem, DoStatus } from '@/api/courier/incidents';
import { useLoad } from '@/components/data/useLoad';
import { useOfCode } from '@/components/data/useOfCode';
import type { Photo } from '@/platform/images';
import { errorsOf } from '@/utils/rules';
import { logisticsReports, reportRules, type Report } from './report';

type Reason = { type: DoStatus; delayCase?: DelayCaseItem; appointment: Date };

const newReason = (type: DoStatus): Reason => ({ type, appointment: new Date() });

/** What goes out under no other bill. */
const ofOneBill = { amount: '', photo: undefined as Photo | undefined };

/** The report that is being filled in for a bill; for several of them without one. */
export function useReport(firstType: DoStatus, bill = '', kind = logisticsReports) {
  const [reason, setReason] = useState(() => newReason(firstType));
  const own = useOfCode(bill, ofOneBill);
  const [isTried, setTried] = useState(false);
  const cases = useLoad(kind.loadCases, [reason.type], { asksOnReturn: false });

  const report: Report = { ...reason, amount: own.amount, photo: own.photo, amountCase: kind.amountCase };
  const errors = errorsOf(reportRules, report);

  return {
    report,
    kind,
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
