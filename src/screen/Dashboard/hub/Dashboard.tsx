/*
 * Shows the menu of dashboards to a user with at least one role on a list from the remote
 * configuration, and a refusal to others. The check runs on each render, so the refusal also
 * stands until that list has come. Past it, the tiles are filtered once more by hiddenFrom, and a
 * press on a tile opens its screen with its params.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { PictureKey } from '@/assets/ImageAssets';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette } from '@/constants/tokens';
import { DeviceBindingGuard } from '@/features/deviceApproval/DeviceBindingGuard';
import { navigate } from '@/navigation/ref';
import { remoteConfig } from '@/platform/firebase';
import { remoteList } from '@/platform/firebase/remoteList';
import { rolesOf, useCourier } from '@/store/useCourier';
import { DashboardStyles } from '../shared/DashboardStyles';

type Tile = {
  title: string;
  icon: PictureKey;
  screen: 'RevenueDetails' | 'DsbKetoan' | 'DsbNhansu' | 'DashboardErp' | 'DsbVanhanh' | 'VehicleDashboardV2';
  /**
   * Travels wrapped as { params }, so the opened screen finds the 29 at route.params.params.
   */
  params?: number;
  hiddenFrom?: string;
};

const restrictedRole = '1000147';

/**
 * hiddenFrom outweighs other roles: a user with 1000147 and a second, allowed role still sees only
 * five of these seven tiles. Titles are the React keys, so no two may be equal.
 */
const tiles: Tile[] = [
  { title: 'Doanh thu', icon: 'IconCash', screen: 'RevenueDetails' },
  { title: 'Hiệu quả Kinh doanh', icon: 'MoneyChart', screen: 'DsbKetoan', params: 29 },
  { title: 'Nhân sự', icon: 'Employers', screen: 'DsbNhansu', params: 30 },
  { title: 'Kinh doanh', icon: 'IconBox', screen: 'DashboardErp', params: 29 },
  { title: 'Công nợ', icon: 'Debt', screen: 'DashboardErp', params: 30 },
  { title: 'Vận hành - Tồn kho', icon: 'Truck', screen: 'DsbVanhanh', params: 34, hiddenFrom: restrictedRole },
  { title: 'Đường trục - xe', icon: 'Truckss', screen: 'VehicleDashboardV2', params: 30, hiddenFrom: restrictedRole },
];

export default function Dashboard() {
  const allowed = useAllowedRoles();
  // includes compares strictly, so a numeric 1000147 has to become '1000147' to equal
  // restrictedRole. Entries without a roleID are dropped before String could turn them into 'null'
  // or 'undefined'.
  const roles = rolesOf(useCourier()).flatMap(({ roleID }) => (roleID == null ? [] : [String(roleID)]));

  if (!roles.some((role) => allowed?.includes(role))) {
    return (
      <View style={styles.refusal}>
        <Text style={DashboardStyles.title}>Bạn không có quyền xem dashboard</Text>
      </View>
    );
  }

  return (
    <DeviceBindingGuard>
      <Screen header={<HeaderBar title="Dashboard" />} background={BrandColors.background}>
        <ScrollView contentContainerStyle={[DashboardStyles.page, styles.tiles]}>
          {tiles
            .filter(({ hiddenFrom }) => !hiddenFrom || !roles.includes(hiddenFrom))
            .map((tile) => (
              <DashboardMenuItem key={tile.title} {...tile} />
            ))}
        </ScrollView>
      </Screen>
    </DeviceBindingGuard>
  );
}

/** The role ids of the remote configuration. Until they have come, each visit asks for them. */
function useAllowedRoles() {
  const [roles, setRoles] = useState<unknown[]>();

  useFocusEffect(
    useCallback(() => {
      // Storing the list changes the callback, which runs the effect again while the screen is in
      // focus; this line stops a second load. An empty list counts as come, while a failed load
      // leaves roles undefined for the next visit.
      if (roles) return;
      remoteConfig
        .load({ referral_before_survey: false }, 300)
        .then(() => setRoles(remoteList('roleDsb')))
        .catch(() => undefined);
    }, [roles]),
  );

  return roles;
}

const DashboardMenuItem = ({ title, icon, screen, params }: Tile) => (
  <Card style={styles.tile} onPress={() => navigate(screen, { params })}>
    <Picture name={icon} size={45} />
    <Text style={styles.title}>{title}</Text>
  </Card>
);

const styles = StyleSheet.create({
  refusal: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: BrandColors.background },
  tiles: { paddingBottom: 36 },
  tile: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  title: { flex: 1, fontSize: 16, color: ColorPalette.black },
});
