import { useState } from 'react';

import type { DoStatus } from '@/api/courier/incidents';
import { useOfCode } from '@/components/data/useOfCode';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import type { DraftName } from '@/platform/outbox/drafts';
import { logisticsReports, reportRules, type Report } from './report';

/** The report that is being filled in for a bill, and goes out under no other; for several of them without one. */
export function useReport(name: DraftName, firstType: DoStatus, bill = '', kind = logisticsReports) {
  const newReport = (type: DoStatus): Report => ({
    type,
    delayCase: undefined,
    appointment: new Date(),
    amount: '',
    photo: undefined,
    amountCase: kind.amountCase,
  });
  const [start, setStart] = useState(() => newReport(firstType));
  const own = useOfCode(bill, start, false, name);
  const { form: report, change, errorOf, isValid } = useForm(start, reportRules, own.state);
  const cases = useOptions(kind.loadCases, [report.type], ({ data }) => data, { warns: true });

  return {
    report,
    kind,
    cases,
    change,
    errorOf,
    isValid,
    /** The other bill that a photo was taken for. */
    photographed: own.otherWith(({ photo }) => photo),

    /** Each type has cases of its own. */
    chooseType(type: DoStatus) {
      if (type !== report.type) change({ type, delayCase: undefined });
    },

    /** Empties the report for the next bill, but for its type. */
    startNext() {
      setStart(newReport(report.type));
      own.clear();
    },
  };
}

export type ReportForm = ReturnType<typeof useReport>;
