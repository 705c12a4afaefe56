import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { PendingQuery } from '@/api/hr/hrRequests';
import { nameGone, reloadIfLost } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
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

/** Said in place of sending a decision about what has been decided elsewhere, or changed, since it was shown. */
export const listChanged = 'Danh sách đã thay đổi. Vui lòng kiểm tra lại.';

const textsOf = (rows: unknown[] = []) => rows.map((row) => JSON.stringify(row));

export type ApprovalKind<Row, Query> = {
  load: Parameters<typeof useLoad<[Query], { data?: Row[] }>>[0];
  /** What to ask for a day, or for the month that begins with it. */
  queryOf: (period: string) => Query;
  idOf: (row: Row) => Id;
  by?: 'month' | 'day';
  /** No card outlasts a load, not even one that fails. */
  emptiesFirst?: boolean;
  /** The rows that a decision is about, where the manager does not choose them. */
  takes?: (rows: Row[]) => Row[];
  /** Said when there is nothing to decide. */
  nothingChosen?: string;
  /** That is said when the manager confirms, not before the question. */
  asksFirst?: boolean;
};

/** What waits for a manager in one period. Rows, choice and decision always belong to the period that is shown. */
export function useApprovals<Row extends Employee, Query>(kind: ApprovalKind<Row, Query>) {
  const { by = 'month', nothingChosen = 'Vui lòng chọn nhân viên cần thực hiện' } = kind;
  const [period, setPeriod] = useFromToday(() => nowDate(by === 'day' ? 'YYYY-MM-DD' : 'YYYY-MM-01'));
  const [asking, setAsking] = useState<{ verdict: Verdict; seen: Row[] }>();

  const loaded = useLoad(kind.load, [kind.queryOf(period)], { asksOnReturn: by === 'month' || 'toApp' });
  const [decided, setDecided] = useState<Row[]>([]);
  const rows = loaded.data?.data ?? [];
  // Old rows stand in until an answer comes. Those that were decided meanwhile must not be decided again.
  const standIns = kind.emptiesFirst ? [] : rows.filter((row) => !decided.includes(row));
  const items = loaded.isLoading || loaded.error ? standIns : rows;
  const selection = useSelection(items, kind.idOf);
  const chosen = kind.takes?.(items) ?? selection.inOrderChosen;

  const { clear } = selection;
  useFocusEffect(useCallback(() => clear, [clear]));

  function reload() {
    clear();
    loaded.reload();
  }

  const rowsNow = async () => (await loaded.current())?.data;

  /** The chosen rows that the service does not have as the manager saw them when he was asked. */
  async function findChanged() {
    const seen = textsOf(asking?.seen);
    const now = textsOf(await rowsNow());
    const texts = textsOf(chosen);
    return chosen.filter((_, place) => ![seen, now].every((rows) => rows.includes(texts[place]!)));
  }

  const [decide, isDeciding] = useAction(async (_, send: (rows: Row[]) => Promise<unknown>) => {
    if (chosen.length === 0) return showErrorMessage(loaded.retry && !loaded.data ? commonFailure : nothingChosen);
    const changed = await findChanged().catch((error) => {
      if (kind.emptiesFirst) setAsking(undefined); // what it was about has gone with the load
      throw error;
    });
    if (changed.length > 0) {
      setAsking(undefined);
      return showErrorMessage([listChanged, ...changed.map(employeeText)].join('\n'));
    }
    const end = () => {
      setAsking(undefined);
      reload();
    };
    await send(chosen)
      .catch(reloadIfLost(end))
      .catch(nameGone(chosen, rowsNow, kind.idOf, employeeText));
    setDecided([...decided, ...chosen]);
    showSuccessMessage('Cập nhật thành công');
    end();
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
    current: rowsNow,
    isBusy: loaded.isLoading || isDeciding,
    hasChosen: chosen.length > 0,
    /** For a row's `ApprovalCard`. */
    choice: (row: Row) => ({ isSelected: selection.isSelected(row), onPress: () => selection.toggle(row) }),
    ask: (verdict: Verdict) =>
      chosen.length > 0 || kind.asksFirst ? setAsking({ verdict, seen: chosen }) : showErrorMessage(nothingChosen),
    /** For the sheet that asks before this verdict. */
    sheet: (verdict: Verdict) => ({ visible: asking?.verdict === verdict, onClose: () => setAsking(undefined) }),
    decide,
  };
}

export type Approvals<Row extends Employee> = ReturnType<typeof useApprovals<Row, unknown>>;
