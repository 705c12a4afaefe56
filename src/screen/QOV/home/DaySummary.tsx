import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoad } from '@/components/data/useLoad';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { Card } from '@/components/rows/Card';
import { HomeLink } from '@/components/rows/HomeLink';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useDarkTheme } from '@/store';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';
import { BalanceWidgets } from './BalanceWidgets';
import { loadSummary } from './summary';

const startOfToday = () => dayjs().startOf('day').valueOf();

/** What the courier has done today. The app runs for days: each visit and each reload finds out which day it is. */
export function DaySummary() {
  const courier = useCourier();
  const isDark = useDarkTheme();
  const [day, setDay] = useState(startOfToday);
  useFocusEffect(useCallback(() => setDay(startOfToday()), []));

  const { data, reload } = useLoad(loadSummary, courier && [courier.cbPartnerID, day], {
    silent: true,
    asksOnReturn: false,
  });

  function refresh() {
    const today = startOfToday();
    if (today === day) reload();
    else setDay(today);
  }

  return (
    <Card style={[styles.box, isDark && styles.darkBox]}>
      <View style={styles.head}>
        <Text role="heading" style={[styles.title, isDark && styles.darkTitle]}>
          {localize('tongquan')}
        </Text>
        <HeaderButton icon="refresh-cw" size={18} color={isDark ? ColorPalette.white : undefined} onPress={refresh} />
        <View style={styles.end}>
          <HomeLink
            title={localize('xemchitiet')}
            icon={<ChevronRightIcon fill={ColorPalette.Accent_5_1} />}
            event="ReportProductivitiIndex"
            onPress={() => navigate('ReportProductivitiIndex', {})}
          />
        </View>
      </View>
      <BalanceWidgets
        data={[
          { id: 'bills', title: localize('donhoanthanh'), balance: data?.bills ?? 0 },
          { id: 'wage', title: localize('luongnangsuat'), balance: numberWithDot(data?.wage) },
        ]}
      />
    </Card>
  );
}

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
