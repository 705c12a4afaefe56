/*
 * Opens the problem screen for a pickup; with nobill set, the code stays undefined and the courier
 * types it.
 */
import type { ScreenProps } from '@/navigation/params';
import { pickupProblems } from './problems';
import { ProblemScreen } from './ProblemScreen';

export default function ReportBillQOX({ route: { params } }: ScreenProps<'ReportBillQOX'>) {
  const code = params?.params?.nobill ? undefined : params?.databill?.do_code;
  return <ProblemScreen key={code} type="01" kind={pickupProblems} given={code} />;
}
