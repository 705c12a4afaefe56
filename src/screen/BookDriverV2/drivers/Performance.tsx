/*
 * Shows a month and year choice above a grid of performance tiles. Both fields open the same month
 * sheet and are formatted from one shared date, so they cannot disagree. Each tile's trend is
 * looked up in a table that gives its arrow and colour.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MonthSheet } from '@/components/calendar/MonthSheet';
import { SelectField } from '@/components/fields/SelectField';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { SideBySide } from '@/components/rows/SideBySide';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { nowDate } from '@/utils/dateTexts';
import { Section } from '../shared/Section';
import { samplePerformance } from './samples';

/**
 * The keys must match the trend values of the tiles, because PerfomanceItem indexes this table
 * without a fallback.
 */
const trends = {
  increase: { icon: 'arrow-up-bold', color: '#219653' },
  decrease: { icon: 'arrow-down-bold', color: ColorPalette.red },
  equal: { icon: 'equal', color: ColorPalette.pendingTicket },
} as const;

export function Performance() {
  // Passing a function makes React read the current date once, on mounting, rather than on every
  // render.
  const [period, setPeriod] = useState(() => nowDate());
  const [isPicking, setPicking] = useState(false);
  const { tiles } = samplePerformance;

  // For March 2025 the fields read 'Tháng 03' and '2025'. The first two tiles form one row and all
  // the others the second, so a fifth tile would join the third and fourth. Cancelling the sheet
  // goes back to the current month, not to the one chosen before.
  return (
    <Section title="Năng suất">
      <SideBySide>
        <SelectField
          placeholder="Tháng"
          value={`Tháng ${dayjs(period).format('MM')}`}
          onPress={() => setPicking(true)}
        />
        <SelectField placeholder="Năm" value={dayjs(period).format('YYYY')} onPress={() => setPicking(true)} />
      </SideBySide>
      {[tiles.slice(0, 2), tiles.slice(2)].map((pair, line) => (
        <SideBySide key={line}>
          {pair.map((tile) => (
            <PerfomanceItem key={tile.title} {...tile} />
          ))}
        </SideBySide>
      ))}
      <MonthSheet
        visible={isPicking}
        value={period}
        onPick={setPeriod}
        onCancel={() => setPeriod(nowDate())}
        onClose={() => setPicking(false)}
      />
    </Section>
  );
}

/**
 * The arrow and the percentage share the trend's colour, so direction and number read as one.
 */
function PerfomanceItem({ title, figure, trend, percent }: (typeof samplePerformance.tiles)[number]) {
  const { icon, color } = trends[trend];
  return (
    <View style={styles.tile}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.figure}>{figure}</Text>
      <View style={styles.trend}>
        <MaterialCommunityIcons name={icon} size={18} color={color} />
        <Text style={{ color }}>{percent} %</Text>
      </View>
    </View>
  );
}

/**
 * flexGrow lets the tiles of a row take up the width that their contents leave over.
 */
const styles = StyleSheet.create({
  tile: { flexGrow: 1, padding: 10, borderWidth: 1, borderRadius: 8, borderColor: ColorPalette.borderDCE0E4 },
  title: textStyle(12, 'regular', 400, ColorPalette.secondaryText),
  figure: textStyle(20, 'semibold', 700, ColorPalette.black),
  trend: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
