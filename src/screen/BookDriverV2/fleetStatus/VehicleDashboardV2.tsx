/*
 * Shows the fleet's counts in three fixed sections above a plate search. One load brings all the
 * figures, and each card picks its own from the reply by the field name given in sections. The
 * search bar has its own load and shares no state with the counts, so either can fail without the
 * other.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

import { getdsbHookStatus } from '@/api/transport/fleetStatus';
import { figureOf, MissingFigures } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { Header } from '@/components/headers/Header';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { CountCard } from './CountCard';
import { SearchBar } from './SearchBar';

/**
 * A card is its title, its description and the field of the reply that holds its count. The field
 * is also the React key, so it must not occur twice within a section. The const assertion keeps
 * the names literal, which lets known[field] be checked against the reply's type.
 */
const sections = [
  {
    title: 'Thống kê xe',
    icon: 'truck-outline',
    unit: 'Xe',
    cards: [
      ['Xe Cont (Đầu kéo)', 'Tải trọng 27 Tấn', 'vehicle_cont'],
      ['Xe MES_TRUCT', 'Tải trọng 0.5 - 15 Tấn', 'vehicle_mes'],
      ['Xe khác', 'Xe Bán tải, xe chở khách, ...', 'vehicle_other'],
    ],
  },
  {
    title: 'Trạng thái hoạt động xe',
    icon: 'truck-outline',
    unit: 'Xe',
    cards: [
      ['Đang vận chuyển', 'Xe đang vận chuyển hàng.', 'vehicle_transported'],
      ['Không hoạt động', 'Xe chưa có chuyến, chờ khởi hành.', 'vehicle_not_trip'],
      ['Sửa chữa/Bảo dưỡng', 'Xe đang trong quá trình sửa chữa hoặc đang bảo dưỡng', 'vehicle_maintenances'],
      ['Đang xử lý hàng', 'Xe đang nằm ở kho khai thác hàng', 'vehicle_processing'],
    ],
  },
  {
    title: 'Chuyến xe',
    icon: 'map-marker-outline',
    unit: 'Chuyến',
    cards: [
      ['Đường trục 1A', 'Chuyến xe trục Bắc - Nam theo QL 1A', 'trip_DT'],
      ['Tuyến ngắn', 'Chuyến xe liền tỉnh xuất phát từ kho tổng, kho trung tâm', 'trip_TN'],
      ['Nội đô', 'Chuyến xe phục vụ bưu cục nội đô HN, ĐN và HCM', 'trip_ND'],
    ],
  },
] as const;

/** The trunk fleet at a glance, for managers. */
export default function VehicleDashboardV2() {
  // Asked again on coming back to the app, so a screen left open overnight does not go on showing
  // yesterday's counts.
  const statistics = useLoad(getdsbHookStatus, [], { asksOnReturn: 'toApp' });
  const counts = statistics.data?.data;

  // The keyboard view wraps the whole screen because the search bar sits at its bottom edge and
  // has to rise above the keyboard. The bar stands outside the ScrollView so that it stays in
  // reach while the cards scroll. A field absent from the reply is shown as blank, not as 0, since
  // nothing was counted for it.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.whole}>
      <Screen header={<Header title="Đường trục - xe" />}>
        <ScrollView tabIndex={0} contentContainerStyle={styles.sections}>
          <MissingFigures loads={[statistics]} />
          {sections.map(({ title, icon, unit, cards }) => (
            <View key={title} style={styles.section}>
              <View style={styles.head}>
                <MaterialCommunityIcons name={icon} size={22} color={ColorPalette.Neutral_2_1} />
                <Text role="heading" style={styles.title}>
                  {title}
                </Text>
                <Text>ĐVT: {unit}</Text>
              </View>
              {cards.map(([name, description, field]) => (
                <CountCard
                  key={field}
                  title={name}
                  description={description}
                  count={figureOf(counts, (known) => known[field] ?? '')}
                />
              ))}
            </View>
          ))}
        </ScrollView>
        <SearchBar />
      </Screen>
    </KeyboardAvoidingView>
  );
}

/**
 * The outer flex gives the keyboard view the full height to share out. In a section's head the
 * title takes the spare width, which pushes the unit to the right edge.
 */
const styles = StyleSheet.create({
  whole: { flex: 1 },
  sections: { gap: 12, padding: 12 },
  section: { gap: 8, padding: 10, borderRadius: 12, backgroundColor: ColorPalette.quiet },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...textStyle(16, 'semibold', 700, ColorPalette.Neutral_2_1), flex: 1 },
});
