import { partialDeliveryPagesQOV } from '@/api/courier/partialDeliveries';
import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { PartialDeliveryList } from '@/features/partialDelivery/PartialDeliveryList';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';

export default function GH1PIndex() {
  const courier = useCourier();

  return (
    <Screen header={<MyHeader title={localize('gh1p')} haveBackButton />} background={ColorPalette.background}>
      <PartialDeliveryList
        pages={partialDeliveryPagesQOV}
        employee={courier?.partnerId}
        onOpen={(data) => navigate('GH1PRequest', { data })}
      />
    </Screen>
  );
}
