/*
 * Renders a fixed sample trip from the pieces the live trip screen is built of: a header card,
 * four stop cards and a sheet for odometer and seal. The list items are the state codes 0 to 3
 * themselves, so one number serves as row key, as badge code and as the test for which button is
 * enabled. The one piece of state is whether the sheet is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PagedList } from '@/components/data/PagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { nowDate } from '@/utils/dateTexts';
import { ActionButton, ButtonsRow, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { CarMap } from '../shared/carMarker';
import { weightText } from '../shared/loads';
import { Facts } from './Facts';
import { countText, green } from './figures';
import { FormSheet } from './FormSheet';
import { NumberFields, PhotoSlots } from './OdoSealFields';
import { StopCard } from './StopCard';

/**
 * For buttons that should look enabled here without starting a step.
 */
const nothing = () => {};

/**
 * The clock is read while rendering, so the times move on whenever the screen renders again. Value
 * and note come from separate reads in the same format and normally show the same text.
 */
const timeNow = (label: string, format: string) => ({
  label,
  value: nowDate(format),
  colour: green,
  notes: [nowDate(format)],
});

/** A preview of a trip with a stop in each state. Its figures are samples, and it stores nothing. */
export default function StationList() {
  // Set from the card in state 2, as the leave button is disabled on the other three. Only onClose
  // clears it, because the button inside the sheet does nothing.
  const [isLeaving, setLeaving] = useState(false);

  // The two stop buttons exclude each other: state 1 enables entering, state 2 enables leaving,
  // and 0 and 3 enable neither. The sheet's fields get an empty form object, so they have no
  // stored figures to show.
  return (
    <Screen
      title="Chi tiết chuyến xe"
      footerBackground={navy}
      footer={<ActionButton title="Chi phí chuyến xe" onPress={() => navigate('TripCostDriver', { id: 1 })} />}
    >
      <PagedList
        list={{ items: [0, 1, 2, 3], isLoading: false }}
        keyExtractor={String}
        ListHeaderComponent={<SampleTrip />}
        renderItem={(state) => (
          <StopCard name="Kho Sóng Thần" state={state}>
            <Facts facts={['Giờ vào', 'Giờ ra'].map((label) => timeNow(label, 'DD/MM/YY HH:mm:ss'))} />
            <Facts
              facts={[
                { label: 'Xuống hàng (Kg)', value: weightText(4000) },
                { label: 'Lên hàng (Kg)', value: weightText(200) },
              ]}
            />
            <Facts facts={['ODO:', 'SEAL:'].map((label) => ({ label, value: countText(993_621) }))} />
            <ButtonsRow>
              <ActionButton title="Vào trạm" disabled={state !== 1} onPress={nothing} />
              <ActionButton title="Rời trạm" disabled={state !== 2} onPress={() => setLeaving(true)} />
            </ButtonsRow>
          </StopCard>
        )}
      />
      <FormSheet
        visible={isLeaving}
        title="Cập nhật ODO và SEAL"
        onClose={() => setLeaving(false)}
        buttons={<ActionButton title="Bắt đầu" tone="alert" onPress={nothing} />}
      >
        <NumberFields form={{}} />
        <PhotoSlots form={{}} shown={['odo', 'seal']} />
      </FormSheet>
    </Screen>
  );
}

/**
 * A const declared below its user works because StationList reads it while rendering, after the
 * whole module has run. Moving that use to module level would fail.
 */
const SampleTrip = () => (
  <Card style={styles.trip}>
    <Text>Tuyến</Text>
    <CardHead title="ĐT(Sóng Thần) - ĐT(Văn Giang)">
      <StatusBadge statuses={{ 4: { name: 'Hoạt động', backgroundColor: ColorPalette.linkBlue } }} code={4} />
    </CardHead>
    <RowContent leftValue="Mã chuyến:" rightValue="89915-51C_06-10-2022_16:09_1000015" />
    <Facts facts={['Ngày đi:', 'Ngày đến:'].map((label) => timeNow(label, 'DD/MM/YYYY HH:mm:ss'))} />
    <View>
      <CarMap height={164} />
      <View style={styles.arrow}>
        <MaterialCommunityIcons name="arrow-all" size={30} color="black" />
      </View>
    </View>
    <Facts
      facts={[
        { label: 'Tiến trình đã đi', value: '0 / 7 Trạm' },
        { label: 'Tổng Kg đã vận chuyển', value: weightText(9500) },
      ]}
    />
  </Card>
);

/**
 * The arrow lies over the map's corner, and pointerEvents 'none' lets touches there reach the map
 * beneath it.
 */
const styles = StyleSheet.create({
  trip: { gap: 8 },
  arrow: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    padding: 5,
    borderRadius: 30,
    backgroundColor: 'white',
    pointerEvents: 'none',
  },
});
