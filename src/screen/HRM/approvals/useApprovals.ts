import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';

import type { Changing, Id } from '@/api/client/engine';
import type { PendingQuery } from '@/api/hr/hrRequests';
import { isSameValue } from '@/components/data/records/sameValues';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { useSelection } from '@/components/data/useSelection';
import { nowDate } from '@/utils/dateTexts';
import { dayEnd } from '@/utils/days';
import { commonFailure, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import type { Verdict } from '../decisions/DecisionButtons';
import { employeeText, type Employee } from './ApprovalCard';

export const pendingIn = (month: string): PendingQuery => ({
  from_date: dayjs(month).format('YYYY-MM-01 00:00:00'),
  to_date: dayEnd(dayjs(month).endOf('month')),
  status: 'P',
});

export type ApprovalKind<Row, Query> = {
  load: Parameters<typeof useLoad<[Query], { data?: Row[] }>>[0];
  /** What to ask for a day, or for the month that begins with it. */
  queryOf: (period: string) => Query;
  idOf: (row: Row) => Id;
  by?: 'month' | 'day';
  /** What waits in a row, where that is more than the row itself. */
  waitingIn?: (row: Row) => Id[];
  /** No card outlasts a load, not even one that fails. */
  emptiesFirst?: boolean;
  /** The rows that a decision is about, where the manager does not choose them. */
  takes?: (rows: Row[]) => Row[];
  /** Said when there is nothing to decide. */
  nothingChosen?: string;
  /** Whether a missing choice is pointed out only when the manager confirms, not before the question. */
  asksFirst?: boolean;
};

/** What waits for a manager in one period. Rows, choice and decision always belong to the period that is shown. */
export function useApprovals<Row extends Employee, Query>(kind: ApprovalKind<Row, Query>) {
  const { by = 'month', nothingChosen = 'Vui lòng chọn nhân viên cần thực hiện' } = kind;
  const [period, setPeriod] = useFromToday(() => nowDate(by === 'day' ? 'YYYY-MM-DD' : 'YYYY-MM-01'));
  const [asking, setAsking] = useState<{ verdict: Verdict; seen: Row[] }>();

  const loaded = useLoad(kind.load, [kind.queryOf(period)], { asksOnReturn: by === 'month' || 'toApp' });
  const [decided, setDecided] = useState<string[]>([]);
  const rows = loaded.data?.data ?? [];
  // Old rows stand in until an answer comes. Those that were decided meanwhile must not be decided again.
  const standIns = kind.emptiesFirst ? [] : rows.filter((row) => !decided.includes(JSON.stringify(row)));
  const items = loaded.isLoading || loaded.error ? standIns : rows;
  const selection = useSelection(items, kind.idOf);
  const chosen = kind.takes?.(items) ?? selection.inOrderChosen;

  const { clear } = selection;
  useFocusEffect(useCallback(() => clear, [clear]));

  function reload() {
    clear();
    loaded.reload();
  }

  const { change } = useChange<Row[]>({
    async read(shown) {
      const { data = [] } = (await loaded.current().catch(closeIfEmptied)) ?? {};
      const now = shown.flatMap((row) => data.find((one) => kind.idOf(one) === kind.idOf(row)) ?? []);
      if (!isSameValue(now, shown)) setAsking(undefined);
      return now;
    },
    isDecided(now, seen) {
      const waiting = waitingIn(now);
      return !waitingIn(seen).some((id) => waiting.includes(id));
    },
    rows: asking?.seen.map((row) => ({ label: employeeText(row), value: (rows) => whatBecameOf(row, rows) })),
  });

  const waitingIn = (some: Row[]) => some.flatMap(kind.waitingIn ?? kind.idOf);

  function whatBecameOf(row: Row, rows: Row[]) {
    const now = rows.find((one) => kind.idOf(one) === kind.idOf(row));
    return now ? (isSameValue(now, row) ? 'Chờ duyệt' : 'Đã thay đổi') : 'Đã xử lý';
  }

  /** What the question is about may have gone with the load. */
  function closeIfEmptied(error: unknown): never {
    if (kind.emptiesFirst) setAsking(undefined);
    throw error;
  }

  const [run, isDeciding] = useAction(async (_, send: (rows: Row[]) => Promise<unknown>) => {
    const seen = asking?.seen ?? [];
    if (seen.length === 0) return showErrorMessage(loaded.retry && !loaded.data ? commonFailure : nothingChosen);
    await send(seen);
    setDecided([...decided, ...seen.map((row) => JSON.stringify(row))]);
    showSuccessMessage('Cập nhật thành công');
    setAsking(undefined);
    reload();
  });

  return {
    by,
    period,
    turnTo(picked: string) {
      if (picked === period) return reload();
      clear();
      setPeriod(picked);
    },
    list: { ...loaded, items, reload },
    /** The rows as they now are, for whoever opens one. */
    current: async () => (await loaded.current())?.data,
    isBusy: loaded.isLoading || isDeciding,
    hasChosen: chosen.length > 0,
    /** For a row's `ApprovalCard`. */
    choice: (row: Row) => ({ isSelected: selection.isSelected(row), onPress: () => selection.toggle(row) }),
    ask: (verdict: Verdict) =>
      chosen.length > 0 || kind.asksFirst ? setAsking({ verdict, seen: chosen }) : showErrorMessage(nothingChosen),
    /** For the sheet that asks before this verdict. */
    sheet: (verdict: Verdict) => ({ visible: asking?.verdict === verdict, onClose: () => setAsking(undefined) }),
    /** Sends what was decided about the rows that the manager has seen. */
    decide: <Body>(operation: Changing<[Body]>, bodyOf: (rows: Row[]) => Body) =>
      run((rows) => change(operation, (now) => [bodyOf(now)], rows)),
  };
}

export type Approvals<Row extends Employee> = ReturnType<typeof useApprovals<Row, unknown>>;
