/*
 * Shows the user's invitation to the party, and a welcome in its place once the registration is
 * marked as checked in. The same registration tells whether the user is a receptionist, for whom
 * the two header buttons open the scanner and the guest list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { getCheckinYepId } from '@/api/courier/party';
import { useLoad } from '@/components/data/useLoad';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { PARTY_RECEPTIONIST_CODES, PartyEventInfo } from '@/constants/settings';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { Entrance } from './Entrance';
import { useGuestList } from './guestList';
import { Guests } from './Guests';
import { InvitationCard } from './InvitationCard';

/** The year-end party: everybody's invitation, and for receptionists the entrance. */
export default function CheckInYEP() {
  const code = useCourier()?.partnerId;
  const own = useLoad(getCheckinYepId, code ? [code] : undefined, { asksOnReturn: 'toApp' });
  // Undefined until the load has answered. The invitation does not wait for it, as it needs only
  // the code; the welcome needs is_checkin to be exactly 1.
  const registration = own.data?.data;
  // False while the registration is missing, so the header buttons, which everybody sees, do
  // nothing until it is there.
  const isReceptionist = !!registration && PARTY_RECEPTIONIST_CODES.includes(registration.emp_code);
  // No filter here, whereas CheckInYEPAdmin passes is_check "1".
  const list = useGuestList({});
  const [isScanning, setScanning] = useState(false);

  return (
    <Screen
      busy={own.isLoading || list.isLoading}
      header={
        <HeaderStyle1
          title="Year End Party"
          actions={[
            { icon: 'maximize', onPress: () => setScanning(isReceptionist) },
            { icon: 'list', onPress: () => isReceptionist && list.open() },
          ]}
        />
      }
    >
      {registration?.is_checkin === 1 ? <Welcome /> : !!code && <InvitationCard emp_code={code} />}
      <Entrance visible={isScanning} onClose={() => setScanning(false)} />
      {list.isOpen && <Guests guests={list.guests} onClose={list.close} />}
    </Screen>
  );
}

/**
 * Runs once, for a second, when Welcome appears: from half size and transparent to full size and
 * opaque.
 */
const growing = {
  animationName: { from: { opacity: 0, transform: [{ scale: 0.5 }] }, to: { opacity: 1, transform: [{ scale: 1 }] } },
  animationDuration: 1000,
};

const Welcome = () => (
  <View style={styles.welcome}>
    <Animated.View style={growing}>
      <Text style={styles.title}>Check-in Thành Công!</Text>
      <Text style={styles.subtitle}>{PartyEventInfo.welcome}</Text>
    </Animated.View>
  </View>
);

/**
 * The gold on dark is written out here and again in the congratulation of CheckInYEPAdmin, so a
 * change of colour concerns both.
 */
const styles = StyleSheet.create({
  welcome: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, backgroundColor: '#000014' },
  title: { marginBottom: 10, fontSize: 28, fontWeight: 'bold', textAlign: 'center', color: '#FFD700' },
  subtitle: { ...textStyle(14, 'regular', 400, ColorPalette.secondaryText), textAlign: 'center' },
});
