import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { DashboardStyles } from '../DashboardStyles';

type Props = { title: string; unit?: string; retry?: () => void; children: ReactNode };

/** A card of the personnel dashboard. Figures that did not come can be asked for again. */
export const ChartCard = ({ title, unit, retry, children }: Props) => (
  <Card style={DashboardStyles.boxcontent}>
    <View style={DashboardStyles.row}>
      <Text role="heading" style={DashboardStyles.heading}>
        {title}
      </Text>
      {unit && <Text style={DashboardStyles.note}>{unit}</Text>}
    </View>
    {retry && <ButtonCustom text="Thử lại" type="ghost" onPress={retry} />}
    {children}
  </Card>
);

/** Scrolls by itself inside the page. */
export const BranchList = ({ maxHeight, children }: { maxHeight: number; children: ReactNode }) => (
  <ScrollView nestedScrollEnabled tabIndex={0} style={{ maxHeight }} contentContainerStyle={styles.list}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ list: { gap: 14 } });
