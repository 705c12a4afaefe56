import { useState, type ReactElement, type ReactNode } from 'react';

import { DaySheet } from '@/components/calendar/DaySheet';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { PagedList } from '@/components/data/PagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { DecisionButtons } from '../decisions/DecisionButtons';
import type { Employee } from './ApprovalCard';
import type { Approvals } from './useApprovals';

type Props<Row extends Employee> = {
  title: string;
  /** Opens the choice of the period. */
  icon?: 'calendar' | 'filter';
  approvals: Approvals<Row>;
  empty?: string;
  /** The footer is white, and its buttons are pale while nothing is chosen. */
  isLight?: boolean;
  renderItem: (row: Row) => ReactElement;
  /** The sheets that ask before a decision. */
  children: ReactNode;
};

/** The cards that wait for a manager, between the choice of their period and the two verdicts. */
export function ApprovalScreen<Row extends Employee>({
  title,
  icon = 'calendar',
  approvals,
  isLight,
  children,
  ...list
}: Props<Row>) {
  const [isPicking, setPicking] = useState(false);
  const PeriodSheet = approvals.by === 'day' ? DaySheet : MonthSheet;

  return (
    <Screen
      title={title}
      right={<HeaderButton icon={icon} size={24} onPress={() => setPicking(true)} />}
      background={ColorPalette.background}
      busy={approvals.isBusy}
      footer={<DecisionButtons isPale={isLight && !approvals.hasChosen} onPress={approvals.ask} />}
      footerBackground={isLight ? ColorPalette.white : ColorPalette.Neutral_2_1}
    >
      <PagedList {...list} list={approvals.list} />
      <PeriodSheet
        visible={isPicking}
        value={approvals.period}
        onPick={approvals.turnTo}
        onClose={() => setPicking(false)}
      />
      {children}
    </Screen>
  );
}
