import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { MissingFigures } from '@/components/data/figures';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { DashboardStyles } from '../shared/DashboardStyles';

type Props = { title: string; unit?: string; children: ReactNode };

export const ChartCard = ({ title, unit, children }: Props) => (
  <Card style={DashboardStyles.boxcontent}>
    <View style={DashboardStyles.row}>
      <Text role="heading" style={DashboardStyles.heading}>
        {title}
      </Text>
      {unit && <Text style={DashboardStyles.note}>{unit}</Text>}
    </View>
    {children}
  </Card>
);

export type Load = ComponentProps<typeof MissingFigures>['loads'][number] & { data: unknown };

/** Figures that did not come are not drawn as zeros. Those of an earlier answer stay. */
export const Figures = ({ load, children }: { load: Load; children: ReactNode }) => (
  <>
    <MissingFigures loads={[load]} />
    {!!load.data && children}
  </>
);

type BranchListProps = {
  /** Order and filter of the rows. With another one the list begins at its first row. */
  start: string;
  maxHeight: number;
  children: ReactNode;
};

/** Scrolls by itself inside the page. */
export const BranchList = ({ start, maxHeight, children }: BranchListProps) => (
  <ScrollView key={start} nestedScrollEnabled tabIndex={0} style={{ maxHeight }} contentContainerStyle={styles.list}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ list: { gap: 14 } });
