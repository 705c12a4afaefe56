/*
 * Holds two static revenue pages that share a frame, a labelled figure and one list of branches.
 * Each page puts a nationwide summary card first and a card per branch below it. The amounts are
 * ready-made strings, so nothing is calculated or formatted, and the totals do not follow from the
 * branch rows.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { DashboardStyles } from '../shared/DashboardStyles';

// Drafts of two dashboards. Their figures are made up: no menu may lead here.

const branches = ['Hà Nội', 'HCM', 'Hà Nội', 'Hà Nội'].map((chinhanh) => ({
  chinhanh,
  thucdat: '124.347.572',
  ps: '124.347.572',
  tong: '124.347.572',
}));

/**
 * The cards are keyed by index because a branch name repeats in the list. That works as the list
 * is fixed and its order does not change.
 */
export const NewCustomerRevenue = () => (
  <Page title="Doanh thu khách hàng mới">
    <Card style={styles.summary}>
      <Text style={DashboardStyles.title}>Tổng doanh thu toàn quốc</Text>
      <Figure label="(Thống kê toàn quốc ngày 07/05/2024)" value="885.031.268" size={32} />
      <Text style={{ color: ColorPalette.Accent_1_2 }}>25% So với 06/05/2024</Text>
      <View style={DashboardStyles.row}>
        <Figure label="Thực đạt" value="4.161.230.406" />
        <Figure label="PS ngoài chi nhánh" value="4.161.230.406" />
      </View>
    </Card>
    {branches.map(({ chinhanh, thucdat, ps, tong }, index) => (
      <Card key={index} style={DashboardStyles.row}>
        <View>
          <Text style={DashboardStyles.heading}>{chinhanh}</Text>
          <Text style={DashboardStyles.title}>Doanh thu tổng</Text>
          <Figure label="(Thực đạt + PS ngoài)" value={tong} />
        </View>
        <View>
          <Figure label="Thực đạt:" value={thucdat} size={16} />
          <Figure label="PS ngoài chi nhánh:" value={ps} size={16} />
        </View>
      </Card>
    ))}
  </Page>
);

/**
 * Reads the same branch rows as the other page but shows their tong as the target, so changing
 * that field alters both pages.
 */
export const RevenuePs = () => (
  <Page title="Doanh thu phát sinh thực đạt">
    <Card style={styles.summary}>
      <Text style={DashboardStyles.title}>Doanh thu phát sinh thực đạt toàn quốc</Text>
      <Figure value="885.031.268" size={32} />
      <Text style={{ color: ColorPalette.red }}>35% So với mục tiêu trong tháng</Text>
      <Figure label="Mục tiêu" value="3.276.199.138" />
    </Card>
    {branches.map(({ chinhanh, thucdat, tong }, index) => (
      <Card key={index} style={DashboardStyles.row}>
        <View>
          <Text style={DashboardStyles.heading}>{chinhanh}</Text>
          <Figure label="Thực đạt" value={thucdat} />
        </View>
        <Figure label="Mục tiêu:" value={tong} size={16} />
      </Card>
    ))}
  </Page>
);

/**
 * The filter button stands outside the ScrollView and after it, so it keeps its place over the
 * content while the page scrolls.
 */
const Page = ({ title, children }: { title: string; children: ReactNode }) => (
  <Screen header={<HeaderBar title={title} />} background={ColorPalette.background}>
    <ScrollView
      tabIndex={0}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[DashboardStyles.page, styles.page]}
    >
      {children}
    </ScrollView>
    <PressBase style={[DashboardStyles.inline, styles.filter]}>
      <Feather name="filter" size={18} color={ColorPalette.white} />
      <Text style={[DashboardStyles.title, { color: ColorPalette.white }]}>Bộ lọc</Text>
    </PressBase>
  </Screen>
);

/**
 * The size is applied after the title style and so replaces its 15. Without a label only the value
 * is drawn.
 */
const Figure = ({ label, value, size = 20 }: { label?: string; value: string; size?: number }) => (
  <View>
    {label && <Text style={DashboardStyles.subtitle}>{label}</Text>}
    <Text style={[DashboardStyles.title, { fontSize: size }]}>{value}</Text>
  </View>
);

/**
 * The bottom padding lets the last card scroll clear of the filter button: the button takes 16 +
 * 44 = 60 from the bottom edge, which leaves a gap of 16. If the button grows, the padding must
 * grow with it. A radius of 22 is half the minimum height and gives round ends.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 76 },
  summary: { backgroundColor: ColorPalette.bgBook },
  filter: {
    position: 'absolute',
    bottom: 16,
    alignSelf: 'center',
    minHeight: 44,
    paddingHorizontal: 24,
    borderRadius: 22,
    backgroundColor: ColorPalette.black,
  },
});
