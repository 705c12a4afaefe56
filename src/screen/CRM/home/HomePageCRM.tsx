/*
 * Shows the user's month: contract counts, commissions and the closing funnel, and below them the
 * meetings of one day. Four loads feed the page. Three hang on the chosen month and are asked with
 * the bounds of that month, while the meetings hang on the chosen day and the user. The loads go
 * to `HomeFrame` together, and `figureIn` turns their replies into texts.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getMeetLeadsByApp } from '@/api/crm/leadActivities';
import { getCountByStatus } from '@/api/crm/leads';
import { getAccountRevenueByApp, getListAccountRevenueAPI } from '@/api/crm/salesStaff';
import { MonthButton } from '@/components/calendar/MonthButton';
import { figureOf } from '@/components/data/figures';
import { useFromToday } from '@/components/data/useDay';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { nowDate } from '@/utils/dateTexts';
import { Commissions, Funnel, Meetings, TitleRow } from '../figures/blocks';
import { dayBounds, monthBounds, monthText } from '../figures/periods';
import { cappedCommissions, homeClosingRate } from '../figures/sums';
import { figureIn, figuresOf, useFigures } from '../figures/useFigures';
import { Block } from '../shared/Block';
import { HorizontalCalendar } from '../shared/HorizontalCalendar';
import { HeaderWithPeopleInfoCRM } from './HeaderWithPeopleInfoCRM';
import { HomeFrame } from './HomeFrame';

/**
 * Each entry is a field of the status counts, an icon, and then the lines of the caption, which
 * are gathered by the rest pattern and joined with a line break.
 */
const panel = [
  ['count_KHTN', 'account-star-outline', 'Khách hàng', 'tiềm năng'],
  ['count_waiting', 'file-clock-outline', 'Hợp đồng', 'chờ phê duyệt'],
  ['count_reject', 'file-cancel-outline', 'Hợp đồng', 'bị từ chối'],
] as const;

/**
 * Returns a handler instead of navigating, so that it can be called while the funnel's steps are
 * being listed.
 */
const leadsOf = (status: string) => () => navigate('PotentialCustomers', { status, isNotTime: true });

/** The meetings of a day. When the same day is asked for again, as after a return, its bounds go by other names. */
function meetingsOfDay() {
  // Belongs to one call of `meetingsOfDay`, so each page that makes its own loader also has its
  // own memory of the last day.
  let lastDay: string;
  function load(day: string, assignedUserId?: Id) {
    const bounds = dayBounds(day);
    // The first call for 2026-03-05 sends `fromDateStart` and `toDateStart`. A second and third
    // call for that day send `fromDate` and `toDate`, and another day goes back to the first pair.
    // The values are the same in both cases: the day's beginning and its end.
    const span = day === lastDay ? bounds : { fromDateStart: bounds.fromDate, toDateStart: bounds.toDate };
    // Must come after the comparison above, which would otherwise always find the same day. It is
    // set before the request goes out, so a request that fails also counts as asked.
    lastDay = day;
    return getMeetLeadsByApp({ ...span, assignedUserId });
  }
  // The wrapper is a new function and would lack the `address` of the one it wraps, so it is
  // carried over.
  return Object.assign(load, { address: getMeetLeadsByApp.address });
}

/** The user's month at a glance, and the appointments of a day. */
export function HomePageCRM() {
  // Three separate choices: `month` rules the business figures, `stripMonth` the calendar strip
  // and `day` the meetings. Turning the strip to another month therefore leaves the figures and
  // the selected day as they are.
  const [month, setMonth] = useFromToday(nowDate);
  const [stripMonth, setStripMonth] = useFromToday(nowDate);
  const [day, setDay] = useFromToday(nowDate);
  // Handed over uncalled, so React runs it once and keeps the loader. Calling it in each render
  // would give a new function every time and forget the last day.
  const [getListMeeting] = useState(meetingsOfDay);
  const bounds = monthBounds(month);
  const own = useFigures(getAccountRevenueByApp, [bounds]);
  // This request takes the same month as the others, but under its own names for the bounds.
  const revenue = useFigures(getListAccountRevenueAPI, [
    { revenueFromDate: bounds.fromDate, revenueToDate: bounds.toDate },
  ]);
  const leads = useFigures(getCountByStatus, [{ ...bounds, type: 2 }]);
  const meetings = useFigures(getListMeeting, [day, useUser('CRM')?.user_id]);

  function pickMonth(picked: string) {
    // Picking the month already shown leaves the bounds equal, so the change of state alone brings
    // no new arguments. Such a pick, 2026-03-01 while March is shown, therefore reloads the three
    // loads of the month. The meetings are left out, since they do not depend on it.
    if (picked === bounds.fromDate) [own, revenue, leads].forEach(({ reload }) => reload());
    setMonth(picked);
  }

  // The closing rate goes through `figureOf` directly because it is already a text such as
  // "15.00%", which the rounding in `figureIn` is not meant for.
  return (
    <HomeFrame header={<HeaderWithPeopleInfoCRM />} loads={[own, revenue, leads, meetings]}>
      <ScrollView>
        <View style={styles.band} />
        <Card style={styles.panel}>
          {panel.map(([field, icon, ...caption]) => (
            <View key={field} style={styles.column}>
              <MaterialCommunityIcons name={icon} size={26} color={ColorPalette.salesBlue} />
              <Text style={styles.count}>{figureIn(leads, (counts) => counts[field])}</Text>
              <Text style={styles.caption}>{caption.join('\n')}</Text>
            </View>
          ))}
        </Card>
        <Block>
          <TitleRow title="Tình hình kinh doanh">
            <MonthButton month={month} text={`${monthText(month)} `} onPick={pickMonth} />
          </TitleRow>
          <Commissions
            staff={figureIn(revenue, ({ accounts }) => cappedCommissions(accounts).staff)}
            customer={figureIn(revenue, ({ accounts }) => cappedCommissions(accounts).customer)}
            own={figureIn(own, (data) => data.sale_comission)}
          />
        </Block>
        <Funnel
          rate={figureOf(figuresOf(leads), homeClosingRate)}
          steps={[
            ['Số lượng tiếp cận mới', figureIn(leads, (counts) => counts.count_new), leadsOf('New')],
            ['Số lượng KH quan tâm', figureIn(leads, (counts) => counts.count_in_Process), leadsOf('In Process')],
            ['Có thể chuyển hoá', figureIn(leads, (counts) => counts.count_waiting_all), leadsOf('Waiting')],
            ['Đã chốt', figureIn(leads, (counts) => counts.count_converted_dsb), () => navigate('Company')],
          ]}
        />
        <Block>
          <TitleRow title="Cuộc hẹn hôm nay">
            <MonthButton month={stripMonth} text={`${monthText(stripMonth)} `} onPick={setStripMonth} />
          </TitleRow>
          <HorizontalCalendar day={stripMonth} selected={day} onSelectDate={setDay} />
          <Meetings meetings={meetings.data?.data?.mettings} />
        </Block>
      </ScrollView>
    </HomeFrame>
  );
}

/**
 * The negative margin pulls the panel up over the yellow band: with the band 60 high, the card
 * begins 6 below its top.
 */
const styles = StyleSheet.create({
  band: { height: 60, backgroundColor: ColorPalette.yellow1 },
  panel: { flexDirection: 'row', marginTop: -54, marginHorizontal: 15 },
  column: { flex: 1, alignItems: 'center' },
  count: textStyle(22, 'semibold', 600, ColorPalette.black),
  caption: { fontSize: 13, textAlign: 'center', color: ColorPalette.secondaryText },
});
