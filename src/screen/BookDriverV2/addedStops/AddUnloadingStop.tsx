/*
 * Offers a button that opens a sheet for choosing a warehouse and the stop it goes behind, then
 * sends both as a new stop of the trip. The draft lives in `useStopForm`, so the fields, the save
 * action and the closing all work on one form. Opening fills in the branch, saving checks the
 * draft before it sends, and a successful save closes the sheet before it calls `onAdded`.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { useAction } from '@/components/data/useAction';
import { fixed } from '@/components/data/useOptions';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { PickField } from '@/components/sheets/PickField';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FormSheet } from '../running/FormSheet';
import { ActionButton, ButtonsRow } from '../shared/ActionButton';
import { searchHint } from '../shared/loads';
import { incomplete, placeOf } from './stopDraft';
import { WarehouseFields } from './StopFields';
import { useAddStop, useStopForm } from './useStopForm';
import { newUnloadingStop } from './records';

type Props = { tripId: Id; /** Those still ahead. */ stops: TripStop[]; onAdded: () => void };

const titles = { branch: 'Chọn chi nhánh ', type: 'Chọn loại kho', warehouse: 'Chọn kho' };

/** Adds a warehouse to an inner trip, for goods that none of its stops suits. */
export function AddUnloadingStop({ tripId, stops, onAdded }: Props) {
  const user = useUser('Driver');
  const stop = useStopForm();
  const add = useAddStop(newUnloadingStop, stop);
  const [isOpen, setOpen] = useState(false);
  const { form, change } = stop;

  function open() {
    // Runs at each opening, so the list of warehouses starts from the driver's own branch. Without
    // an org code both branch fields become empty texts, which is how this form marks a cleared
    // field.
    if (user?.org_code) stop.narrow({ org_code: user.org_code, org_name: user.org_name });
    else change({ org_code: '', org_name: '' });
    setOpen(true);
  }

  function close() {
    setOpen(false);
    stop.reset();
  }

  const [save, isSaving] = useAction(async () => {
    // Errors are marked only when this save is about to be refused; with a warehouse chosen the
    // mark is taken back. The position is not demanded here, so a draft without `seq_no_after` is
    // sent as well.
    stop.setTried(!form.warehouse_id);
    if (!form.warehouse_id) return showErrorMessage(incomplete);
    // The spread order matters: the fixed fields come after the form and win over whatever it
    // holds. If this call rejects, nothing below runs, so the sheet stays open with its draft.
    await add({
      ...form,
      ...placeOf(1, form),
      delivery_type: 1,
      is_incurred: 1,
      transport_trip_id: tripId,
    });
    showSuccessMessage('Thêm mới thành công');
    close();
    onAdded();
  });

  return (
    <>
      <ButtonsRow>
        <ActionButton title="Thêm điểm khác" icon="plus" tone="quiet" onPress={open} />
      </ButtonsRow>
      <FormSheet
        visible={isOpen}
        title="Thêm điểm dừng"
        onClose={close}
        buttons={<ActionButton title="Lưu" icon="content-save" onPress={save} />}
      >
        <WarehouseFields stop={stop} titles={titles} isAll />
        <PickField
          label="Vị trí (Phía trước kho)"
          title="Chọn điểm dừng "
          search={searchHint}
          value={form.seq_no_after_name}
          isError={stop.isTried && !form.warehouse_id}
          options={fixed(stops)}
          textOf={({ warehouse_name }) => warehouse_name ?? ''}
          isChosen={({ seq_no }) => seq_no === form.seq_no_after}
          onPick={(one) => stop.follow(one, { seq_no_after: one.seq_no, seq_no_after_name: one.warehouse_name })}
          onClear={() => change({ seq_no_after: '', seq_no_after_name: '' })}
        />
      </FormSheet>
      <LoadingOverlay isLoading={isSaving} />
    </>
  );
}
