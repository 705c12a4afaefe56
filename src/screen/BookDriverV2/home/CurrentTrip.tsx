/*
 * Shows the trip that the driver is on as a card that opens it, and lets them end its open
 * problem. The problem comes with the trip or is asked for separately; a button then opens a
 * confirmation, and agreeing sends the end. The id of the ended problem is kept here, which hides
 * the button without loading the trip again.
 */
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getTransportTripProblem, type TripProblemRecord } from '@/api/transport/tripProblems';
import type { TransportTripRecord } from '@/api/transport/trips';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { ActionButton } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { Confirmation } from '../shared/Confirmation';
import { endProblem, openProblemOf, openTrip } from '../shared/trip';
import { TripBadge } from '../shared/TripBadge';

const rows: InfoRow<TransportTripRecord>[] = [
  { label: 'Ngày bắt đầu:', labelIcon: 'calendar', value: ({ details }) => dayText(details?.[0]?.checkin_expected) },
  {
    label: 'Ngày kết thúc:',
    labelIcon: 'calendar',
    // The end is taken from the last stop and the start from the first, so `details` must be in
    // the order of travel.
    value: ({ details }) => dayText(details?.at(-1)?.checkout_expected),
  },
];

export function CurrentTrip({ trip }: { trip: TransportTripRecord }) {
  // Asks only when the trip brings no list of problems. An empty list counts as brought, so it
  // causes no request.
  const asked = useLoad(
    getTransportTripProblem,
    trip.problem ? undefined : [{ transport_trip_id: trip.id, status: 'O' }],
    { silent: true },
  );
  // The trip's own list goes before the loaded one.
  const problem = openProblemOf(trip.problem ?? asked.data?.data?.data);
  // Kept as an id instead of a flag, so that a different problem on the same trip would still show
  // its button.
  const [endedId, setEndedId] = useState<Id>();
  const [isEnding, setEnding] = useState(false);

  // The id is set after `endProblem` has succeeded. If that throws, the button stays and the user
  // can try again.
  const [end, isSending] = useAction(async (_, open: TripProblemRecord) => {
    await endProblem(open, trip.id);
    setEndedId(open.id);
  });

  return (
    <Card>
      <PressBase style={styles.trip} onPress={() => openTrip(trip.id, trip.routing_group?.routing_type)}>
        <Text style={styles.label}>Chuyến xe</Text>
        <CardHead title={trip.transport_trip_code}>
          <TripBadge trip={trip} />
        </CardHead>
        <InfoRows item={trip} rows={rows} missing="" />
        {trip.is_pick_ship === 1 && (
          <View style={styles.warning}>
            <TriangleAlert size={20} color={warningColour} />
            <Text style={styles.warningText}>
              Hành trình xe đã được thay đổi bởi điều phối. Vui lòng kiểm tra lại hành trình xe
            </Text>
          </View>
        )}
      </PressBase>
      {problem && problem.id !== endedId && (
        <View style={styles.row}>
          <ActionButton
            title=" Kết thúc sự cố"
            icon="alert-octagon-outline"
            tone="danger"
            onPress={() => setEnding(true)}
          />
          <Confirmation
            about="endProblem"
            visible={isEnding}
            onClose={() => setEnding(false)}
            onAgree={() => end(problem)}
          />
          <LoadingOverlay isLoading={isSending} />
        </View>
      )}
    </Card>
  );
}

/**
 * Has to stand above `styles`, which reads it while the module loads. The component above reads it
 * only when it renders.
 */
const warningColour = '#C2330C';

const styles = StyleSheet.create({
  trip: { gap: 4 },
  label: { color: ColorPalette.secondaryText },
  row: { flexDirection: 'row' },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 8,
    backgroundColor: '#FDECEA',
  },
  warningText: { flex: 1, color: warningColour },
});
