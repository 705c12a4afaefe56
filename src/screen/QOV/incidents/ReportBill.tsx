/*
 * Lets a courier report an incident on one bill and send it with an optional photo. A bill from
 * the route is fixed, and the screen leaves after success; otherwise the code is typed, and field
 * and form are emptied for the next one. The current bill ties together the form, a photo still
 * waiting for a report and what is sent.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { photoWithoutReport } from '@/features/billPhotos/incidentPhotos';
import { GivenCode, ReportScreen } from '@/features/incidents/ReportScreen';
import { useReport } from '@/features/incidents/useReport';
import type { ScreenProps } from '@/navigation/params';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { codeOf, useSendReport } from './report';

/** Reports an incident on one bill; without a bill at first, on one after another. */
export default function ReportBill({ route: { params = {} } }: ScreenProps<'ReportBill'>) {
  const courier = useCourier();
  // Only undefined opens the code field; an empty string still counts as given.
  const given = codeOf(params);
  const [typed, setTyped] = useState('');
  const bill = given ?? typed.trim();
  const type = params.params?.type ?? params.type ?? '01';
  const form = useReport(`QOV incident ${type} ${given ?? ''}`, type, bill);

  const sendReport = useSendReport();

  const takeUp = useEffectEvent(async () => {
    const left = await photoWithoutReport(bill);
    // A photo already in the form wins over the waiting one, also if it was taken during the
    // lookup.
    if (left) form.change(({ photo }) => ({ photo: photo ?? left }));
  });
  useEffect(() => void takeUp().catch(console.warn), [bill]);

  const [send, isSending] = useAction(async ({ leave }) => {
    if (!courier) return;
    form.change({}); // from now on it belongs to this bill
    try {
      await sendReport(form.report, bill, courier);
    } catch (error) {
      void playSound('error');
      // Passed on to useAction; the steps below are skipped, so code and form stay for another
      // try.
      throw error;
    }
    void playSound('success');
    showSuccessMessage('Thành công');
    if (given !== undefined) return leave(undefined, 1000);
    setTyped('');
    form.startNext();
  });

  return (
    <ReportScreen
      title={localize('baocaosuco')}
      bill={given === undefined ? <CodeField lookup={{ code: typed, change: setTyped }} /> : <GivenCode code={given} />}
      form={form}
      isSending={isSending}
      onSend={send}
    />
  );
}
