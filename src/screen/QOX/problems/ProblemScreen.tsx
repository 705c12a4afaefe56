/*
 * Lets a courier report a problem with one express bill and leaves the screen once the report has
 * gone out. The bill's code is either handed in or typed into the field, and one lookup serves
 * both the field and the check before sending. A press on send passes the guards in turn: a
 * courier, a code, then a synchronised bill for a pickup or a photo for a delivery. After them
 * problemOf turns the form into a body and its uploads, and useSendProblem sends these.
 */
import { useEffect, useEffectEvent } from 'react';

import { checkBill } from '@/api/courier/expressIncidents';
import type { DoStatus } from '@/api/courier/incidents';
import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import type { ReportKind } from '@/features/incidents/report';
import { GivenCode, ReportScreen } from '@/features/incidents/ReportScreen';
import { useReport } from '@/features/incidents/useReport';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { problemOf } from './problems';
import { useSendProblem } from './useSendProblem';

type Props = {
  type: DoStatus;
  kind: ReportKind;
  /** Without it the courier types the code. */
  given?: string;
};

const isSynchronised = async (code: string) => checkBill({ Bill: code });

/** Reports a problem with the pickup or the delivery of one express bill. */
export function ProblemScreen({ type, kind, given }: Props) {
  const courier = useCourier();
  const isPickup = type === '01';
  const check = useLookup(isSynchronised, { silent: true });
  const code = given ?? check.code.trim();
  const form = useReport(`QOX problem ${type} ${given ?? ''}`, type, code, kind);
  const sendProblem = useSendProblem();

  // The event reads the current lookup without making it a dependency, so the effect runs for a
  // changed code and not on each render.
  const checkGiven = useEffectEvent(() => void check.look(given));
  useEffect(() => checkGiven(), [given]);

  const [send, isSending] = useAction(async ({ leave }) => {
    if (!courier) return;
    if (!code) return showErrorMessage(localize('nhapmavandotruoc'));
    // A pickup is looked up again at each press, so a bill that was not synchronised when the
    // screen opened can still pass later.
    if (isPickup && !(await check.look(code))) {
      return showErrorMessage(check.whyNone('Đơn chưa được đồng bộ, vui lòng chờ ít phút và thử lại'));
    }
    if (!isPickup && !form.report.photo) {
      return showErrorMessage('Phải gọi điện thoại cho khách hàng và chụp màn hình cuộc gọi để đưa lên hệ thống!');
    }
    form.change({}); // from now on it belongs to this bill
    await sendProblem(problemOf(form.report, code, courier));
    showSuccessMessage(isPickup ? 'Báo cáo thành công' : 'Thành công');
    leave(undefined, 1000);
  });

  return (
    <ReportScreen
      title={localize('baocaosuco')}
      bill={given === undefined ? <CodeField lookup={check} /> : <GivenCode code={given} />}
      form={form}
      photoTitle={isPickup ? undefined : 'Ảnh chụp màn hình cuộc gọi'}
      isSending={isSending}
      onSend={send}
    />
  );
}
