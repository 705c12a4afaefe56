/*
 * Shows two figures of the courier's day, finished bills and wage, inside the shared day overview.
 * `useCourierDay` supplies the day, which together with the courier's id decides what
 * `loadSummary` is asked for.
 */
import { figureOf } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { DayOverview, useCourierDay } from '@/features/courierHome/DayOverview';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';
import { BalanceWidgets } from './BalanceWidgets';
import { loadSummary } from './summary';

/** What the courier has done today. */
export function DaySummary() {
  const courier = useCourier();
  const { day, refresh } = useCourierDay();
  // There is no key while the courier is unknown. A change of courier or day changes the key, so
  // figures are not carried over from one to the other.
  const { data, reload } = useLoad(loadSummary, courier && [courier.cbPartnerID, day], {
    silent: true,
    asksOnReturn: 'toApp',
  });

  return (
    <DayOverview report="ReportProductivitiIndex" onRefresh={() => refresh(reload)}>
      <BalanceWidgets
        data={[
          { id: 'bills', title: localize('donhoanthanh'), balance: figureOf(data, ({ bills }) => bills) },
          { id: 'wage', title: localize('luongnangsuat'), balance: figureOf(data, ({ wage }) => numberWithDot(wage)) },
        ]}
      />
    </DayOverview>
  );
}
