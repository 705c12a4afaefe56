import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchBkPackageBillQOV, type CollectionBagRecord } from '@/api/courier/moneyBags';
import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { Tag } from '@/components/rows/Tag';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { start30Day, today, type Period } from '@/utils/days';
import { localize } from '@/utils/localize';
import { bagRows, statusText } from './moneyBag';

const thisMonth = (): Period => ({ label: 'Tháng này', value: '4', fromdate: start30Day(), todate: today() });

/** The bags of bills whose money the courier hands in together. */
export default function ListBags() {
  const courier = useCourier();
  const [isChoosing, setChoosing] = useState(false);
  const [chosen, setChosen] = useState(thisMonth);
  const [{ fromdate, todate }, setPeriod] = useState(chosen);
  const isWhole = chosen.todate !== ''; // of a new range, the last day may still be missing

  const bags = useLoad(
    fetchBkPackageBillQOV,
    courier && [
      {
        BpartnerValue: courier.partnerId,
        StartDate: dayjs(fromdate).valueOf(),
        EndDate: dayjs(todate).valueOf(),
      },
    ],
    { asksOnReturn: isWhole },
  );

  function choose(period: Period) {
    setChosen(period);
    if (period.todate) setPeriod(period);
  }

  return (
    <Screen
      header={
        <HeaderStyle1 title={localize('danhsachtuikien')} iconname1="calendar" rightPress1={() => setChoosing(true)} />
      }
      background={ColorPalette.background}
    >
      <PagedList
        list={listOf(bags)}
        empty={localize('khongtimthaydanhsachtuikien')}
        renderItem={(bag) => <Bag {...bag} />}
      />
      <PeriodSheet visible={isChoosing} value={chosen} onPick={choose} onClose={() => setChoosing(false)} />
    </Screen>
  );
}

function Bag(bag: CollectionBagRecord) {
  return (
    <Card onPress={() => navigate('DetailsListBags', { data: bag })}>
      <View style={styles.head}>
        <Text style={styles.code}>{bag.billPackage}</Text>
        <Tag value={statusText(bag)} bg={ColorPalette.primaryBackground} leftTextStyle={styles.status} />
      </View>
      <InfoRows item={bag} rows={bagRows} />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  code: { ...textStyle(15, 'semibold', 700, ColorPalette.black), flexShrink: 1 },
  status: { fontSize: 12, color: ColorPalette.primary2 },
});
