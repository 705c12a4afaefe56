/*
 * Offers to report a problem on a trip or, while one is open, to end it. The run tells which of
 * the two applies, and it also carries out the report. The sheet keeps its entries under the
 * trip's id, and clears them only after the report has gone through.
 */
import { useState } from 'react';

import { getListReason } from '@/api/transport/tripProblems';
import { useKeptForm } from '@/components/data/useKeptForm';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PickField } from '@/components/sheets/PickField';
import { useUser } from '@/store/users';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton } from '../shared/ActionButton';
import { PhotoStrip } from '../shared/PhotoStrip';
import { FormSheet } from './FormSheet';
import { missingIn, otherReason, useReportProblem, type ProblemForm } from './problem';
import type { Run } from './useTrip';

/**
 * The flag removes the choice of a reason and leaves only the text field.
 */
type Props = { run: Run; isInner?: boolean };

/** Reports what holds the trip up, or ends it. */
export function ProblemButton({ run, isInner }: Props) {
  const [isOpen, setOpen] = useState(false);
  // State is set during rendering, which React allows for a component's own state; the condition
  // is false on the next pass, so it does not loop. Without it the sheet would open again by
  // itself once the problem is ended.
  if (run.problem && isOpen) setOpen(false);

  return run.problem ? (
    <ActionButton title=" Kết thúc sự cố" icon="alert-octagon-outline" tone="danger" onPress={() => run.endProblem()} />
  ) : (
    <>
      <ActionButton title=" Sự cố" icon="alert-outline" tone="danger" onPress={() => setOpen(true)} />
      <ProblemSheet run={run} isInner={isInner} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

/** On an inner trip the reason is always in the driver's own words. */
function ProblemSheet({ run, isInner = false, ...sheet }: Props & { visible: boolean; onClose: () => void }) {
  const reportProblem = useReportProblem(run, { isInner, org_code: useUser('Driver')?.org_code });
  // An inner trip passes no arguments, since it has no list of reasons to choose from.
  const reasons = useOptions(getListReason, isInner ? undefined : [{ reason_type_code: 'RT007' }], ({ data }) =>
    data?.data?.map((one) => ({ value: one.reason_code, name: one.reason_name })),
  );
  // On an inner trip the reason is preset to the 'other' one. The picker is hidden there, and the
  // text field appears only for that value. On other trips nothing is chosen at first.
  const empty = { value: isInner ? otherReason.value : undefined, img: [] };
  // The trip's id is in the name, so what was typed for one trip does not turn up on another.
  const [form, change, setForm] = useKeptForm<ProblemForm>(`Driver problem of ${run.id}`, empty);

  function report() {
    // Checked before the run is involved, so an incomplete form only shows a message and the sheet
    // stays open.
    const missing = missingIn(form);
    if (missing) return showErrorMessage(missing);
    // The form is emptied and the sheet closed only after the report has been awaited. If it
    // throws, both lines are skipped and the reason and photos are still there for another try.
    void run.act(async () => {
      await reportProblem(form);
      setForm(empty);
      sheet.onClose();
    });
  }

  return (
    <FormSheet {...sheet} title="Lý do sự cố" buttons={<ActionButton title="Bắt đầu" tone="alert" onPress={report} />}>
      {!isInner && (
        <PickField
          label="Loại sự cố"
          search="Nhập để tìm kiếm"
          value={form.note}
          options={{ ...reasons, items: [...reasons.items, otherReason] }}
          textOf={({ name }) => name}
          isChosen={({ value }) => value === form.value}
          onPick={({ value, name }) => change({ value, note: name })}
        />
      )}
      {form.value === otherReason.value && (
        <OutlinedTextField
          label="Nhập lý do sự cố"
          placeholder="Nhập lý do sự cố"
          numberOfLines={5}
          value={form.noteOther}
          onChangeText={(noteOther) => change({ noteOther })}
        />
      )}
      <PhotoStrip
        title="Ảnh chụp sự cố"
        photos={form.img}
        onAdd={(photo) => change({ img: [...form.img, photo] })}
        onRemove={(index) => change({ img: form.img.filter((_, place) => place !== index) })}
      />
    </FormSheet>
  );
}
