/*
 * Opens the problem screen for a delivery, where the key remounts it for another bill so that no
 * typed state carries over.
 */
import type { ScreenProps } from '@/navigation/params';
import { deliveryProblems } from './problems';
import { ProblemScreen } from './ProblemScreen';

export default function ReportBillDeliveryQOX({ route: { params } }: ScreenProps<'ReportBillDeliveryQOX'>) {
  const bill = params?.params?.nobill ? undefined : params?.databill;
  return (
    <ProblemScreen key={bill?.docode} type="02" kind={deliveryProblems(bill?.iscontinuecod)} given={bill?.docode} />
  );
}
