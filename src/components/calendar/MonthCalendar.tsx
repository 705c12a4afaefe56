import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, FontFamilies, responsiveFont, SpacingsRW } from '@/constants/tokens';
import { MonthGrid } from './MonthGrid';
import { dayNames, monthNames, shortDayNames } from './names';
import { Pager } from './Pager';

export type DayMark = {
  /** The colour behind the number. */
  fill?: string;
  /** In a range, the fill runs on to the day before, the day after, or both. */
  joins?: ('before' | 'after')[];
  /** The colour of the number. */
  text?: string;
  /** The colour of a line under the number. */
  bar?: string;
  /** What the colours say, for those who hear the calendar. */
  label?: string;
  isChosen?: boolean;
};

/** By day, "YYYY-MM-DD". */
export type Marks = Record<string, DayMark>;

export type MonthCalendarProps = {
  /** Any day of the month to open on. Without one it is the current month. */
  openOn?: string;
  /** Any day of the month to show, where the screen holds it and follows `onMonthChange`. */
  shown?: string;
  marks?: Marks;
  /** The first and the last day that can be chosen. */
  min?: string;
  max?: string;
  onDay?: (day: string) => void;
  onMonthChange?: (shown: { month: number; year: number }) => void;
};

/** One month of days. A press on its title leads to the other months. */
export function MonthCalendar(props: MonthCalendarProps) {
  const { openOn, shown, marks = {}, min, max, onDay, onMonthChange } = props;
  const [ownMonth, setMonth] = useState(() => dayjs(openOn).startOf('month'));
  const month = shown ? dayjs(shown).startOf('month') : ownMonth;
  const [isChoosingMonth, setChoosingMonth] = useState(false);

  function show(next: Dayjs) {
    setMonth(next);
    setChoosingMonth(false);
    onMonthChange?.({ month: next.month() + 1, year: next.year() });
  }

  if (isChoosingMonth) return <MonthGrid month={month} onMonth={show} />;

  const start = month.subtract(month.day(), 'day'); // a Sunday

  return (
    <View style={styles.month}>
      <Pager
        title={`${monthNames[month.month()]} ${month.year()}`}
        page="Tháng"
        onTurn={(step) => show(month.add(step, 'month'))}
        onPressTitle={() => setChoosingMonth(true)}
      />
      <View style={styles.week} aria-hidden>
        {shortDayNames.map((name) => (
          <Text key={name} style={styles.dayName} numberOfLines={1}>
            {name}
          </Text>
        ))}
      </View>
      {/* Always six weeks: the arrows stay under the thumb. */}
      {[0, 1, 2, 3, 4, 5].map((week) => (
        <View key={week} style={styles.week}>
          {[0, 1, 2, 3, 4, 5, 6].map((weekday) => {
            const day = start.add(week * 7 + weekday, 'day');
            const key = day.format('YYYY-MM-DD');
            if (!day.isSame(month, 'month')) return <OtherMonthsDay key={key} day={day} />;
            const isOutside = Boolean((min && key < min) || (max && key > max));
            return (
              <Day key={key} day={day} mark={marks[key]} isOutside={isOutside} onPress={onDay && (() => onDay(key))} />
            );
          })}
        </View>
      ))}
    </View>
  );
}

const OtherMonthsDay = ({ day }: { day: Dayjs }) => (
  <View style={styles.day} aria-hidden>
    <Text style={[styles.number, styles.faint]}>{day.date()}</Text>
  </View>
);

type DayProps = { day: Dayjs; mark?: DayMark; isOutside: boolean; onPress?: () => void };

function Day({ day, mark, isOutside, onPress }: DayProps) {
  const isToday = day.isSame(dayjs(), 'day');
  const name = `${dayNames[day.day()]}, ${day.date()} ${monthNames[day.month()]} ${day.year()}`;

  return (
    <PressBase
      label={[name, isToday && 'Hôm nay', mark?.label].filter(Boolean).join(', ')}
      selected={mark?.isChosen}
      disabled={isOutside}
      onPress={onPress}
      style={styles.day}
    >
      {mark?.fill && (
        <View
          style={[
            styles.fill,
            { backgroundColor: mark.fill },
            mark.joins?.includes('before') && styles.joinsBefore,
            mark.joins?.includes('after') && styles.joinsAfter,
          ]}
        />
      )}
      <Text
        style={[
          styles.number,
          isToday && styles.today,
          isOutside && styles.faint,
          mark?.text ? { color: mark.text } : undefined,
        ]}
      >
        {day.date()}
      </Text>
      {mark?.bar && <View style={[styles.bar, { backgroundColor: mark.bar }]} />}
    </PressBase>
  );
}

const diameter = 38;
const middle = { left: '50%', right: '50%', marginHorizontal: -diameter / 2 } as const;

const styles = StyleSheet.create({
  month: { paddingHorizontal: SpacingsRW.x8, paddingBottom: 8 },
  week: { flexDirection: 'row' },
  dayName: { flex: 1, height: 24, textAlign: 'center', fontSize: 12, color: ColorPalette.secondaryText },
  day: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  number: {
    fontFamily: FontFamilies.medium,
    fontWeight: '500',
    fontSize: responsiveFont(16),
    color: ColorPalette.title,
  },
  today: { color: ColorPalette.primary2, fontWeight: '700' },
  faint: { color: ColorPalette.disable },
  fill: { position: 'absolute', top: 3, height: diameter, borderRadius: diameter / 2, ...middle },
  joinsBefore: { left: 0, marginLeft: 0, borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  joinsAfter: { right: 0, marginRight: 0, borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  bar: { position: 'absolute', bottom: 3, width: 22, height: 4, borderRadius: 2 },
});
