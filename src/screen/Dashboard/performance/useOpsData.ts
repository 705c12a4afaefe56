import { OpsDataWh, type OpsRow } from '@/api/courier/dashboards';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { sumOf } from '@/utils/numbers';
import { monthUpToYesterday } from '../shared/figures';
import { useDaily } from '../shared/useFigures';

/** One figure over all rows. Prices and rates don't add up: they give the mean of the rows that have them. */
export function overall(rows: OpsRow[], field: keyof OpsRow) {
  const given = rows.filter((row) => (row[field] ?? '') !== '');
  const sum = sumOf(given, (row) => row[field]);
  return field === 'avr_price' || field === 'delivery_rate' ? sum / (given.length || 1) : sum;
}

/** The operations figures of the month up to yesterday. */
export function useOpsData() {
  const empid = useCourier()?.cbPartnerID;
  const [span, setSpan] = useDaily(monthUpToYesterday);
  const { data, error, isLoading, reload } = useLoad(OpsDataWh, empid ? [{ ...span, empid }] : undefined, {
    silent: true,
    asksOnReturn: 'toApp',
  });

  function refetch() {
    const now = monthUpToYesterday();
    if (empid && now.endDate === span.endDate) reload();
    else setSpan(now);
  }

  return {
    rows: data?.data ?? [],
    lastDay: span.endDate,
    loading: isLoading,
    error: !empid || error ? 'Failed to fetch operations data' : undefined,
    refetch,
  };
}
