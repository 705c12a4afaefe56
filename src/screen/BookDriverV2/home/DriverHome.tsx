/*
 * Lays out the driver's home: waiting uploads, the menu boxes of the user's role, then the current
 * trip, the vehicle and handovers that still lack photos. `useDriverDay` supplies what the blocks
 * show, and its `reload` serves the pull to refresh, the retry button and the vehicle blocks after
 * a change.
 */
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';

import { RetryButton } from '@/components/buttons/RetryButton';
import { Picture } from '@/components/Picture';
import { useVisits } from '@/components/data/useVisits';
import { MenuTile } from '@/components/rows/MenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingUploads } from '@/components/uploads/WaitingUploads';
import { useUser } from '@/store/users';
import { bringLostTotals } from '../costs/statement';
import { LostHandovers } from '../handover/LostHandovers';
import { CurrentTrip } from './CurrentTrip';
import { HeaderWithPeopleInfoDriver } from './HeaderWithPeopleInfoDriver';
import { boxesOf } from './roleMenus';
import { useDriverDay } from './useDriverDay';
import { IncomingVehicle, OwnVehicle } from './VehicleBlock';

/** The way to everything, then the trip that the user is on and their vehicle. */
export default function DriverHome() {
  const user = useUser('Driver');
  const { driver, trip, sent, isSentKnown, incoming, isVehicleKnown, unread, reload, hasGaps } = useDriverDay(user);
  // Nobody waits for the result, so the home is drawn without it.
  useVisits(() => void bringLostTotals()); // the app may have been closed right after a cost

  // No vehicle block appears until `isVehicleKnown`. An incoming handover then takes the place of
  // the user's own vehicle, and its id as key keeps the state of one handover from passing to the
  // next. `refreshing` stays false, so a pull starts a reload without a lasting spinner.
  return (
    <Screen header={<HeaderWithPeopleInfoDriver count={unread} />} background={ColorPalette.background}>
      <WaitingUploads subApp="Driver" />
      <ScrollView
        tabIndex={0}
        contentContainerStyle={styles.page}
        refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
      >
        {boxesOf(user?.roleCode).map(({ name, menu }, index) => (
          <TileBox key={index} title={name}>
            {menu.map(({ image, ...entry }) => (
              <MenuTile key={entry.title} {...entry} url={<Picture name={image} size={40} />} />
            ))}
          </TileBox>
        ))}
        {/* Last, so that their arrival moves nothing that is being pressed. */}
        <View style={styles.blocks}>
          {trip && <CurrentTrip trip={trip} />}
          {isVehicleKnown &&
            (incoming ? (
              <IncomingVehicle key={incoming.id} handover={incoming} onChange={reload} />
            ) : (
              driver && <OwnVehicle driver={driver} sent={sent} isSentKnown={isSentKnown} onChange={reload} />
            ))}
          {user?.user_id && <LostHandovers userId={user.user_id} />}
          {hasGaps && <RetryButton onPress={reload} />}
        </View>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingVertical: 10 },
  blocks: { gap: 10, marginHorizontal: 10 },
});
