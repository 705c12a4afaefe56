import dayjs from 'dayjs';
import { useState } from 'react';
import { RefreshControl, ScrollView } from 'react-native';

import { getHookDsbEmpCurrent, getHookDsbEmpLastMonth, getOverallTimekeeping } from '@/api/courier/dashboards';
import { useLoad } from '@/components/data/useLoad';
import { useNow } from '@/components/data/useNow';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { DashboardStyles } from '../DashboardStyles';
import { yesterday } from '../figures';
import { AttendanceChart } from './AttendanceChart';
import { movementOf, noBlocks, type SortOption } from './headcount';
import { HeadcountCard } from './HeadcountCard';
import { PersonnelMovementChart } from './PersonnelMovementChart';

const once = { asksOnReturn: false };
const monthOf = (day: dayjs.Dayjs) => ({ month: day.format('MM'), year: day.format('YYYY') });

export default function PersonnelDashboard() {
  const [day, setDay] = useState(yesterday);
  const [branch, setBranch] = useState<string>();
  const [sorts, setSorts] = useState<SortOption[]>([]);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const today = dayjs(useNow());

  const attendance = useLoad(getOverallTimekeeping, [{ day: day.format('DD'), ...monthOf(day) }], once);
  const headcount = useLoad(getHookDsbEmpCurrent, [], once);
  const history = useLoad(getHookDsbEmpLastMonth, [monthOf(today)], once);
  const loads = [attendance, headcount, history];

  async function refreshDashboard() {
    setBranch(undefined);
    setSorts([]);
    setIsRefreshing(true);
    await Promise.all(loads.map(({ refresh }) => refresh()));
    setIsRefreshing(false);
  }

  return (
    <Screen title="Nhân sự" background={ColorPalette.background} busy={loads.some(({ isLoading }) => isLoading)}>
      <ScrollView
        contentContainerStyle={DashboardStyles.page}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refreshDashboard} />}
      >
        <HeadcountCard
          blocks={headcount.data?.data ?? noBlocks}
          sorts={sorts}
          onSort={(option) => setSorts([...sorts, option])}
          retry={headcount.retry}
        />
        <PersonnelMovementChart {...movementOf(history.data?.result)} retry={history.retry} />
        <AttendanceChart
          day={day}
          setDay={setDay}
          timekeepingData={attendance.data?.data ?? []}
          selectedBranch={branch}
          onFilterByBranch={setBranch}
          retry={attendance.retry}
        />
      </ScrollView>
    </Screen>
  );
}
