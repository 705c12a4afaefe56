import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { RetryButton } from '@/components/buttons/RetryButton';
import { Card } from '@/components/rows/Card';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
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

export type Load = { data: unknown; retry?: () => void };

/** Figures that did not come are not drawn as zeros. Those of an earlier answer stay. */
export function Figures({ load: { data, retry }, children }: { load: Load; children: ReactNode }) {
  if (retry && !data) return <NoAnswerView onRetry={retry} />;
  return (
    <>
      {retry && <RetryButton onPress={retry} />}
      {children}
    </>
  );
}

/** Scrolls by itself inside the page. */
export const BranchList = ({ maxHeight, children }: { maxHeight: number; children: ReactNode }) => (
  <ScrollView nestedScrollEnabled tabIndex={0} style={{ maxHeight }} contentContainerStyle={styles.list}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ list: { gap: 14 } });
