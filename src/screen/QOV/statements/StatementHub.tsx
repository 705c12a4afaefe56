import { useState, type ComponentType } from 'react';

import { useToday } from '@/components/data/useDay';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { fixed } from '@/components/data/useOptions';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { OptionList } from '@/components/sheets/OptionList';
import { ColorPalette } from '@/constants/tokens';
import { asPartner, useEmployee, type Employee } from '@/features/employee/useEmployee';
import { dataFilterlast7day, pickedPeriod, type Period } from '@/utils/days';
import { localize } from '@/utils/localize';
import { useBranchCheck } from './branch';
import { spanOf, type Span } from './figures';
import type { AllPicked } from './picking';

export type HubParams = { tab?: number } | undefined;

/** A page begins anew with each tab and filter. The last two are kept for it as long as the screen lives. */
export type PageProps = Span & { status: string; showAll: () => void; receiver: Employee; allPicked: AllPicked };

/** In what the hubs of cash and of documents differ. */
export type Hub = {
  /** The title of the screen on each tab. */
  titles: [string, string];
  statuses: { id: string; name: string }[];
  /** The days whose statements show at first. */
  firstPeriod: () => Period[];
  pages: [Statements: ComponentType<PageProps>, Bills: ComponentType<PageProps>];
};

export const allStatuses = '00';

const tabs = [{ name: 'Danh sách bảng kê' }, { name: 'Danh sách vận đơn' }];

/** The courier's statements, and the bills that are still to go into one. Each tab has days of its own. */
export function StatementHub({ hub, params }: { hub: Hub; params: HubParams }) {
  useBranchCheck();
  const [chosen, setChosen] = useState<{ tab: number; since: HubParams }>();
  const [status, setStatus] = useState(allStatuses);
  const [periods, setPeriods] = useState(() => [...hub.firstPeriod(), ...dataFilterlast7day()]);
  const [sheet, setSheet] = useState<'status' | 'days'>();
  const close = () => setSheet(undefined);
  const receiver = useEmployee(asPartner, { silent: true });
  const allPicked = useState(false);

  // Whoever leads here anew, and names a tab, overrules the one that was chosen.
  const isOverruled = chosen?.since !== params && params?.tab !== undefined;
  const tab = Number(isOverruled ? params.tab : chosen?.tab) === 1 ? 1 : 0;
  const period = periods[tab]!;
  const span = useToday(() => spanOf(period));
  const Page = hub.pages[tab];

  return (
    <Screen
      header={
        <HeaderStyle1
          title={hub.titles[tab]}
          actions={[
            { icon: tab === 0 ? 'filter' : undefined, onPress: () => setSheet('status') },
            { icon: 'calendar', onPress: () => setSheet('days') },
          ]} // the bills have no such states
        />
      }
      background={ColorPalette.background}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={(index) => setChosen({ tab: index, since: params })}>
        <Page
          key={[period.fromdate, period.todate, status].join()}
          {...span}
          status={status}
          showAll={() => setStatus(allStatuses)}
          receiver={receiver}
          allPicked={allPicked}
        />
      </SwipeTabs>
      <OptionList
        visible={sheet === 'status'}
        title={localize('loctheotrangthai')}
        options={fixed(hub.statuses)}
        textOf={({ name }) => name}
        isChosen={({ id }) => id === status}
        onPick={({ id }) => setStatus(id)}
        onClose={close}
      />
      <RangeSheet
        visible={sheet === 'days'}
        value={[period.fromdate, period.todate]}
        onPick={(first, last) => setPeriods(periods.map((old, at) => (at === tab ? pickedPeriod(first, last) : old)))}
        onClose={close}
      />
    </Screen>
  );
}
