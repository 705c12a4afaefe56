/*
 * Shows one marker at the position handed over in the route.
 */
import { Screen } from '@/components/screen/Screen';
import { DEFAULT_MAP_POSITION } from '@/constants/settings';
import type { ScreenProps } from '@/navigation/params';
import { CarMap } from '../shared/carMarker';

/** The position that a list has found for one of its vehicles. */
export default function MapDriver({ route }: ScreenProps<'MapViewDetailDriver'>) {
  const { location, license } = route.params ?? {};
  // Each coordinate falls back alone: "10.5" becomes 10.5, while a missing, unreadable or zero
  // value takes the default.
  const at = {
    latitude: Number(location?.lat) || DEFAULT_MAP_POSITION.latitude,
    longitude: Number(location?.lng) || DEFAULT_MAP_POSITION.longitude,
  };

  return (
    <Screen title="Vị trí xe">
      <CarMap at={at} plate={license} />
    </Screen>
  );
}
