/*
 * Loads the productivity of the signed-in courier for one period from four endpoints and folds the
 * answers into one object for the screen. Each load has its own data, error and loading state; the
 * rows and summary are derived from the weights answer. The quotas of the last period that had
 * bills are kept in state, so that a period without bills can still show them. Without a courier
 * nothing is asked, and the error says that no user was found.
 */
import dayjs from 'dayjs';
import { useEffect, useMemo, useState } from 'react';

import {
  getDataDebtLimit,
  getDataTHNS,
  getProductivity,
  GetProductivityDataWeight,
  weightFigures,
  type ProductivitySummary,
} from '@/api/courier/productivity';
import { figureOf } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { uniqueId } from '@/platform/device';
import { useCourier } from '@/store/useCourier';
import { today, type Period } from '@/utils/days';
import { showErrorMessage } from '@/utils/messages';
import { chartOf, servicesOf } from './figures';

const failed = 'Failed to load productivity data';
const quietly = { silent: true, asksOnReturn: 'toApp' } as const;

/**
 * Adds the device id just before the request goes out. The address of the wrapped endpoint is
 * carried over, so the wrapper still names the same one.
 */
const getDays = Object.assign(
  async (question: Omit<Parameters<typeof getDataTHNS>[0], 'imei'>) =>
    getDataTHNS({ ...question, imei: await uniqueId() }),
  { address: getDataTHNS.address },
);

/** The figures of a period. Those of another one go as soon as this one is asked for. */
export function useReport({ fromdate, todate }: Period) {
  const courier = useCourier();
  const from = dayjs(fromdate).valueOf();
  // An empty end date means today.
  const to = dayjs(todate || today()).valueOf();
  const { androidKey = '', cbPartnerID, partnerId = '' } = courier ?? {};

  const weights = useLoad(
    GetProductivityDataWeight,
    courier && [{ Page: 1, limit: 999, BPartnerCode: cbPartnerID, StartDate: from, EndDate: to }],
    quietly,
  );
  const points = useLoad(
    getProductivity,
    courier && [{ androidKey, cbPartnerID, fromDate: from, toDate: to, action: 0 }],
    quietly,
  );
  const days = useLoad(
    getDays,
    courier && [{ startDate: from, endDate: to, bpartnerID: cbPartnerID, action: 0, androidKey }],
    quietly,
  );
  const debts = useLoad(getDataDebtLimit, courier && [{ partnerCode: partnerId }], quietly);

  const { rows, summary } = useMemo(() => weightFigures(weights.data ?? {}), [weights.data]);
  // An answer has come, yet weightFigures found no rows in it. An empty list is still rows and
  // does not count as unreadable.
  const isUnreadable = !!weights.data && !rows && !weights.isLoading;
  // Keyed on the flag, so one unreadable answer is told once and not at each render.
  useEffect(() => {
    if (isUnreadable) showErrorMessage(failed);
  }, [isUnreadable]);

  // A period without bills names no quotas: the last ones still hold.
  const [last, setLast] = useState<ProductivitySummary>({});
  // Sets state while rendering, which React allows if it settles. It does, because the memo
  // returns the same summary until the data changes.
  if (rows?.length && summary !== last) setLast(summary);
  // Just the two quotas are taken over: the amounts of the earlier period must not appear in this
  // one.
  const quotas = rows ? { ContractNo: last.ContractNo, ContractNoNew: last.ContractNoNew } : {};

  // Points are left out, so their failure alone raises no error here. Only the weights' own
  // message is shown; a failure of days or debts alone gives the general text.
  const failure =
    isUnreadable || [weights, days, debts].some(({ error }) => error) ? weights.error?.message || failed : undefined;
  // Undefined means no answer yet, and {} an answer without figures.
  const counts = days.data && (days.data.data?.[0] ?? {});

  return {
    error: courier ? failure : 'Không tìm thấy thông tin người dùng',
    // Asks all four again, also those that had succeeded.
    reload: () => courier && [weights, points, days, debts].forEach(({ reload }) => reload()),
    summary: rows && (rows.length ? summary : (quotas as ProductivitySummary)),
    debt: debts.data && (debts.data.data?.[0] ?? {}),
    points: figureOf(points.data, ({ data }) => data?.[0]?.productivity ?? 0),
    counts,
    chart: chartOf(counts?.detail),
    services: useMemo(() => servicesOf(rows ?? []), [rows]),
    loading: { summary: weights.isLoading || debts.isLoading, chart: days.isLoading, services: weights.isLoading },
  };
}

export type Report = ReturnType<typeof useReport>;
