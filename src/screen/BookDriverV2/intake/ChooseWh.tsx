/*
 * Shows the stops of a trip that lie ahead and books the goods from the route params onto one of
 * them. The choice is held as an id and looked up in the loaded stops, so it survives a reload
 * that replaces the rows. Confirming hands the stop to `useChange`, which passes its present state
 * on to `unloadAt`; after that the screen leaves for the trip.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getTransportTripsByID, type TripStop } from '@/api/transport/trips';
import { RadioRow } from '@/components/buttons/RadioRow';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { AddUnloadingStop } from '../addedStops/AddUnloadingStop';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { Confirmation } from '../shared/Confirmation';
import { unloadAt } from './unloading';

/** Chooses the warehouse ahead at which the goods of a customer are put down. */
export default function ChooseWh({ route: { params: taken } }: ScreenProps<'ChooseWh'>) {
  const { id } = taken;
  const trip = useLoad(getTransportTripsByID, id ? [id] : undefined, { asksOnReturn: 'toApp' });
  const [chosenId, setChosenId] = useState<Id>();
  const [isAsking, setAsking] = useState(false);

  // Stops already checked in drop out, and so do those whose warehouse is 0, '0' or null, as
  // `Number` makes 0 of each. An undefined warehouse gives NaN and stays. `filter` returns a new
  // array, so sorting does not disturb the loaded data.
  const stops = (trip.data?.data.details ?? [])
    .filter((stop) => !stop.checkin_time && Number(stop.warehouse_id) !== 0)
    .sort((one, other) => one.seq_no - other.seq_no);
  // With stops 3, 5 and 8 in order and nothing chosen, 8 is preselected. A chosen stop that is
  // checked in meanwhile leaves the list, and the choice falls back to the last.
  const chosen = stops.find((stop) => stop.id === chosenId) ?? stops.at(-1);

  /** The goods are added to what the stop unloads already. */
  const read = async () => (await trip.current())?.data.details;
  // Stops are matched by id, and the same reader goes to `unloadAt`, so both work from current
  // details rather than from the rows on screen.
  const changes = useChange<TripStop>({
    read: rowIn(read, (stop) => stop.id),
    rows: [{ label: 'Vào trạm', value: ({ checkin_time }) => dayText(checkin_time, 'HH:mm') }],
  });
  // The success message and the way out come only after the change has gone through; a failure
  // keeps the user here with the choice intact.
  const [confirm, isSaving] = useAction(async ({ leave }) => {
    if (!chosen) return;
    await changes.decide(chosen, (now) => unloadAt(now, taken, read));
    showSuccessMessage('Cập nhật thành công');
    leave(() => navigate('DetailTripInner', { id }));
  });

  // Forgetting the choice lets the default apply again, so after a stop is added the last one of
  // the new list is selected.
  function reload() {
    setChosenId(undefined);
    trip.reload();
  }

  // An empty list opens no question, only the message.
  function ask() {
    setChosenId(chosen?.id); // also when another stop comes last meanwhile
    if (chosen) setAsking(true);
    else showErrorMessage('Vui lòng chọn điểm tập kết');
  }

  // Comparing by reference works because `chosen` is taken from this same `stops` array.
  return (
    <FormScreen
      title="Điểm tập kết"
      background={ColorPalette.background}
      busy={trip.isLoading || isSaving}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check" onPress={ask} />}
    >
      <Card>
        <CardHead title="Chọn điểm tập kết" />
        {stops.map((stop) => (
          <RadioRow
            key={stop.id}
            label={stop.warehouse_name ?? '-'}
            checked={stop === chosen}
            mark={<View style={[styles.mark, stop === chosen && styles.chosen]} />}
            onPress={() => setChosenId(stop.id)}
          />
        ))}
        <AddUnloadingStop tripId={id} stops={stops} onAdded={reload} />
      </Card>
      {trip.retry && <NoAnswerView onRetry={trip.retry} />}
      <Confirmation
        about="goods"
        visible={isAsking}
        title={`Bạn có chắc muốn chọn ${chosen?.warehouse_name ?? ''} làm điểm tập kết hàng không ?`}
        onClose={() => setAsking(false)}
        onAgree={confirm}
      />
    </FormScreen>
  );
}

/**
 * The thicker border of the chosen mark leaves a filled core of 12 within its 22.
 */
const styles = StyleSheet.create({
  mark: { width: 22, height: 22, borderRadius: 11, borderWidth: 2, borderColor: navy },
  chosen: { borderWidth: 5, backgroundColor: ColorPalette.kavora },
});
