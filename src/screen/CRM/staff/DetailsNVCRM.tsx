/*
 * Gathers six separate loads into one page about a staff member, who is found by the id in the
 * route. Two independent times steer them: the month of the tabs bounds the customers and
 * commissions, and the day of the calendar bounds the meetings. The leads and the personal record
 * depend on the id alone, so neither control alters their arguments. All six loads are also
 * collected in one array, from which the busy state and the notice about missing figures are
 * derived. Pressing a customer group or a step of the funnel opens a list narrowed to the same
 * person.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { getMeetLeadsByApp } from '@/api/crm/leadActivities';
import { getCountByStatus } from '@/api/crm/leads';
import {
  getAccountRevenueByApp,
  getListAccountRevenueAPI,
  getListAccountRevenueByAppAPI,
  getUserById,
  type AccountRevenueRow,
  type CrmStaffRecord,
} from '@/api/crm/salesStaff';
import { PressBase } from '@/components/buttons/PressBase';
import { figureOf, MissingFigures } from '@/components/data/figures';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { AvatarIcon } from '@/components/icons/AvatarIcon';
import type { InfoRow } from '@/components/rows/InfoRows';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { nowDate } from '@/utils/dateTexts';
import { Commissions, Funnel, Meetings } from '../figures/blocks';
import { dayBounds, monthBounds, usePeriodTabs } from '../figures/periods';
import { plainCommissions, staffClosingRate } from '../figures/sums';
import { figureIn, figuresOf } from '../figures/useFigures';
import { Block } from '../shared/Block';
import { asPhone, Facts } from '../shared/Facts';
import { FooterButton } from '../shared/FooterButton';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { HorizontalCalendar } from '../shared/HorizontalCalendar';
import { branchRow, managerRow, StaffName } from './StaffCard';

/**
 * The record is partial because the page is drawn before the person has arrived, so each value may
 * be undefined. In the last row the label must follow the spread, or the label of the shared row
 * would win.
 */
const rows: InfoRow<Partial<CrmStaffRecord>>[] = [
  { label: 'Vai trò:', value: (member) => member.role_emp },
  { label: 'SĐT liên hệ', value: (member) => member.phone_emp, ...asPhone },
  { label: 'Email:', value: (member) => member.email_address },
  branchRow,
  { ...managerRow, label: 'Quản lý:' },
];

/**
 * The type links three things: the React key, the entry in `sizes` with the number to show, and
 * the filter passed to the customer list. Since `as const` keeps the types as literals 1, 2 and 3,
 * a group without an entry in `sizes` does not compile.
 */
const groups = [
  { type: 1, title: 'KH có doanh thu', color: '#0050B3', backgroundColor: '#E6F7FF' },
  { type: 2, title: 'KH không có doanh thu', color: '#D3380D', backgroundColor: ColorPalette.refusedBackground },
  { type: 3, title: 'KH mới', color: '#5A8A00', backgroundColor: '#FCFFE6' },
] as const;

/**
 * The test is whether there is any revenue entry, not how much it holds: a single entry of zero
 * still counts as earning. A missing list and an empty one both count as not earning.
 */
const isEarning = ({ account_revenue }: AccountRevenueRow) => !!account_revenue?.length;

/** One member of the sales staff: customers and commissions of a month, leads, and the appointments of a day. */
export default function DetailsNVCRM({ route }: ScreenProps<'DetailsNVCRM'>) {
  const id = route.params?.id;
  // The hook calls its value `day`; it is renamed because this page keeps a second, separate day
  // for the meetings.
  const { day: month, tabs } = usePeriodTabs('month');
  const [day, setDay] = useFromToday(nowDate);
  const bounds = monthBounds(month);
  // Undefined without an id, which in turn leaves the customer load without arguments. Spreading
  // it into the navigation filter further down still works then, as spreading undefined adds
  // nothing.
  const ofMonth = id ? { assignedUserId: id, ...bounds } : undefined;

  // No period is given, so the funnel keeps its figures when another month is chosen.
  const leads = useLoad(getCountByStatus, id ? [{ assignedUserId: id }] : undefined);
  const user = useLoad(getUserById, id ? [id] : undefined);
  const own = useLoad(getAccountRevenueByApp, id ? [{ user_id: id, ...bounds }] : undefined, { asksOnReturn: 'toApp' });
  // The same month as for the other money figures, but this service takes its bounds under
  // different names, so they are mapped by hand and cannot be spread.
  const revenue = useLoad(
    getListAccountRevenueAPI,
    id ? [{ assignedUserId: id, revenueFromDate: bounds.fromDate, revenueToDate: bounds.toDate }] : undefined,
    { asksOnReturn: 'toApp' },
  );
  // One answer feeds all three customer groups, so the request is made once with type 3 and not
  // once per group.
  const customers = useLoad(getListAccountRevenueByAppAPI, ofMonth && [{ ...ofMonth, type: 3 }], {
    asksOnReturn: 'toApp',
  });
  const meetings = useLoad(getMeetLeadsByApp, [{ ...dayBounds(day), assignedUserId: id }], { asksOnReturn: 'toApp' });
  // A new load has to be added here as well, or the page would neither look busy while it runs nor
  // offer to ask for it again.
  const loads = [leads, user, own, revenue, customers, meetings];

  // The empty object lets the rows and the name line read their fields before the answer is there.
  // The status then falls back to `unknown`, which has an entry of its own among the badge styles.
  const member: Partial<CrmStaffRecord> = user.data?.data ?? {};
  // Groups 1 and 2 split the same accounts by whether they have revenue entries, so together they
  // make up the whole list. With three accounts of which two have entries, they show 2 and 1.
  // Group 3 is not counted here but read from `total_new`. The default for `accounts` covers a
  // missing field, not null.
  const sizes = {
    1: figureIn(customers, ({ accounts = [] }) => accounts.filter(isEarning).length),
    2: figureIn(customers, ({ accounts = [] }) => accounts.filter((account) => !isEarning(account)).length),
    3: figureIn(customers, ({ total_new }) => total_new),
  };
  // Shared by the leads list and the company list, so both open for this person.
  const theirs = { assignedUserId: id, isNotTime: true };
  // Returns a handler and does not navigate itself, so it can be called while rendering. The first
  // step of the funnel passes five statuses, among them those of the next two steps: the lists
  // behind the steps overlap.
  const leadsOf = (status: string | string[]) => () => navigate('PotentialCustomers', { status, ...theirs });

  // A single unfinished load is enough to make the whole screen busy.
  return (
    <Screen
      header={<HeaderFilterCRM title="Chi tiết nhân viên" />}
      busy={loads.some(({ isLoading }) => isLoading)}
      footer={<FooterButton text="Zudo việc" />}
    >
      <TabsWithCounts {...tabs} />
      <MissingFigures loads={loads.map(({ retry }) => ({ askAgain: retry }))} />
      <ScrollView showsVerticalScrollIndicator={false}>
        <Block>
          <StaffName
            code={member.emp_code}
            name={member.last_name}
            status={member.employee_status || 'unknown'}
            avatar={member.avatar}
            standIn={<AvatarIcon />}
          />
          <Facts item={member} rows={rows} />
        </Block>
        <Block title="Khách hàng đang quản lý">
          {groups.map(({ type, title, color, backgroundColor }) => (
            <PressBase
              key={type}
              style={[styles.group, { backgroundColor }]}
              onPress={() => navigate('EmployeeCustomersCRM', { title, paramsFilter: { ...ofMonth, type } })}
            >
              <Text style={{ color }}>{title}:</Text>
              <Text style={textStyle(20, 'medium', 500, color)}>{sizes[type]}</Text>
            </PressBase>
          ))}
        </Block>
        <Block title="Doanh số">
          <Commissions
            staff={figureIn(revenue, ({ accounts }) => plainCommissions(accounts, 'revenue').staff)}
            customer={figureIn(revenue, ({ accounts }) => plainCommissions(accounts, 'revenue').customer)}
            own={figureIn(own, (data) => data.sale_comission)}
          />
        </Block>
        <Funnel
          rate={figureOf(figuresOf(leads), staffClosingRate)}
          steps={[
            [
              'Khách hàng tiềm năng',
              figureIn(leads, (counts) => counts.count_KHTN),
              leadsOf(['New', 'In Process', 'Waiting', 'IsSync', 'CustomerReject']),
            ],
            ['Đang liên hệ', figureIn(leads, (counts) => counts.count_in_Process), leadsOf('In Process')],
            ['Đã gặp KH', figureIn(leads, (counts) => counts.count_waiting_all), leadsOf(['Waiting', 'IsSync'])],
            ['Ký HĐ', figureIn(leads, (counts) => counts.count_converted), () => navigate('Company', theirs)],
          ]}
        />
        <Block title="Cuộc hẹn hôm nay">
          <HorizontalCalendar day={day} selected={day} onSelectDate={setDay} />
          <Meetings meetings={meetings.data?.data?.mettings} limit={3} />
        </Block>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
});
