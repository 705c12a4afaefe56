import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { updateTransportTrip } from '@/api/transport/trips';
import { getRomoocAPI } from '@/api/transport/vehicles';
import { useLoad } from '@/components/data/useLoad';
import { PickField } from '@/components/sheets/PickField';
import { showSuccessMessage } from '@/utils/messages';
import { ActionButton } from '../shared/ActionButton';
import { FormSheet } from './FormSheet';
import type { Run } from './useTrip';

/** Gives the trip another trailer. */
export function TrailerButton({ run }: { run: Run }) {
  const [isOpen, setOpen] = useState(false);
  const [pickedId, setPickedId] = useState<Id>();
  const { data, isLoading } = useLoad(getRomoocAPI, [{ group_id: 3, status: 'A' }]);
  const trailers = data?.data?.data ?? [];
  const chosen = trailers.find(({ id }) => String(id) === String(pickedId ?? run.trip.romooc_id));

  async function change() {
    await updateTransportTrip(run.trip.id, { romooc_number: chosen?.license_plate_short, romooc_id: chosen?.id });
    showSuccessMessage('Thay đổi romooc thành công');
    setOpen(false);
  }

  return (
    <>
      <ActionButton title="Đổi Romooc" icon="sync" onPress={() => setOpen(true)} />
      <FormSheet
        visible={isOpen}
        title="Thay đổi Romooc"
        onClose={() => setOpen(false)}
        buttons={<ActionButton title="Thay đổi" onPress={() => run.act(change)} />}
      >
        <PickField
          label="Romooc"
          search="Nhập để tìm kiếm"
          empty="Bạn chưa nhập biển số xe"
          isLoading={isLoading}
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
