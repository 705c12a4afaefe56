/*
 * Lays out the dashboard from constant samples: the carousel, then the counts with recent
 * activities, then the activity stream. Both sections draw the same activities through one
 * component, and only the first passes a press handler. From here the user reaches the vehicle
 * list and the detail of a vehicle; neither is told which card was pressed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { CountTile } from '@/components/rows/CountTile';
import { RowContent } from '@/components/rows/RowContent';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { CardHead } from '../shared/CardHead';
import { Section } from '../shared/Section';
import { Carousel } from './Carousel';
import { SampleBadge } from './parts';
import { SAMPLE_ACTIVITIES, SAMPLE_COUNTS } from './samples';

/**
 * Each entry of SAMPLE_COUNTS becomes one row of tiles. The picture is taken out of the tile's
 * props because it serves twice, as the icon's name and as the key, so it must differ within a
 * row. The rows themselves can use their index as key, since the constant list is never reordered.
 */
export default function DashboardDriver() {
  return (
    <Screen title="Dashboard" right={<HeaderButton icon="calendar" />} background={ColorPalette.background}>
      <ScrollView contentContainerStyle={styles.page}>
        <Carousel />
        <Section title="Quản lý đội xe">
          {SAMPLE_COUNTS.map((pair, index) => (
            <View key={index} style={styles.pair}>
              {pair.map(({ picture, ...tile }) => (
                <CountTile key={picture} {...tile} icon={<MaterialCommunityIcons name={picture} size={20} />} />
              ))}
            </View>
          ))}
          <Activities onPress={() => navigate('DetailVehicleDashBoard', {})} />
          <PressBase onPress={() => navigate('VehicleDashBoard', {})}>
            <Text style={styles.more}>Xem thêm</Text>
          </PressBase>
        </Section>
        <Section title="Activity stream">
          <Activities />
          <Text style={styles.more}>Xem thêm</Text>
        </Section>
      </ScrollView>
    </Screen>
  );
}

/**
 * Returns a bare array without a wrapper, so the cards become direct children of the section
 * around them. Without onPress the cards receive undefined and lead nowhere. An empty part of the
 * vehicle's name keeps its separators: 'A', '' and 'C' would read 'A -  - C'.
 */
const Activities = ({ onPress }: { onPress?: () => void }) =>
  SAMPLE_ACTIVITIES.map((one, index) => (
    <Card key={index} onPress={onPress}>
      <CardHead title={dayText(one.create_at, 'DD/MM/YYYY HH:mm:ss')}>
        <SampleBadge status={one.status} />
      </CardHead>
      <Text>{one.name}</Text>
      <RowContent leftValue="NV xử lý:" rightValue={`${one.handling_staff_code} - ${one.handling_staff_name}`} />
      <RowContent
        leftValue="Tên xe/Mooc:"
        rightValue={[one.vehicle_name, one.vehicle_type, one.vehicle_group].join(' - ')}
      />
    </Card>
  ));

const styles = StyleSheet.create({
  page: { gap: 12, padding: 10 },
  pair: { flexDirection: 'row', gap: 10 },
  more: { paddingVertical: 12, fontSize: 15, fontWeight: '700', textAlign: 'center', color: ColorPalette.link },
});
