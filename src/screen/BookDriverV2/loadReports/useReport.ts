import dayjs from 'dayjs';
import { useState } from 'react';

import { rowsIn } from '@/api/transport/lists';
import { getTransportBookingsByID } from '@/api/transport/loadReports';
import { getRoutingGroup } from '@/api/transport/roads';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import type { Routes } from '@/navigation/params';
import { formOf, linesOf, loadLines, type ReportForm, type Typed } from './reportDraft';

/** A load report while it is entered: the choice of warehouse, vehicles and route, and the lines that belong to it. */
export function useReport({ id, isEdit }: NonNullable<Routes['UpdateWaitingBook']>) {
  const [changes, setChanges] = useState<ReportForm>({});
  const [validity, setValidity] = useState<{ isSpecial?: boolean; expiry?: number }>({});
  const [typed, setTyped] = useState<Typed>({});

  const groups = useOptions(getRoutingGroup, [{ status: 'A' }], rowsIn);
  const opened = useLoad(getTransportBookingsByID, id ? [id] : undefined, { asksOnReturn: false });
  const report = opened.data?.data;
  const usual = id ? undefined : groups.items[1];
  const preset = { routing_group_id: usual?.id, routing_group_name: usual?.routing_group_name };
  const chosen: ReportForm = { ...(report ? formOf(report) : preset), ...changes };
  const storedExpiry = report?.expiration_time ? dayjs(report.expiration_time).valueOf() : undefined;
  const isSpecial = validity.isSpecial ?? report?.type === 2;
  const expiry = validity.expiry ?? storedExpiry;

  // The lines and the report that they update are one answer, which counts for the choice shown alone.
  const found = useLoad(loadLines, !isEdit && chosen.routing_road_id ? [chosen, isSpecial] : undefined, {
    silent: true,
    asksOnReturn: false,
  });
  const sheet = isEdit ? report && linesOf(report) : found.data;
  const form = { ...chosen, ...(sheet?.target && formOf(sheet.target)) };

  return {
    form,
    groups,
    isSpecial,
    expiry,
    sheet,
    typed,
    setTyped,
    /** The load that the lines come from. */
    source: isEdit ? opened : found,
    /** The lines as the service has them now. */
    currentSheet: async () => (isEdit ? linesOf((await opened.current())!.data) : found.current()),
    originCode: form.wh_from_code ?? report?.warehouse?.warehouse_code,

    change(part: ReportForm) {
      if ('routing_road_id' in part) setTyped({});
      setChanges({ ...(sheet?.target ? form : changes), ...part });
    },
    toggleSpecial: () => setValidity({ expiry, isSpecial: !isSpecial }),
    pickExpiry: (at: number) => setValidity({ isSpecial, expiry: at }),
  };
}

export type Report = ReturnType<typeof useReport>;
