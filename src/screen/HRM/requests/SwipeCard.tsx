/*
 * Lists the days of one month and opens the chosen day to supplement its card swipes. The month
 * held in state is the argument of the load, so picking another one asks for its days. A press on
 * a day looks it up again by its `moment` and passes on that row together with the supplement it
 * may already have.
 */
import { StyleSheet, View } from 'react-native';

import { getTimeKeepingListByMonth, type TimekeepingDayRecord } from '@/api/hr/cardSwipes';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { PagedList } from '@/components/data/PagedList';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { Screen } from '@/components/screen/Screen';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText, monthAndYear, nowDate } from '@/utils/dateTexts';
import { isDeclined } from '@/utils/refusal';
import { wide } from './fields';

/** The days of a month whose card swipes can be supplemented. */
export default function SwipeCard() {
  // The month is kept as its first day, so on 17 March 2024 it starts as 2024-03-01. The field
  // shows only the year and month of it.
  const [month, setMonth] = useFromToday(() => nowDate('YYYY-MM-01'));
  // `isDeclined` tells the load which refusals count as an answer, so that such a reply can stand
  // for a month without days.
  const days = useLoad(getTimeKeepingListByMonth, [monthAndYear(month)], { isAnswer: isDeclined });
  // `hasNone` is looked at first, so the list is empty then even if `data` still holds rows. The
  // rows lie two levels deep, and a gap at either level gives an empty list.
  const items = days.hasNone ? [] : (days.data?.data?.data ?? []);

  // A day that looks free may have been supplemented since.
  const [open, isOpening] = useOpenFresh(
    async () => (await days.current())?.data?.data,
    (day) => day.moment,
    (item) => navigate('SwipeCardDetails', { item, child: item.child }),
  );

  // Picking a month already changes what is loaded; the button is there to fetch the same month
  // again. The screen is busy both during a load and while a pressed day is being looked up.
  return (
    <Screen title="Bổ sung quẹt thẻ" busy={days.isLoading || isOpening}>
      <View style={styles.search}>
        <SheetField label="Tháng" iconRight="calendar" value={dayText(month, 'YYYY-MM')}>
          {(sheet) => <MonthSheet {...sheet} value={month} onPick={setMonth} />}
        </SheetField>
        <ButtonCustom
          title="Tìm kiếm"
          style={wide}
          color={ColorPalette.kavora}
          textStyle={styles.day}
          onPress={days.reload}
        />
      </View>
      <PagedList
        list={{ ...days, items }}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={HorizontalSeparator}
        renderItem={(day) => <Day item={day} onPress={() => open(day)} />}
      />
    </Screen>
  );
}

/**
 * `child` is the supplement that was sent for the day. Its status name is shown if there is one,
 * and otherwise a text saying that the day has not been supplemented.
 */
const Day = ({ item, onPress }: { item: TimekeepingDayRecord; onPress: () => void }) => (
  <PressBase style={styles.row} onPress={onPress}>
    <Text style={styles.day}>{item.moment}</Text>
    <View style={styles.facts}>
      <Text style={styles.note}>{item.note}</Text>
      <Text style={[styles.note, styles.state]}>{item.child ? item.child.status_name : 'Chưa bổ sung'}</Text>
    </View>
  </PressBase>
);

/**
 * `day` styles both the date in a row and the text of the search button, so a change to it shows
 * in both places.
 */
const styles = StyleSheet.create({
  search: { gap: 10, padding: 15 },
  list: { paddingHorizontal: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  day: textStyle(15, 'medium', 500, ColorPalette.black),
  facts: { flex: 1 },
  note: { ...textStyle(14, 'regular', 400, ColorPalette.black), textAlign: 'right' },
  state: { color: ColorPalette.secondaryText },
});
