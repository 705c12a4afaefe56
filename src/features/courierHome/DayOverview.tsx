/*
 * Keeps track of which day a courier's home is showing, and draws the box around that day's
 * figures. `useCourierDay` gives the day as the number of its midnight, with a `refresh` that
 * either loads again or moves on to a new day. `DayOverview` loads nothing itself: its button
 * calls `onRefresh`, and the figures come in as children.
 */
import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useToday } from '@/components/data/useDay';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { Card } from '@/components/rows/Card';
import { HomeLink } from '@/components/rows/HomeLink';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useDarkTheme } from '@/store';
import { localize } from '@/utils/localize';

/**
 * Two calls on one day give the same number, so days can be compared with `===`, and setting the
 * state to the same day again changes nothing.
 */
const startOfToday = () => dayjs().startOf('day').valueOf();

/** The app runs for days: each visit, each return to the app and each reload finds out which day it is. */
export function useCourierDay() {
  // Only the setter is used: a new midnight renders the hook's component again.
  const [, look] = useState(startOfToday);
  // Without `useCallback` the effect would be a new function at each render, and would run again
  // each time while the screen is in focus.
  useFocusEffect(useCallback(() => look(startOfToday()), [look]));
  const day = useToday(startOfToday);

  // At 00:05, with yesterday's midnight still in `day`, `reload` is not called: it would ask for
  // the old day again.
  const refresh = (reload: () => void) => (startOfToday() === day ? reload() : look(startOfToday()));
  return { day, refresh };
}

type Props = {
  /** The route with the details. */
  report: 'ReportProductivitiIndex' | 'ReportProductivitiIndexQOX';
  onRefresh: () => void;
  children: ReactNode;
};

/** The box around the figures of a courier's day. */
export function DayOverview({ report, onRefresh, children }: Props) {
  const isDark = useDarkTheme();

  return (
    <Card style={[styles.box, isDark && styles.darkBox]}>
      <View style={styles.head}>
        <Text role="heading" style={[styles.title, isDark && styles.darkTitle]}>
          {localize('tongquan')}
        </Text>
        <HeaderButton icon="refresh-cw" size={18} color={isDark ? ColorPalette.white : undefined} onPress={onRefresh} />
        <View style={styles.end}>
          <HomeLink
            title={localize('xemchitiet')}
            icon={<ChevronRightIcon fill={ColorPalette.Accent_5_1} />}
            event={report}
            onPress={() => navigate(report, {})}
          />
        </View>
      </View>
      {children}
    </Card>
  );
}

/**
 * `end` takes the width that is left in the head, which pushes the link to the right edge.
 */
const styles = StyleSheet.create({
  box: {
    marginHorizontal: 10,
    paddingHorizontal: 0,
    paddingTop: 4,
    borderRadius: 13,
    backgroundColor: ColorPalette.Accent_3_4,
  },
  darkBox: { backgroundColor: ColorPalette.subbgdark },
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  title: { ...FONTS.h6, color: ColorPalette.black },
  darkTitle: { color: ColorPalette.white },
  end: { flex: 1, alignItems: 'flex-end' },
});
