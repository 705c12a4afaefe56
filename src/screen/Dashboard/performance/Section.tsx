/*
 * Loads one section of the performance screen and draws it as a header with cards. useSection
 * wraps the loader in a timer, passes it to useFigures and returns the rows with their state and
 * the duration. Section takes that result, shows the notice for loading, failure or no data, and
 * otherwise lets cardsOf turn the rows into cards.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { DashboardQuery } from '@/api/courier/dashboards';
import { PressBase } from '@/components/buttons/PressBase';
import { listOf } from '@/components/data/listOf';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Text } from '@/components/text';
import { DashboardStyles } from '../shared/DashboardStyles';
import { useFigures } from '../shared/useFigures';
import { MetricCard, type MetricCardProps } from './MetricCard';

type Load<Row> = ((query: DashboardQuery) => Promise<{ data?: Row[] }>) & { address: string };

/** The rows of a section, and how many milliseconds its last answer took. */
export function useSection<Row>(load: Load<Row>, query: DashboardQuery) {
  const [duration, setDuration] = useState(0);
  return { ...listOf(useFigures(timed(load, setDuration), [query])), duration };
}

/**
 * The wrapper is made anew on each render, so the address copied onto it is what stays the same
 * for a given loader; without it the wrapper would not be a Load.
 */
function timed<Row>(load: Load<Row>, onAnswer: (duration: number) => void): Load<Row> {
  async function ask(query: DashboardQuery) {
    const start = Date.now();
    const reply = await load(query);
    // Reached only when the load succeeds. An answer begun at 1000 and received at 1350 reports
    // 350; a rejected load skips this line and leaves the earlier duration standing.
    onAnswer(Date.now() - start);
    return reply;
  }
  return Object.assign(ask, { address: load.address });
}

type Props<Row> = {
  title: string;
  loadingText: string;
  rows: ReturnType<typeof useSection<Row>>;
  cardsOf: (rows: Row[]) => MetricCardProps[];
  onViewDetail?: () => void;
};

/**
 * The order of the checks matters: a reload shows the spinner even if rows are there, and the
 * duration of the answer before it. retry is looked at only when there are no rows, to tell a
 * failure from an empty period. The header appears with the cards alone.
 */
export function Section<Row>({ loadingText, rows, cardsOf, ...header }: Props<Row>) {
  if (rows.isLoading) {
    return (
      <Card style={styles.notice}>
        <ActivityIndicator color={blue} aria-label={loadingText} />
        <Text style={DashboardStyles.subtitle}>{loadingText}</Text>
        {rows.duration > 0 && <Text style={DashboardStyles.note}>Thời gian cuối cùng: {rows.duration}ms</Text>}
      </Card>
    );
  }

  if (rows.items.length === 0) {
    return (
      <Card style={styles.notice}>
        {rows.retry ? (
          <NoAnswerView onRetry={rows.retry} />
        ) : (
          <Text style={[DashboardStyles.subtitle, styles.centred]}>
            Không có dữ liệu hiển thị cho khoảng thời gian này
          </Text>
        )}
      </Card>
    );
  }

  return (
    <>
      <SectionHeader {...header} />
      {cardsOf(rows.items).map((card) => (
        <MetricCard key={card.title} {...card} />
      ))}
    </>
  );
}

const SectionHeader = ({ title, onViewDetail }: { title: string; onViewDetail?: () => void }) => (
  <View style={DashboardStyles.row}>
    <Text role="heading" style={[DashboardStyles.heading, styles.accent]}>
      {title}
    </Text>
    {onViewDetail && (
      <PressBase label={`Chi tiết ${title}`} style={[DashboardStyles.inline, styles.link]} onPress={onViewDetail}>
        <Text style={styles.linkText}>Chi tiết</Text>
        <Feather name="chevron-right" size={16} color={blue} />
      </PressBase>
    )}
  </View>
);

/**
 * Must stay above styles, which reads it as soon as the module loads; the components read it only
 * when they render.
 */
const blue = '#2196F3';

/**
 * The link keeps a height of 44 for the finger, but its margins of -10 above and below let it take
 * up only 24 in the row.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  centred: { textAlign: 'center' },
  accent: { paddingLeft: 8, borderLeftWidth: 4, borderLeftColor: blue },
  link: { minHeight: 44, marginVertical: -10 },
  linkText: { fontSize: 14, color: '#1565C0' },
});
