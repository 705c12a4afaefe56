/*
 * Collects a branch, a warehouse and two times, and hands them over as a new stop. The form keeps
 * what is being entered, while the sheet around it decides whether a submission is complete and
 * whether missing fields are marked. A complete stop is passed on before the sheet closes. The
 * time fields hold no state and can serve other forms.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { PlaceOfDraft } from '@/api/transport/bookingDrafts';
import type { Org } from '@/api/transport/masterData';
import type { Warehouse } from '@/api/transport/roads';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton } from '../shared/ActionButton';
import { BranchField } from '../shared/BranchField';
import { BranchWarehouseField } from '../shared/BranchWarehouseField';
import { warehouseLabel } from '../shared/loads';
import { MomentField } from '../shared/MomentField';
import { Line } from '../shared/Section';
import { arrivalAt, departureAt, passingAt, timeFault, type StopTimes } from './schedule';

/**
 * The stop's place in the order is left to whoever receives it.
 */
type NewPlace = Omit<PlaceOfDraft, 'seq_no'>;
type Props = { visible: boolean; onAdd: (place: NewPlace) => void; onClose: () => void };

/** Adds a warehouse that the booking does not hold. What was missing stays marked until a stop is added. */
export function AddPlaceSheet({ visible, onAdd, onClose }: Props) {
  const [showsErrors, setShowsErrors] = useState(false);

  // Called without a place when no warehouse is chosen. The same line therefore sets the marks on
  // a failed attempt and removes them on a good one.
  function addWhIncurred(place?: NewPlace) {
    setShowsErrors(!place);
    if (!place) return showErrorMessage('Vui lòng nhập đầy đủ thông tin');
    onAdd(place);
    onClose();
  }

  return (
    <ModalListLocation visible={visible} title="Thêm điểm dừng" onClose={onClose} style={styles.form}>
      <PlaceForm showsErrors={showsErrors} onSubmit={addWhIncurred} />
    </ModalListLocation>
  );
}

function PlaceForm({ showsErrors, onSubmit }: { showsErrors: boolean; onSubmit: (place?: NewPlace) => void }) {
  // Branch and warehouse share one state, so picking a branch replaces both and a warehouse of the
  // former branch cannot stay behind.
  const [{ org, warehouse }, setWhere] = useState<{ org?: Org; warehouse?: Warehouse }>({});
  // Passed as a function, so the current time is taken once, when the form mounts, and not on each
  // render.
  const [times, setTimes] = useState<StopTimes>(() => passingAt(new Date()));

  return (
    <>
      <BranchField org={org} onPick={(picked) => setWhere({ org: picked })} isError={showsErrors && !org} />
      <BranchWarehouseField
        label="Kho"
        title="Chọn điểm dừng"
        org_code={org?.value}
        value={warehouseLabel(warehouse)}
        chosenId={warehouse?.id}
        onPick={(picked) => setWhere({ org, warehouse: picked })}
        isError={showsErrors && !warehouse}
      />
      <StopTimeFields times={times} onChange={(changes) => setTimes({ ...times, ...changes })} />
      <Line>
        <ActionButton
          title="Thêm điểm dừng"
          icon="plus"
          onPress={() => onSubmit(warehouse && { ...placeAt(warehouse), ...times })}
        />
      </Line>
    </>
  );
}

/**
 * Builds a stop from the warehouse alone: nothing is received or delivered there yet, and the
 * address parts are null. The id is given both on the stop and inside `warehouses`.
 */
const placeAt = ({ id: warehouse_id, warehouse_code, warehouse_name }: Warehouse) => ({
  warehouses: { warehouse_id, warehouse_code, warehouse_name },
  warehouse_id,
  warehouse_name,
  receive_amt: 0,
  deliver_amt: 0,
  address: null,
  province: null,
  district: null,
  ward: null,
});

/**
 * Reports only the changed times; the caller merges them into its own and passes the result back
 * in.
 */
export function StopTimeFields({ times, onChange }: { times: StopTimes; onChange: (changes: StopTimes) => void }) {
  // A change is weighed against the current times first. With a fault only the message appears and
  // the caller is not told, so the fields keep their former values.
  function pick(changes: StopTimes) {
    const fault = timeFault(times, changes);
    if (fault) showErrorMessage(fault);
    else onChange(changes);
  }

  return (
    <>
      <MomentField label="TG đến kho" value={times.checkin_expected} onPick={(at) => pick(arrivalAt(at))} />
      <MomentField label="TG rời kho" value={times.checkout_expected} onPick={(at) => pick(departureAt(at))} />
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: 10, padding: 16, paddingTop: 8 } });
