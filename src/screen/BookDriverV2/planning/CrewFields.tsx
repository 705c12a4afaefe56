/*
 * Lets the user choose the vehicle of a trip, its trailer where one is needed, and its drivers.
 * Values are read from the trip form's draft. Trailer and support driver are written straight into
 * it, while vehicle and main driver go through the form's check, which may first raise a warning.
 * That warning is shown here too, and accepting or dismissing it goes back to the check.
 */
import { useState } from 'react';

import { getDriverListAPI } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { getRomoocAPI, getVehicleAPI } from '@/api/transport/vehicles';
import { useOptions } from '@/components/data/useOptions';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { OptionList } from '@/components/sheets/OptionList';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { searchHint } from '../shared/loads';
import { driversOf } from '../shared/crew';
import { userText } from '../shared/people';
import { needsTrailer, subDriver } from './tripDraft';
import type { TripForm } from './useTripDraft';

type Props = { form: TripForm; editable?: boolean; isDriverLocked?: boolean };

const noPlate = 'Bạn chưa nhập biển số xe';

/** The vehicle of a trip, its trailer and its drivers. */
export function CrewFields({ form, editable = true, isDriverLocked }: Props) {
  const { kind, draft, change, check, showsErrors } = form;
  const drivers = useOptions(getDriverListAPI, [{ org_code: draft.org_code }], rowsIn);
  // Only a regular trip passes a filter. For the other kinds it is undefined, so they have no
  // trailer query.
  const trailers = useOptions(getRomoocAPI, kind === 'regular' ? [{ group_id: 3, status: 'A' }] : undefined, rowsIn, {
    warns: true,
  });
  // Both driver fields share this one list, so it is set up once and spread into each.
  const driverList = { title: 'Chọn tài xế', search: searchHint, options: drivers };

  // The main driver is picked through the check because a vehicle may belong to somebody else, and
  // the choice can change who drives it. The support driver has no such effect and goes directly
  // into the draft. The driver lock covers the main driver only; the support driver stays open to
  // choice as long as the form is editable.
  return (
    <>
      <VehicleField form={form} editable={editable} />
      {needsTrailer(draft, kind) && (
        <PickField
          label="Romooc"
          title="Chọn romooc"
          search={searchHint}
          empty={noPlate}
          value={draft.romooc_number ?? ''}
          options={trailers}
          textOf={(trailer) => trailer.license_plate_short}
          isChosen={({ id }) => id === draft.romooc_id}
          onPick={({ id, license_plate_short }) => change({ romooc_id: id, romooc_number: license_plate_short })}
          onClear={() => change({ romooc_id: '', romooc_number: '' })}
          editable={editable}
          isError={showsErrors && !draft.romooc_id}
        />
      )}
      <PickField
        {...driverList}
        label="Tài xế chính"
        value={userText({ profile: { user_code: draft.user_code, full_name: draft.user_name } })}
        textOf={(driver) => userText(driver)}
        isChosen={({ id }) => id === draft.user_id}
        onPick={check.pickMainDriver}
        onClear={() => change({ user_id: null, user_code: '', user_name: '' })}
        editable={editable && !isDriverLocked}
        isError={showsErrors && !draft.user_id}
      />
      {kind !== 'incurred' && (
        <PickField
          {...driverList}
          label="Tài xế phụ"
          value={userText({ profile: { user_code: draft.sub_user_code, full_name: draft.sub_user_name } })}
          textOf={(driver) => userText(driver)}
          isChosen={({ id }) => id === draft.sub_user_id}
          onPick={(driver) => change(subDriver(driver))}
          onClear={() => change({ sub_user_id: '', sub_user_code: '', sub_user_name: '' })}
          editable={editable}
        />
      )}
      <WarningSheet {...check} />
    </>
  );
}

/** The service searches, from the third character on. What was typed outlasts a pick, but not a way back. */
function VehicleField({ form: { kind, draft, change, check, showsErrors }, editable }: Props) {
  // The text in the search box is kept apart from the plate that is searched for. Typing "51R"
  // searches, and going back to "51" changes the box but leaves the search at "51R", since two
  // characters are too few.
  const [typed, setTyped] = useState('');
  const [plate, setPlate] = useState('');
  // No filter is passed until a long enough text has been typed, as the full list of vehicles is
  // not offered.
  const vehicles = useOptions(
    getVehicleAPI,
    plate ? [{ org_code: draft.org_code, search_vehile_number: plate, status: 'A' }] : undefined,
    rowsIn,
  );

  // The clear button exists only while the draft has a vehicle id. Clearing takes away the id and
  // the plate together, so that the field does not name a vehicle the draft no longer has.
  return (
    <SheetField
      label="Biển số xe"
      value={draft.license_plate_short}
      onClear={draft.vehicle_id ? () => change({ vehicle_id: '', license_plate_short: '' }) : undefined}
      editable={editable}
      isError={showsErrors && !draft.vehicle_id}
    >
      {({ visible, onClose }) => (
        <OptionList
          visible={visible}
          title="Chọn biển số xe"
          search="Nhập biển số xe"
          searchState={[typed, setTyped]}
          onSearch={(text) => text.length > 2 && setPlate(text)}
          empty={noPlate}
          options={vehicles}
          textOf={(vehicle) => vehicle.license_plate_short ?? ''}
          isChosen={({ id }) => id === draft.vehicle_id}
          staysOpen
          onPick={({ id }) => {
            // This closes the sheet without touching the typed text, which is how the text
            // outlasts a pick.
            onClose();
            // Only the id is handed over, and the draft is not changed here: the check decides
            // whether the vehicle is taken. Its promise is deliberately not awaited, as the sheet
            // is already closed.
            void check.pickVehicle(id);
          }}
          onClose={() => {
            // Leaving without a pick empties the box. The plate last searched for is kept, so its
            // query stays the same.
            onClose();
            setTyped('');
          }}
        />
      )}
    </SheetField>
  );
}

/**
 * Asks for consent before a vehicle that is not free is used. A warning with a main driver names
 * that driver; one without is worded as a vehicle that is on a trip. Consent passes the whole
 * warning back to the check, and closing the sheet dismisses it.
 */
function WarningSheet({ warning, accept, dismiss }: TripForm['check']) {
  if (!warning) return null;
  const { main } = driversOf(warning);
  const plate = warning.license_plate_short ?? '';

  return (
    <ModalNoti
      visible
      modalType="confirm"
      iconName={main ? 'account-switch' : 'truck-fast'}
      title={
        main
          ? `Xe ${plate} đang được gắn cho tài xế ${userText(main)}. Bạn có chắc muốn sử dụng xe này`
          : `Xe ${plate} đang có chuyến. Vui lòng chọn xe khác hoặc xác nhận với điều phối!`
      }
      confirmText="Đồng ý"
      onConfirm={() => accept(warning)}
      onClose={dismiss}
    />
  );
}
