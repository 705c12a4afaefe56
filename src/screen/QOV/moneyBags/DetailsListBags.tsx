import { loadDetailsPackageBillQov } from '@/api/courier/moneyBags';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { billRows } from './moneyBag';

/** The bills of one bag. */
export default function DetailsListBags({ route }: ScreenProps<'DetailsListBags'>) {
  const { billPackage } = route.params.data;
  const bills = useLoad(loadDetailsPackageBillQov, useCourier() && [{ OLB_Billpackage_Value: billPackage }], {
    asksOnReturn: false,
  });

  return (
    <Screen
      header={<HeaderBar title={localize('chitiettuikien')} leftIcon="back" />}
      background={ColorPalette.background}
    >
      <PagedList
        list={listOf(bills)}
        empty={localize('khongtimthaydanhsachtuikien')}
        renderItem={(bill) => (
          <Card>
            <InfoRows item={bill} rows={billRows} />
          </Card>
        )}
      />
    </Screen>
  );
}
