/*
 * Looks up the last position of the vehicle handed over in the route and shows it on the live map,
 * or offers a login instead. The login is checked first, and the part that loads is mounted only
 * behind it. The position found and the route's record are merged into one object, which the map
 * takes as the identity of the vehicle.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HookVehicle } from '@/api/transport/fleetStatus';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { useLoad } from '@/components/data/useLoad';
import { Header } from '@/components/headers/Header';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { Car } from '../shared/carMarker';
import { lastPosition, type Location } from '../shared/lastPosition';
import { useEnums } from '../shared/masterData';
import { LiveMap, type Located } from './LiveMap';
import { carStatus } from './partners';

/** The vehicle that a manager has chosen on the dashboard, which needs no login to transport. The map does. */
export default function MapViewDsb({ route }: ScreenProps<'MapViewDsb'>) {
  const isLoggedIn = !!useUser('Driver');
  return (
    <Screen header={<Header title="Đường trục - xe" />}>
      {isLoggedIn ? <ChosenVehicle data={route.params?.data} /> : <LoginNeeded />}
    </Screen>
  );
}

function ChosenVehicle({ data }: { data?: HookVehicle }) {
  useEnums();
  const found = useLoad(lastPosition, data && [data.id], { asksOnReturn: 'toApp' });
  const location = found.data;

  // The memo keeps the same object between renders. LiveMap compares vehicles by identity, so a
  // new object on each render would drop its open sheet and its journey. The number falls through
  // empty texts too: the tracker's own, the short plate, the full plate, the name.
  const vehicle = useMemo((): Located | undefined => {
    if (!data || !location) return undefined;
    const { license_plate_short, license_plate, vehicle_name = '', partner_gps: partner } = data;
    const vehicleNo = location.vehicleNo || license_plate_short || license_plate || vehicle_name;
    return { location, partner, vehicleNo, plate: vehicleNo, heading: vehicle_name };
  }, [data, location]);

  // A location already found stays on the map even when a retry is offered.
  if (found.retry && !location) return <NoAnswerView onRetry={found.retry} />;
  return (
    <>
      <LiveMap vehicle={vehicle} relay="hook" car={location && <ViewIconXe dataLocation={location} />} />
      <LoadingOverlay isLoading={found.isLoading} />
    </>
  );
}

/**
 * A missing or unlisted status takes the colour of 2: a status of 7 is drawn in #BCBEC0.
 */
const ViewIconXe = ({ dataLocation: { CarStatus = 2, direction } }: { dataLocation: Location }) => (
  <Car fill={(carStatus[CarStatus] ?? carStatus[2]!).colour} direction={direction} />
);

const LoginNeeded = () => (
  <View style={styles.notice}>
    <Text style={styles.text}>Bạn cần đăng nhập App Book tải để xem vị trí xe trên bản đồ.</Text>
    <PrimaryButton title="Đăng nhập" onPress={() => navigate('LoginDriverV2')} />
  </View>
);

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 15 },
  text: { fontSize: 16, textAlign: 'center' },
});
