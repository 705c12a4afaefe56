import type { Dayjs } from 'dayjs';
import { useMemo, useState, type ReactNode } from 'react';
import Svg, { Circle } from 'react-native-svg';

import type { VehiclePositionRecord } from '@/api/transport/vehiclePositions';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { DEFAULT_MAP_POSITION } from '@/constants/settings';
import { AppMap } from '@/platform/map';
import type { MapMarker } from '@/platform/map/types';
import { carMarker } from '../shared/carMarker';
import { fromTracker, useTracker, type Location } from '../shared/lastPosition';
import { HistoryForm, JourneyList, noJourney } from './HistorySheets';
import { journeyOf, livePosition, traceOf, type Relay, type Tracker } from './partners';
import { PositionSheet } from './PositionSheet';

/** A location with everything that belongs to it, so that no plate can come to stand at another vehicle's place. */
export type Located = Tracker & { location: Location; plate: string; heading?: string };

type Props = {
  vehicle?: Located;
  relay: Relay;
  /** Replaces the usual picture of a vehicle. */
  car?: ReactNode;
  /** The hint of a search box above the ranges of time. */
  search?: string;
};

const country = { ...DEFAULT_MAP_POSITION, latitudeDelta: 11.4, longitudeDelta: 12.24 };
const green = '#52C41A';

const startPicture = (
  <Svg width={22} height={22}>
    <Circle cx={11} cy={11} r={8} fill="white" stroke="#237804" strokeWidth={5} />
  </Svg>
);

/** One vehicle on the map. A press on it tells what it is doing, and leads on to where it has been. */
export function LiveMap({ vehicle, relay, car, search }: Props) {
  const [position, setPosition] = useStateOf<VehiclePositionRecord>(vehicle);
  const [journey, setJourney] = useStateOf<VehiclePositionRecord[]>(vehicle);
  const [history, setHistory] = useStateOf<'form' | 'list'>(vehicle);
  const trace = useMemo(() => traceOf(journey ?? []), [journey]);

  const [showPosition, isAsking] = useTracker(async () => {
    if (vehicle) setPosition(await fromTracker(livePosition(vehicle, relay)));
  });

  const [showJourney, isTracing] = useTracker(async (_, window: [Dayjs, Dayjs]) => {
    if (!vehicle) return;
    setJourney(await fromTracker(journeyOf(vehicle, window), noJourney));
    setHistory('list');
  });

  const markers: MapMarker[] = [];
  if (trace[0]) markers.push({ name: 'Điểm bắt đầu', at: trace[0], picture: startPicture });
  if (vehicle) {
    const at = { latitude: vehicle.location.lat, longitude: vehicle.location.lng };
    markers.push({ ...carMarker(at, vehicle.plate, car), onPress: () => showPosition() });
  }

  return (
    <>
      <AppMap region={country} markers={markers} line={trace[0] && { points: trace, colour: green, width: 6 }} />
      {position && (
        <PositionSheet
          heading={vehicle?.heading}
          position={position}
          onClose={() => setPosition(undefined)}
          onHistory={() => {
            setPosition(undefined);
            setHistory('form');
          }}
        />
      )}
      <HistoryForm visible={!!history} search={search} onAsk={showJourney} onClose={() => setHistory(undefined)} />
      <JourneyList visible={history === 'list'} journey={journey ?? []} onClose={() => setHistory('form')} />
      <LoadingOverlay isLoading={isAsking || isTracing} />
    </>
  );
}

/** What was set for one finding of a vehicle is gone with the next, also when it arrives late. */
function useStateOf<Value>(vehicle?: Located) {
  const [held, setHeld] = useState<{ of?: Located; value?: Value }>({});
  return [held.of === vehicle ? held.value : undefined, (value?: Value) => setHeld({ of: vehicle, value })] as const;
}
