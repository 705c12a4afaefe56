/*
 * Draws a card with one row per department: its name, change in per cent, a bar with the salary
 * written over it, and the number of employees. Bar lengths are relative to the first row, so the
 * caller has to pass the data sorted by salary, highest first; nothing is sorted here. The rows
 * scroll inside the card once they exceed its maximum height.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { numberWithCommasDot } from '@/utils/numbers';
import { DashboardStyles, navy } from '../shared/DashboardStyles';

type Department = { department: string; salary: number; percentage: number; employees: number };

/** The highest salary comes first: its bar fills the track. */
export function DepartmentSalaryList({
  title,
  data,
  onSort,
}: {
  title: string;
  /**
   * The department serves as the row key, so a name may occur only once in a list.
   */
  data: Department[];
  onSort?: () => void;
}) {
  // Undefined for an empty list, which has no rows to draw. If it is 0 the bars are left out, as 0
  // / 0 would give a width of NaN%. With 1,500,000 first, a salary of 1,200,000 gets a bar of 80%.
  const highest = data[0]?.salary;

  return (
    <Card>
      <View style={DashboardStyles.row}>
        <Text style={DashboardStyles.heading}>{title}</Text>
        <PressBase style={DashboardStyles.inline} hitSlop={12} onPress={onSort}>
          <Text style={styles.sort}>Sắp xếp</Text>
          <Feather name="filter" size={16} color={ColorPalette.link} />
        </PressBase>
      </View>
      <View style={[DashboardStyles.row, styles.headings]}>
        <Text style={DashboardStyles.subtitle}>Phòng ban</Text>
        <Text style={DashboardStyles.subtitle}>SL nhân viên</Text>
      </View>
      <ScrollView nestedScrollEnabled tabIndex={0} style={styles.rows}>
        {data.map(({ department, salary, percentage, employees }) => (
          <View key={department} style={[DashboardStyles.row, styles.row]}>
            <View style={DashboardStyles.col}>
              <View style={DashboardStyles.row}>
                <Text style={styles.text}>{department}</Text>
                <Change percentage={percentage} />
              </View>
              <View style={styles.track}>
                {!!highest && <View style={[styles.bar, { width: `${(salary / highest) * 100}%` }]} />}
                <Text style={[styles.text, styles.salary]}>{numberWithCommasDot(salary)}</Text>
              </View>
            </View>
            <Text style={[styles.text, styles.count]}>{employees}</Text>
          </View>
        ))}
      </ScrollView>
    </Card>
  );
}

/**
 * A rise gets the bad colour and a fall the good one, the reverse of changeColour for revenue. The
 * arrow stands for the sign, so -5 reads "↓ 5%"; 0 has no arrow and is grey.
 */
function Change({ percentage }: { percentage: number }) {
  const [arrow, color] =
    percentage > 0 ? ['↑ ', ColorPalette.badSoft] : percentage < 0 ? ['↓ ', ColorPalette.good] : ['', '#6B7280'];
  return <Text style={{ fontSize: 12, color }}>{`${arrow}${Math.abs(percentage)}%`}</Text>;
}

/**
 * The bar is positioned absolutely and drawn before the salary, so the text lies on top of it and
 * takes no room from it. The track clips what would stick out.
 */
const styles = StyleSheet.create({
  sort: { fontSize: 14, color: ColorPalette.link },
  headings: { paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: '#E5E7EB' },
  rows: { maxHeight: 300 },
  row: { paddingVertical: 8 },
  text: { fontSize: 14, color: navy },
  track: { height: 32, justifyContent: 'center', borderRadius: 4, overflow: 'hidden', backgroundColor: '#F3F4F6' },
  bar: { position: 'absolute', height: '100%', borderRadius: 4, backgroundColor: '#fce478' },
  salary: { marginLeft: 8 },
  count: { width: 40, fontWeight: '500', textAlign: 'right' },
});
