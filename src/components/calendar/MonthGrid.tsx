/*
 * Shows twelve months of one year under a pager and reports the one pressed. The year on view is
 * local state, so paging through years tells the caller nothing until a month is pressed.
 */
import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { monthNames, shortMonthNames } from './names';
import { Pager } from './Pager';

type Props = { month: Dayjs; onMonth: (month: Dayjs) => void };

/** The months of one year, as high as a month of days. */
export function MonthGrid({ month, onMonth }: Props) {
  // Taken from `month` on mounting only. A pressed month lies in the year on view, so the two
  // agree again after a choice.
  const [year, setYear] = useState(month.year());

  return (
    <View style={styles.year}>
      <Pager title={String(year)} page="Năm" onTurn={(step) => setYear(year + step)} />
      <View style={styles.months}>
        {shortMonthNames.map((name, index) => {
          // The year counts too: with March 2024 chosen, March is not highlighted while 2025 is on
          // view.
          const isChosen = year === month.year() && index === month.month();
          return (
            <PressBase
              key={name}
              label={`${monthNames[index]} ${year}`}
              style={styles.month}
              onPress={() => onMonth(month.year(year).month(index))}
            >
              <View style={[styles.name, isChosen && styles.chosen]}>
                <Text style={[styles.text, isChosen && styles.chosenText]}>{name}</Text>
              </View>
            </PressBase>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Three columns and four rows of 72 make 288, the same as the calendar's row of day names and its
 * six weeks: 24 + 6 * 44.
 */
const styles = StyleSheet.create({
  year: { paddingHorizontal: SpacingsRW.x8 },
  months: { flexDirection: 'row', flexWrap: 'wrap', height: 288 },
  month: { width: '33.33%', height: '25%', alignItems: 'center', justifyContent: 'center' },
  name: { minWidth: 88, minHeight: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, fontWeight: '500', color: ColorPalette.title },
  chosen: { backgroundColor: ColorPalette.primary },
  chosenText: { color: ColorPalette.white, fontWeight: '700' },
});
