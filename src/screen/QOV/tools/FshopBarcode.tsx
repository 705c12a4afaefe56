import { getFshopCode } from '@/api/courier/staff';
import { useLoad } from '@/components/data/useLoad';
import { MyHeader } from '@/components/headers/MyHeader';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { CodeToShow } from './CodeToShow';

/** With this code the partner shop takes goods back from the courier. */
export default function FshopBarcode() {
  const courier = useCourier();
  const { data, isLoading, retry } = useLoad(getFshopCode, courier && [{ AndroidKey: courier.androidKey }], {
    silent: true,
    asksOnReturn: 'toApp',
  });

  return (
    <Screen header={<MyHeader title={localize('barcodefshop')} />} busy={isLoading}>
      <CodeToShow code={data?.Code} size={150} />
      {retry && <NoAnswerView onRetry={retry} />}
    </Screen>
  );
}
