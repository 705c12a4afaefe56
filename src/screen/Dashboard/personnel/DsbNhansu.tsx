/*
 * Loads the three personnel answers and lays them out as headcount, movement and attendance cards.
 * Attendance follows the picked day, headcount takes no parameters, and the history is asked for
 * with the current month. The page owns the day, the branch filter and the chosen orders, and the
 * cards change them through callbacks. Each card gets its own load, so one that fails does not
 * hide the other two.
 */
import { useState } from 'react';
import { RefreshControl, ScrollView } from 'react-native';

import { getHookDsbEmpCurrent, getHookDsbEmpLastMonth, getOverallTimekeeping } from '@/api/courier/dashboards';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { useNow } from '@/components/data/useNow';
import { Header } from '@/components/headers/Header';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { dayText, yesterday } from '@/utils/dateTexts';
import { DashboardStyles } from '../shared/DashboardStyles';
import { AttendanceChart } from './AttendanceChart';
import { movementOf, noBlocks, type SortOption } from './headcount';
import { HeadcountCard } from './HeadcountCard';
import { PersonnelMovementChart } from './PersonnelMovementChart';

/**
 * Month and year go out as separate texts: 2024-03-05 gives 03 and 2024. It takes the picked day
 * as well as the value of useNow.
 */
const monthOf = (day: string | number) => ({ month: dayText(day, 'MM'), year: dayText(day, 'YYYY') });

export default function PersonnelDashboard() {
  const [day, setDay] = useFromToday(yesterday);
  const [branch, setBranch] = useState<string>();
  const [sorts, setSorts] = useState<SortOption[]>([]);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const now = useNow();

  const attendance = useLoad(getOverallTimekeeping, [{ day: dayText(day, 'DD'), ...monthOf(day) }], {
    asksOnReturn: 'toApp',
  });
  const headcount = useLoad(getHookDsbEmpCurrent, [], { asksOnReturn: 'toApp' });
  const history = useLoad(getHookDsbEmpLastMonth, [monthOf(now)], { asksOnReturn: 'toApp' });
  // Both the busy state and the refresh go through this list, so a further load has to be added
  // here to take part in them.
  const loads = [attendance, headcount, history];

  // Branch filter and orders go back to their start before the reloads, while the picked day
  // stays. The three reloads run side by side, and the indicator stays until the slowest is done.
  async function refreshDashboard() {
    setBranch(undefined);
    setSorts([]);
    setIsRefreshing(true);
    await Promise.all(loads.map(({ reload }) => reload()));
    setIsRefreshing(false);
  }

  return (
    <Screen
      header={<Header title="Nhân sự" />}
      background={ColorPalette.background}
      busy={loads.some(({ isLoading }) => isLoading)}
    >
      <ScrollView
        contentContainerStyle={DashboardStyles.page}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refreshDashboard} />}
      >
        <HeadcountCard
          blocks={headcount.data?.data ?? noBlocks}
          sorts={sorts}
          onSort={(option) => setSorts([...sorts, option])}
          load={headcount}
        />
        <PersonnelMovementChart {...movementOf(history.data?.result)} load={history} />
        <AttendanceChart
          day={day}
          setDay={setDay}
          timekeepingData={attendance.data?.data ?? []}
          selectedBranch={branch}
          onFilterByBranch={setBranch}
          load={attendance}
        />
      </ScrollView>
    </Screen>
  );
}
