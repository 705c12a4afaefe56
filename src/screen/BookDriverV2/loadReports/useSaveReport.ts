import { updateTransportBookingAPI, type NewLoadReport, type TransportBooking } from '@/api/transport/loadReports';
import { useMake } from '@/components/data/records/make';
import { useChange } from '@/components/data/useChange';
import { Refusal } from '@/utils/refusal';
import { amountText } from '../shared/loads';
import { newLoadReport } from './records';
import { keyOf, loadsOf, receiversOf, type ReportLines, type Typed } from './reportDraft';
import type { Report } from './useReport';

/** Stores what was entered: in the report that is open for the choice, or in a new one. */
export function useSaveReport({ form, isSpecial, expiry, sheet, typed, source, currentSheet, originCode }: Report) {
  const loadRows = (sheet?.lines ?? []).map(({ warehouse }, index) => ({
    label: warehouse?.warehouse_name ?? '',
    value: (now: Typed) => `${amountText(now[keyOf(sheet!.lines, index)])} kg`,
  }));
  const loads = useChange<Typed>({
    async read() {
      const now = await currentSheet();
      return now?.target && loadsOf(now);
    },
    rows: loadRows,
  });

  const make = useMake(newLoadReport);
  /** A colleague may have reported for the same choice meanwhile: that report is taken up, or its goods would count twice. */
  const choice = useChange<ReportLines>({
    read: currentSheet,
    rows: [
      { label: 'Người báo', value: ({ target }) => target?.created_by },
      ...loadRows.map(({ label, value }) => ({ label, value: (now: ReportLines) => value(loadsOf(now)) })),
    ],
  });

  return {
    update(shown: ReportLines, { id }: TransportBooking) {
      const bodyFor = (now: Typed) => ({ to_warehouses: receiversOf(shown, now) });
      return loads.change(
        updateTransportBookingAPI,
        (now) => [id, bodyFor(now)],
        loadsOf(shown),
        loadsOf(shown, typed),
      );
    },

    async create(shown: ReportLines) {
      const body: NewLoadReport = {
        routing_group_id: form.routing_group_id,
        routing_road_id: form.routing_road_id!,
        vehicle_group_id: form.vehicle_group_id!,
        wh_from_id: form.wh_from_id!,
        wh_from_code: originCode,
        wh_from_name: form.wh_from_name,
        to_warehouses: receiversOf(shown, typed),
        ...(isSpecial ? { type: 2, expiration_time: expiry! } : { type: 1 }),
      };
      await choice
        .make(make, shown, () => [body])
        .catch(async (error) => {
          // If somebody has opened a report meanwhile, it is loaded, and what was typed goes into it.
          if (error instanceof Refusal) await source.reload();
          throw error;
        });
    },
  };
}
