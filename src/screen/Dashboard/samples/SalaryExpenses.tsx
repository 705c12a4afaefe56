/*
 * Lays out a salary page from constants: a day card, a dark card of totals in titled sections, a
 * line chart and two department lists. Nothing is loaded and no state is kept, so the page looks
 * the same at each render. The section titles and row labels double as React keys, and the two
 * lists reuse one component with different data. To change what is shown, edit the constants; the
 * page only walks through them.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { LineChart } from 'react-native-gifted-charts/dist/LineChart';

import { IconPress } from '@/components/buttons/IconPress';
import { Header } from '@/components/headers/Header';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { face } from '@/platform/fonts';
import { DashboardStyles, navy } from '../shared/DashboardStyles';
import { DepartmentSalaryList } from './DepartmentSalaryList';

// A draft. Its figures are made up: no menu may lead here.

const sections: Record<string, [label: string, value: string, note?: string][]> = {
  'Lương phải trả': [
    ['Thực hiện:', '200.000.000', '↓ 12% So với cùng kỳ'],
    ['Kế hoạch:', '250.000.000'],
    ['Đã thanh toán:', '0'],
  ],
  '% Doanh thu': [
    ['Thực hiện:', '10%'],
    ['Kế hoạch:', '12%'],
  ],
  'Lương phân bổ': [
    ['Lương Trung Bình/NV (VNĐ):', '500.000'],
    ['Số lượng nhân viên:', '400'],
  ],
  'Lương Tăng/Thưởng (VNĐ)': [
    ['Thưởng hiệu suất:', '300.000'],
    ['Thưởng cuối năm:', '0'],
    ['Tăng lương:', '0'],
  ],
};

/**
 * The chart's axis ends at 600 in 6 sections, so each step is 100 and the value 420 is drawn at
 * 70% of the height. A value above 600 would need a higher maximum.
 */
const trend = [
  { value: 420, label: '09/02' },
  { value: 250, label: '10/20' },
];

/**
 * Must stay in descending order of salary, as the list measures its bars against the first entry:
 * here they come to 100, 80, about 67 and 60%.
 */
const salaries = [
  { department: 'Dự án', salary: 1_500_000, percentage: 10, employees: 100 },
  { department: 'Công nghệ', salary: 1_200_000, percentage: 0, employees: 80 },
  { department: 'Chăm sóc khách hàng', salary: 1_000_000, percentage: 0, employees: 30 },
  { department: 'Ban giám đốc', salary: 900_000, percentage: 0, employees: 60 },
];

/**
 * Ordered by salary as well, with bars of 100, about 77, 50 and 10%. The percentages cover the
 * three cases of the change mark: a rise, none and a fall.
 */
const bonuses = [
  { department: 'Dự án', salary: 30_000_000, percentage: 20, employees: 24 },
  { department: 'Công nghệ', salary: 23_000_000, percentage: 0, employees: 15 },
  { department: 'Chăm sóc khách hàng', salary: 15_000_000, percentage: -5, employees: 10 },
  { department: 'Ban giám đốc', salary: 3_000_000, percentage: 0, employees: 1 },
];

/**
 * The department lists scroll within this page's own ScrollView, which is why they enable nested
 * scrolling. The chart's width follows the device up to a limit: a width of 360 gives 250, and
 * from 460 on it stays at 350. A section row draws its note only if it has one.
 */
export default function SalaryExpenses() {
  return (
    <Screen header={<Header title="Chi phí lương" background="#FEEC80" />} background="#F5F5F5">
      <ScrollView tabIndex={0} contentContainerStyle={DashboardStyles.page}>
        <Card style={[DashboardStyles.row, styles.day]}>
          <Text style={DashboardStyles.title}>Ngày 10/02/2025</Text>
          <IconPress label="Chọn ngày">
            <Feather name="calendar" size={24} color={navy} />
          </IconPress>
        </Card>
        <Card style={styles.total}>
          <Text style={[styles.value, styles.title]}>Tổng lương (VNĐ)</Text>
          {Object.entries(sections).map(([title, rows]) => (
            <View key={title} style={styles.section}>
              <Text style={[styles.value, styles.sectionTitle]}>{title}</Text>
              {rows.map(([label, value, note]) => (
                <View key={label}>
                  <View style={DashboardStyles.row}>
                    <Text style={styles.label}>{label}</Text>
                    <Text style={styles.value}>{value}</Text>
                  </View>
                  {note && <Text style={styles.note}>{note}</Text>}
                </View>
              ))}
            </View>
          ))}
        </Card>
        <Card style={DashboardStyles.boxcontent}>
          <Text style={DashboardStyles.heading}>Xu hướng tăng trưởng lương (VNĐ)</Text>
          <LineChart
            data={trend}
            width={Math.min(350, deviceWidth() - 110)}
            height={200}
            initialSpacing={20}
            spacing={100}
            curved
            color="#fce478"
            thickness={2}
            hideDataPoints
            disableScroll
            maxValue={600}
            noOfSections={6}
            yAxisLabelSuffix="Tr"
            yAxisLabelWidth={40}
            yAxisTextStyle={styles.axis}
            xAxisLabelTextStyle={styles.axis}
          />
        </Card>
        <DepartmentSalaryList title="Lương theo phòng ban (VNĐ)" data={salaries} />
        <DepartmentSalaryList title="Lương Tăng/Thưởng (VNĐ)" data={bonuses} />
      </ScrollView>
    </Screen>
  );
}

/**
 * Where two styles are combined, the later one wins: the card's title takes its weight of 600 over
 * the 500 of the value style. The axis style names the font itself, because the chart draws its
 * labels without the app's Text component.
 */
const styles = StyleSheet.create({
  day: { paddingVertical: 2 },
  total: { gap: 16, backgroundColor: navy },
  title: { fontSize: 18, fontWeight: '600' },
  section: { gap: 4 },
  sectionTitle: { fontSize: 16 },
  label: { flexShrink: 1, opacity: 0.8, color: ColorPalette.white },
  value: { fontWeight: '500', color: ColorPalette.white },
  note: { fontSize: 12, textAlign: 'right', color: ColorPalette.good },
  axis: { fontFamily: face, fontSize: 12, color: '#6B7280' },
});
