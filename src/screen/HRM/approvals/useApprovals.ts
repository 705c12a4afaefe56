import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';

import type { Changing, Id } from '@/api/client/engine';
import type { PendingQuery } from '@/api/hr/hrRequests';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { useSelection } from '@/components/data/useSelection';
import type { InfoRow } from '@/components/rows/InfoRows';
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
  /** What waits in a row, where that is more than the row itself: days that come later wait for the next time. */
  waitingIn?: (row: Row) => Id[];
  /** What is decided about, and its employee may still change. */
  facts?: InfoRow<Row>[];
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
      return shown.flatMap((row) => rowIn(data, row) ?? []);
    },
    show: () => setAsking(undefined),
    isDecided: (now, seen) => seen.every((row) => leftOf(row, now).length === 0),
    rows: (asking?.seen ?? []).flatMap((row) => [
      { label: employeeText(row), value: (now) => standing(row, now) },
      ...(kind.facts ?? []).map(({ label, value }) => ({
        label: `${employeeText(row)}, ${label}`,
        value: (now: Row[]) => value(rowIn(now, row) ?? row),
      })),
    ]),
  });

  const waitingIn = (row: Row) => kind.waitingIn?.(row) ?? [kind.idOf(row)];
  const rowIn = (some: Row[], row: Row) => some.find((one) => kind.idOf(one) === kind.idOf(row));

  /** What was seen in a row, and waits still. */
  function leftOf(seen: Row, rows: Row[]) {
    const now = rowIn(rows, seen);
    const waiting = now ? waitingIn(now) : [];
    return waitingIn(seen).filter((id) => waiting.includes(id));
  }

  function standing(seen: Row, rows: Row[]) {
    const { length } = leftOf(seen, rows);
    if (length === 0) return 'Đã xử lý';
    return kind.waitingIn ? `${length} ngày` : 'Chờ duyệt';
  }

  /** As it is now, unless more has come. */
  function asSeen(seen: Row, rows: Row[]) {
    const now = rowIn(rows, seen);
    return now && waitingIn(now).length === waitingIn(seen).length ? now : seen;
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
      run((seen) => change(operation, (now) => [bodyOf(seen.map((row) => asSeen(row, now)))], seen)),
  };
}

export type Approvals<Row extends Employee> = ReturnType<typeof useApprovals<Row, unknown>>;
