/*
 * Lets the user put together a booking from an origin warehouse and a list of stops, and sends it
 * as one record. The origin comes from useOrigin; the stops live in places, which the sheet
 * appends to, the sorting replaces and the confirmed deletion filters. Nothing is sent until
 * onFinish has found both a warehouse and a stop. Then it makes the booking, reports success and
 * leaves for the list.
 */
import { useState } from 'react';

import type { EnteredPlace } from '@/api/transport/bookingDrafts';
import type { Org } from '@/api/transport/masterData';
import { getWarehouses, type Warehouse } from '@/api/transport/roads';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { ColorPalette } from '@/constants/tokens';
import { leaveFor } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { BranchField } from '../shared/BranchField';
import { BranchWarehouseField } from '../shared/BranchWarehouseField';
import { CardButton } from '../shared/CardButton';
import { warehouseLabel } from '../shared/loads';
import { Section, Line } from '../shared/Section';
import { SortStops } from '../shared/SortStops';
import { areaText } from './enteredPlace';
import { PlaceBlock } from './PlaceBlock';
import { PlaceSheet } from './PlaceSheet';
import { newBooking } from './records';

/**
 * The warehouse is absent between the pick of a branch and the pick of a warehouse in it.
 */
type Origin = { org?: Org; warehouse?: Warehouse };

/** Until the user picks another, the goods are reported by the first warehouse of their own branch. */
function useOrigin() {
  // Without a user, org_code is undefined, and the form starts with no origin at all.
  const { org_code, org_name = '' } = useUser('Driver') ?? {};
  const own = useLoad(getWarehouses, org_code ? [{ org_code, isdefault: true, status: 'A' }] : undefined, {
    asksOnReturn: false,
  });
  const [picked, pick] = useState<Origin>();
  // The warehouse stays undefined while the load runs, and also when the branch has no matching
  // one.
  const preset: Origin = org_code
    ? { org: { value: org_code, name: org_name }, warehouse: own.data?.data?.data?.[0] }
    : {};
  // A pick replaces the preset as a whole, not field by field. Picking a branch sets just the org,
  // so the user's own warehouse does not linger beside a foreign branch; picking a warehouse
  // therefore has to pass the present org along.
  return { ...(picked ?? preset), pick, isLoading: own.isLoading };
}

/** Raises a booking outside the plan. */
export default function UpdateWaitingBookIncurred() {
  const { org, warehouse, pick, isLoading } = useOrigin();
  const [places, setPlaces] = useState<EnteredPlace[]>([]);
  const [isAdding, setAdding] = useState(false);
  // Holds the stop object itself: its presence opens the dialog, and remove() finds the stop by
  // it.
  const [toDelete, setToDelete] = useState<EnteredPlace>();

  const make = useMake(newBooking);
  const [onFinish, isSaving] = useAction(async ({ leave }) => {
    // Picking another branch clears the warehouse, so this check also catches a form that started
    // with a preset one.
    if (!org || !warehouse) return showErrorMessage('Vui lòng chọn kho báo tải !!!');
    if (!places.length) return showErrorMessage('Vui lòng thêm tối thiểu 1 điểm dừng !!!');
    const body = {
      detailData: places,
      org_code: org.value,
      org_name: org.name,
      from_wh_id: warehouse.id,
      from_wh_name: warehouse.warehouse_name,
    };
    // The body is wrapped because make takes a list of arguments. If it throws, the two steps
    // below are skipped, and the screen stays open with its stops.
    await make([body]);
    showSuccessMessage('Tạo mới thành công');
    leave(() => leaveFor('WaitingBookIncurred'));
  });

  function remove() {
    // Compares by reference, so of two stops with equal contents just the chosen one goes.
    setPlaces(places.filter((place) => place !== toDelete));
    setToDelete(undefined);
  }

  // The sorted list that comes back becomes the new state as it is, and its order is the order in
  // which the stops are sent.
  const sorting = (
    <SortStops stops={places} nameOf={(one) => one.to_wh_name} timeOf={(one) => one.expected_at} onSort={setPlaces} />
  );

  return (
    <FormScreen
      title="Tạo báo tải"
      background={ColorPalette.background}
      busy={isLoading || isSaving}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check-bold" onPress={onFinish} />}
    >
      <Section title="Thông tin báo tải">
        <BranchField isAll org={org} onPick={(picked) => pick({ org: picked })} />
        <BranchWarehouseField
          label="Kho báo tải"
          title="Chọn kho báo tải"
          org_code={org?.value}
          value={warehouseLabel(warehouse)}
          chosenId={warehouse?.id}
          onPick={(picked) => pick({ org, warehouse: picked })}
        />
      </Section>
      <Section title="Lộ trình" right={sorting}>
        {places.map((place, index) => (
          <PlaceBlock
            key={index}
            position={index + 1}
            title={place.to_wh_id ? place.wh_to_name : place.address}
            area={place.to_wh_id ? undefined : areaText(place)}
            place={place}
          >
            <CardButton kind="remove" of={place.to_wh_name} onPress={() => setToDelete(place)} />
          </PlaceBlock>
        ))}
        <Line>
          <ActionButton title="Thêm điểm dừng" icon="plus" tone="dashed" onPress={() => setAdding(true)} />
        </Line>
      </Section>
      <PlaceSheet
        visible={isAdding}
        originId={warehouse?.id}
        onAdd={(place) => setPlaces([...places, { ...place, sequen_no: places.length + 1 }])}
        onClose={() => setAdding(false)}
      />
      <ModalNoti
        visible={!!toDelete}
        modalType="confirm"
        iconName="alert-circle-outline"
        title="Bạn có chắc muốn xoá điểm này"
        confirmText="Đồng ý"
        onConfirm={remove}
        onClose={() => setToDelete(undefined)}
      />
    </FormScreen>
  );
}
