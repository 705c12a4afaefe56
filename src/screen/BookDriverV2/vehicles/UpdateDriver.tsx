/*
 * Holds the form that makes a vehicle or changes a stored one. The fields shown are the stored
 * record with the user's edits laid over it, and the edits and document changes live together in a
 * kept draft. Finishing runs the checks first, then either creates the vehicle or updates it in
 * two steps, the vehicle with its documents and then its drivers. An update works against the
 * record as last read, held in a ref, so that changes made elsewhere meanwhile are taken into
 * account.
 */
import { useEffect, useRef, useState } from 'react';

import { addDriverInVehicleAPI, getVehiclesId, updateVehicleAPI, type VehicleRecord } from '@/api/transport/vehicles';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { shows, useChange } from '@/components/data/useChange';
import { useKeptForm } from '@/components/data/useKeptForm';
import { useLoad } from '@/components/data/useLoad';
import { FormScreen } from '@/components/screen/FormScreen';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { localize } from '@/utils/localize';
import { failureText, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { AskAgain } from '../shared/AskAgain';
import { draftOfChange } from '../shared/draftOfChange';
import { documentParts, noChanges, unsent } from './documents';
import { DocumentsBox } from './DocumentsBox';
import { DueDates } from './DueDates';
import { newVehicle } from './records';
import { vehicleFields } from './vehicleFields';
import {
  bodyOf,
  driversIn,
  formOf,
  hasOneDriverTwice,
  isIncomplete,
  remainingCrew,
  type VehicleForm,
} from './vehicleForm';
import { VehicleFormBoxes } from './VehicleFormBoxes';

const updates = FEATURES.FLEET_MANAGEMENT__VEHICLE__UPDATE;
const nothingYet = { edits: {} as VehicleForm, documents: noChanges };
const noId = 'Không tồn tại mã xe. Vui lòng kiểm tra lại!';

/** A new vehicle, or the changes to one. */
export default function UpdateDriver({ route: { params } }: ScreenProps<'UpdateDriver'>) {
  // The key remounts the form when the id changes, so that marks, refs and other state of one
  // vehicle don't reach the next. Without params nothing is spread, which means a new vehicle.
  return <Form key={params?.id} {...params} />;
}

function Form({ id, isEdit }: NonNullable<Routes['UpdateDriver']>) {
  const { has, check } = useRights();
  // Only an edit with an id has arguments to load with; a new vehicle passes undefined.
  const stored = useLoad(getVehiclesId, isEdit && id ? [id] : undefined, { asksOnReturn: false });
  const vehicle = stored.data?.data;
  const draft = isEdit ? draftOfChange('vehicle', vehicle) : 'Driver new vehicle';
  const [{ edits, documents }, change] = useKeptForm(draft, nothingYet);
  const [marksEmpty, setMarksEmpty] = useState(false);
  // Edits come last and win, while untouched fields follow the record whenever it is loaded again.
  const form = { ...formOf(vehicle), ...edits };
  // An edit stays locked until the record has arrived, even for a user with the right.
  const editable = !isEdit || (has(updates) && !!vehicle);

  const lacksId = isEdit && !id;
  useEffect(() => {
    if (lacksId) showErrorMessage(noId);
  }, [lacksId]);

  // For an edit the draft is dropped only after the reload has succeeded, so a failed one costs
  // the user nothing. A new vehicle has nothing to reload and is emptied at once.
  async function startAnew() {
    if (lacksId) return showErrorMessage(noId);
    if (isEdit && !(await stored.reload())) return;
    change(nothingYet);
  }

  /** The vehicle as it was read last: its documents and drivers are no plain fields. */
  const newest = useRef<VehicleRecord>(undefined);
  // Each read also puts the raw record into `newest`, since `isStored` and `update` need its
  // documents and drivers, which the form values don't carry.
  const changes = useChange<VehicleForm>({
    read: async () => formOf((newest.current = (await stored.current())?.data)),
    rows: Object.values(vehicleFields).flatMap((lines) =>
      lines.flatMap((line) =>
        typeof line === 'string' ? [] : line.map(({ label, name }) => ({ label, value: (one) => one[name] })),
      ),
    ),
    // The change counts as stored only when no document is left to add or remove and the fields
    // agree as well.
    isStored(now, edited) {
      const due = unsent(documents, newest.current?.imgs);
      const hasPhotos = due.added.length + due.removed.length === 0;
      return hasPhotos && shows(now, edited, 'gps_code'); // which no vehicle tells
    },
  });

  // The drivers have a call of their own, sent after the vehicle's. If the first call throws, the
  // second is not made.
  async function update(shown: VehicleRecord) {
    const bodyFor = (now: VehicleForm) => {
      const vehicle = newest.current ?? shown;
      return { ...bodyOf(now, vehicle), ...documentParts(unsent(documents, vehicle.imgs), false) };
    };
    // Noted before sending, because a lost answer may leave the photos stored. If the user then
    // drops one from `added`, `tried` still marks the stored copy as this form's, and `unsent`
    // lists it for removal on the next try.
    change({ documents: { ...documents, tried: [...documents.tried, ...documents.added] } });
    await changes.change(updateVehicleAPI, (now) => [shown.id, bodyFor(now)], formOf(shown), form);
    const now = newest.current ?? shown;
    // The edits are laid over the newest record here, not over the one shown, so a driver the user
    // hasn't touched stays as the service now has them.
    const crew = remainingCrew({ ...formOf(now), ...edits }, now);
    const crewIn = (form: VehicleForm) => ({ vehicle_id: shown.id, ...driversIn(form) });
    if (crew) await changes.change(addDriverInVehicleAPI, (form) => [crewIn(form)], formOf(now), crew);
  }

  const create = useMake(newVehicle);
  const [finish, isSending] = useAction(async ({ leave }) => {
    // This must come before the choice between `update` and `create` below: an edit whose record
    // never loaded would otherwise be created as a second vehicle.
    if (isEdit && !vehicle) return showErrorMessage(lacksId ? noId : 'Chưa tải được thông tin xe. Vui lòng làm mới.');
    if (isIncomplete(form)) {
      setMarksEmpty(true);
      return showErrorMessage('Vui lòng nhập đầy đủ thông tin!');
    }
    if (hasOneDriverTwice(form)) {
      return showErrorMessage('Tài xế chính và tài xế phụ không được trùng nhau! Vui lòng kiểm tra lại!');
    }
    // The button is there even when the fields are locked, so the right is checked again before
    // sending.
    if (isEdit && !check(updates)) return;

    setMarksEmpty(false);
    const storing = vehicle ? update(vehicle) : create([{ ...bodyOf(form), ...documentParts(documents, true) }]);
    // Throwing again, rather than just showing the text, skips the success message and `leave`, so
    // the form stays open with its draft.
    await storing.catch((error: unknown) => {
      throw new Refusal(failureText(error, '') || 'Lỗi hệ thống');
    });
    showSuccessMessage(isEdit ? 'Cập nhật thành công' : 'Tạo mới thành công');
    leave();
  });

  // Field changes are merged into the earlier edits, whereas the documents are replaced as a
  // whole. The dates aren't edited here: each pencil opens the same other screen with the
  // vehicle's id, whichever field was pressed.
  return (
    <FormScreen
      title={isEdit ? localize('chitietxe') : 'Thêm mới xe'}
      busy={stored.isLoading || isSending}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Làm mới" icon="cached" tone="quiet" onPress={startAnew} />
          <ActionButton title={isEdit ? 'Cập nhật' : 'Hoàn tất'} icon="check-bold" onPress={() => finish()} />
        </>
      }
    >
      <AskAgain retry={stored.retry} hasRecord={!!vehicle} />
      {isEdit && (
        <DueDates vehicle={vehicle} onEdit={editable ? () => navigate('InComingDriverV2', { id }) : undefined} />
      )}
      <VehicleFormBoxes
        {...{ form, editable, marksEmpty }}
        onChange={(changes) => change((old) => ({ edits: { ...old.edits, ...changes } }))}
      />
      <DocumentsBox
        stored={vehicle?.imgs}
        changes={documents}
        canAdd={editable}
        onChange={(documents) => change({ documents })}
      />
    </FormScreen>
  );
}
