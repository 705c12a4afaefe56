import { fetchGetQRCode } from '@/api/courier/staff';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { CodeToShow } from './CodeToShow';

/** By this code others make sure of the courier. */
export default function VerificationCode() {
  const courier = useCourier();
  const { data, isLoading, retry } = useLoad(fetchGetQRCode, courier && [{ AndroidKey: courier.androidKey }], {
    asksOnReturn: 'toApp',
  });

  return (
    <Screen header={<HeaderBar title={localize('maxacthuc')} />} busy={isLoading}>
      <CodeToShow code={data?.data} size={250} />
      {retry && <NoAnswerView onRetry={retry} />}
    </Screen>
  );
}
