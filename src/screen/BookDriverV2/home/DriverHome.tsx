import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';

import { RetryButton } from '@/components/buttons/RetryButton';
import { Picture } from '@/components/Picture';
import { MenuTile } from '@/components/rows/MenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingUploads } from '@/components/uploads/WaitingUploads';
import { useUser } from '@/store/users';
import { CurrentTrip } from './CurrentTrip';
import { HeaderWithPeopleInfoDriver } from './HeaderWithPeopleInfoDriver';
import { boxesOf } from './roleMenus';
import { useDriverDay } from './useDriverDay';
import { IncomingVehicle, OwnVehicle } from './VehicleBlock';

/** The user's vehicle, the trip that they are on, and the way to all else. */
export default function DriverHome() {
  const user = useUser('Driver');
  const { driver, trip, sent, incoming, unread, reload, hasGaps } = useDriverDay(user);

  return (
    <Screen header={<HeaderWithPeopleInfoDriver count={unread} />} background={ColorPalette.background}>
      <WaitingUploads subApp="Driver" />
      <ScrollView
        tabIndex={0}
        contentContainerStyle={styles.page}
        refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
      >
        <View style={styles.blocks}>
          {incoming ? (
            <IncomingVehicle key={incoming.id} handover={incoming} onChange={reload} />
          ) : (
            driver && <OwnVehicle driver={driver} sent={sent} onChange={reload} />
          )}
          {trip && <CurrentTrip trip={trip} onDoubt={reload} />}
          {hasGaps && <RetryButton onPress={reload} />}
        </View>
        {boxesOf(user?.roleCode).map(({ name, menu }, index) => (
          <TileBox key={index} title={name}>
            {menu.map(({ image, ...entry }) => (
              <MenuTile key={entry.title} {...entry} url={<Picture name={image} size={40} />} />
            ))}
          </TileBox>
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingVertical: 10 },
  blocks: { gap: 10, marginHorizontal: 10 },
});
