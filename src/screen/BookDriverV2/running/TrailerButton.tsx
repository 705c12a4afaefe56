/*
 * Opens a sheet to pick a trailer and sends the pick through useChange. The trip copied at the
 * press is both the base of the change and the sign that the sheet is open, so clearing it closes
 * the sheet. The change runs inside run.act and throws when it cannot go ahead.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { changeTrailer, getTransportTripsByID, type TransportTripRecord } from '@/api/transport/trips';
import { getRomoocAPI } from '@/api/transport/vehicles';
import { useChange } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';
import { showSuccessMessage } from '@/utils/messages';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { ActionButton } from '../shared/ActionButton';
import { FormSheet } from './FormSheet';
import type { Run } from './useTrip';

const missing = 'Bạn chưa nhập biển số xe';

/** Gives the trip another trailer. */
export function TrailerButton({ run }: { run: Run }) {
  /** The trip as it was when it was asked about: beneath the sheet it may load anew. */
  const [trip, setTrip] = useState<TransportTripRecord>();
  // Undefined until the driver picks; until then the trip's own trailer counts as chosen.
  const [pickedId, setPickedId] = useState<Id>();
  const trailers = useOptions(getRomoocAPI, [{ group_id: 3, status: 'A' }], rowsIn, { warns: true });
  // Ids are compared as text, so 401 and '401' match. A pick wins over the trailer the trip came
  // with.
  const chosen = trailers.items.find(({ id }) => String(id) === String(pickedId ?? trip?.romooc_id));

  // Here read fetches the trip as stored now, and show puts a newer one in place of the sheet's
  // copy.
  const changes = useChange<TransportTripRecord>({
    read: async ({ id }) => (await getTransportTripsByID(id)).data,
    show: setTrip,
    rows: [{ label: 'Romooc', value: (trip) => trip.romooc_number }],
  });

  async function change() {
    // Without the list the trip's own trailer is not known either, and would be taken off.
    if (trailers.isLoading || trailers.error) throw trailers.error ?? new NoAnswer({});
    // Nothing is chosen when the trip has no trailer and none was picked, or when the id is not in
    // the list.
    if (!chosen || !trip) throw new Refusal(missing);
    // Without a pick this is undefined, which spreads to an empty object, so pressing the button
    // on an untouched sheet submits no trailer fields as edited.
    const picked = pickedId && { romooc_id: chosen.id, romooc_number: chosen.license_plate_short };
    await changes.change(
      changeTrailer,
      ({ id, romooc_id, romooc_number }) => [id, { romooc_id, romooc_number }],
      trip,
      { ...picked },
    );
    // Reached only once the change has resolved; a throw before this leaves the sheet open with
    // its pick.
    showSuccessMessage('Thay đổi romooc thành công');
    setTrip(undefined);
  }

  return (
    <>
      <ActionButton title="Đổi Romooc" icon="sync" onPress={() => setTrip(run.trip)} />
      <FormSheet
        visible={!!trip}
        title="Thay đổi Romooc"
        onClose={() => setTrip(undefined)}
        buttons={<ActionButton title="Thay đổi" onPress={() => run.act(change)} />}
      >
        <PickField
          label="Romooc"
          search="Nhập để tìm kiếm"
          empty={missing}
          value={chosen?.license_plate_short}
          options={trailers}
          textOf={(trailer) => trailer.license_plate_short}
          isChosen={(trailer) => trailer === chosen}
          onPick={({ id }) => setPickedId(id)}
        />
      </FormSheet>
    </>
  );
}
