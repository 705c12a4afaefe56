import { partialDeliveryPages } from '@/api/courier/partialDeliveries';
import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { PartialDeliveryList } from '@/features/partialDelivery/PartialDeliveryList';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';

export default function GH1PIndexQOX({ route: { params } }: ScreenProps<'GH1PIndexQOX'>) {
  const courier = useCourier();

  return (
    <Screen header={<MyHeader title={localize('gh1p')} haveBackButton />} background={ColorPalette.background}>
      <PartialDeliveryList
        pages={partialDeliveryPages}
        employee={courier?.partnerId}
        firstTab={params?.tab}
        onOpen={(data) => navigate('GH1PRequestQOX', { data, action: 'show', type: data.status })}
      />
    </Screen>
  );
}
