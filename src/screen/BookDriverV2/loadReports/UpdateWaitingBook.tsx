import dayjs from 'dayjs';
import { useState } from 'react';

import { rowsIn } from '@/api/transport/lists';
import { getTransportBookingsByID, updateTransportBookingAPI, type NewLoadReport } from '@/api/transport/loadReports';
import { getRoutingGroup } from '@/api/transport/roads';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { amountText } from '../shared/loads';
import { Section } from '../shared/Section';
import { LineFields } from './LineFields';
import {
  faultOf,
  formOf,
  keyOf,
  linesOf,
  loadLines,
  loadsOf,
  noRoad,
  receiversOf,
  type ReportForm,
  type ReportLines,
  type Typed,
} from './reportDraft';
import { newLoadReport } from './records';
import { ExpiryField, ReportFields } from './ReportFields';

export default function UpdateWaitingBook({ route: { params } }: ScreenProps<'UpdateWaitingBook'>) {
  return <ReportEditor key={params?.id} {...params} />;
}

function ReportEditor({ id, isEdit }: NonNullable<Routes['UpdateWaitingBook']>) {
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
  const source = isEdit ? opened : found;
  const sheet = isEdit ? report && linesOf(report) : found.data;
  const form = { ...chosen, ...(sheet?.target && formOf(sheet.target)) };
  const isUpdate = isEdit || !!sheet?.target;

  function change(part: ReportForm) {
    if ('routing_road_id' in part) setTyped({});
    setChanges({ ...(sheet?.target ? form : changes), ...part });
  }

  const make = useMake(newLoadReport);
  const loadRows = (sheet?.lines ?? []).map(({ warehouse }, index) => ({
    label: warehouse?.warehouse_name ?? '',
    value: (now: Typed) => `${amountText(now[keyOf(sheet!.lines, index)])} kg`,
  }));
  const loads = useChange<Typed>({
    async read() {
      const now = isEdit ? linesOf((await opened.current())!.data) : await found.current();
      return now?.target && loadsOf(now);
    },
    rows: loadRows,
  });
  /** A colleague may have reported for the same choice meanwhile: that report is taken up, or its goods would count twice. */
  const choice = useChange<ReportLines>({
    read: found.current,
    restsOn: ({ target }) => target?.id,
    rows: [
      { label: 'Người báo', value: ({ target }) => target?.created_by },
      ...loadRows.map(({ label, value }) => ({ label, value: (now: ReportLines) => value(loadsOf(now)) })),
    ],
  });
  const [save, isSaving] = useAction(async ({ leave }) => {
    const fault = !isEdit && faultOf(form, isSpecial, expiry);
    if (fault) return showErrorMessage(fault);
    if (source.isLoading) return;
    if (!sheet || source.error) return void source.reload();

    if (sheet.target) {
      const { id: reportId } = sheet.target;
      const bodyFor = (now: Typed) => ({ to_warehouses: receiversOf(sheet, now) });
      await loads.change(
        updateTransportBookingAPI,
        (now) => [reportId, bodyFor(now)],
        loadsOf(sheet),
        loadsOf(sheet, typed),
      );
      showSuccessMessage('Cập nhật thành công');
      return leave(() => leaveFor('WaitingBookManagement'));
    }
    const body: NewLoadReport = {
      routing_group_id: form.routing_group_id,
      routing_road_id: form.routing_road_id!,
      vehicle_group_id: form.vehicle_group_id!,
      wh_from_id: form.wh_from_id!,
      wh_from_code: form.wh_from_code ?? report?.warehouse?.warehouse_code,
      wh_from_name: form.wh_from_name,
      to_warehouses: receiversOf(sheet, typed),
      ...(isSpecial ? { type: 2, expiration_time: expiry! } : { type: 1 }),
    };
    await choice
      .make(make, sheet, () => [body])
      .catch(async (error) => {
        // If somebody has opened a report meanwhile, it is loaded, and what was typed goes into it.
        if (error instanceof Refusal) await found.reload();
        throw error;
      });
    showSuccessMessage('Tạo mới thành công');
    change(noRoad);
  });

  return (
    <FormScreen
      title={isUpdate ? 'Cập nhật báo tải' : 'Tạo báo tải'}
      background={ColorPalette.background}
      busy={source.isLoading || isSaving}
      footerBackground={navy}
      footer={<ActionButton title={isUpdate ? 'Cập nhật' : 'Hoàn tất'} onPress={save} />}
    >
      <Section title="Thông tin báo tải">
        <ReportFields form={form} groups={groups} editable={!isEdit} change={change} />
        <LabelledCheckbox
          label="Báo tải đặc biệt"
          checked={isSpecial}
          onPress={isEdit ? undefined : () => setValidity({ expiry, isSpecial: !isSpecial })}
        />
        {isSpecial && (
          <ExpiryField expiry={expiry} editable={!isEdit} onPick={(at) => setValidity({ isSpecial, expiry: at })} />
        )}
      </Section>
      <Section title="Danh sách báo tải">
        <LineFields lines={sheet?.lines ?? []} typed={typed} onType={setTyped} />
        {source.askAgain && <NoAnswerView onRetry={source.askAgain} />}
      </Section>
    </FormScreen>
  );
}
