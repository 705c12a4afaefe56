import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { checkinYep, getCheckinYep, getCheckinYepId, type PartyGuestRecord } from '@/api/courier/party';
import { CameraScanV1 } from '@/components/capture/CameraScanV1';
import { useLoad } from '@/components/data/useLoad';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ModalWithSearch } from '@/components/sheets/ModalWithSearch';
import { Text } from '@/components/text';
import { PARTY_RECEPTIONIST_CODES } from '@/constants/settings';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showFailure, showSuccessMessage } from '@/utils/messages';
import { GuestRow, useGuestList } from './guestList';
import { InvitationCard } from './InvitationCard';
import { countOf, PartyEventInfo, statusOf } from './party';

/** The year-end party: everybody's invitation, and for receptionists the entrance. */
export default function CheckInYEP() {
  const code = useCourier()?.partnerId;
  const own = useLoad(getCheckinYepId, code ? [code] : undefined, { asksOnReturn: false });
  const registration = own.data?.data;
  const isReceptionist = !!registration && PARTY_RECEPTIONIST_CODES.includes(registration.emp_code);
  const list = useGuestList({});
  const [isScanning, setScanning] = useState(false);

  return (
    <Screen
      busy={own.isLoading || list.isLoading}
      header={
        <HeaderStyle1
          title="Year End Party"
          iconname1="maximize"
          rightPress1={() => setScanning(isReceptionist)}
          iconname2="list"
          rightPress2={() => isReceptionist && list.open()}
        />
      }
    >
      {registration?.is_checkin === 1 ? <Welcome /> : !!code && <InvitationCard emp_code={code} />}
      <Entrance visible={isScanning} onClose={() => setScanning(false)} />
      {list.isOpen && <Guests guests={list.guests} onClose={list.close} />}
    </Screen>
  );
}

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

/** After a failure the same guest can be read again, this much later. */
const pause = 1500;

/** Lets in one guest after another. */
function Entrance(sheet: { visible: boolean; onClose: () => void }) {
  const [flash, setFlash] = useState(false);
  const [status, setStatus] = useState('');
  const last = useRef('');

  async function handleGuestScan(emp_code: string) {
    if (!emp_code || emp_code === last.current) return;
    last.current = emp_code;
    setStatus('');
    try {
      const guest = (await getCheckinYep({ emp_code })).data?.[0];
      if (last.current === emp_code) setStatus(statusOf(guest));
      if (!guest || guest.is_checkin === 1) return;
      await checkinYep({ is_checkin: 1 }, guest.id);
      showSuccessMessage('Checkin thành công');
    } catch (error) {
      showFailure(error);
      setTimeout(() => {
        if (last.current === emp_code) last.current = '';
      }, pause);
    }
  }

  return (
    <ModalListLocation {...sheet} title={localize('quet')} scrolls={false} height="90%">
      <View role="status" style={styles.status}>
        <Text style={styles.statusText}>{status}</Text>
      </View>
      <CameraScanV1 flash={flash} setFlash={setFlash} barcodeRead={handleGuestScan} onPressClose={sheet.onClose} />
    </ModalListLocation>
  );
}

function Guests({ guests, onClose }: { guests: PartyGuestRecord[]; onClose: () => void }) {
  const [search, setSearch] = useState('');
  const wanted = useDeferredValue(search);

  const rows = (
    <>
      <GuestRow isHead left="Tổng nhân viên/ Đã checkin">
        {countOf(guests, 'QOV')}
      </GuestRow>
      <GuestRow isHead left="Tổng đối tác/ Đã checkin">
        {countOf(guests, 'KHACHHANG')}
      </GuestRow>
      <GuestRow isHead left="Tên nhân viên">
        Check in
      </GuestRow>
      {guests
        .filter(({ emp_code }) => emp_code.includes(wanted))
        .map(({ id, emp_code, full_name = '', is_checkin }) => (
          <GuestRow key={id} left={`${emp_code} - ${full_name}`}>
            <View accessible role="img" aria-label={is_checkin === 0 ? 'Chưa checkin' : 'Đã checkin'}>
              <MaterialCommunityIcons
                name={is_checkin === 0 ? 'close' : 'check-all'}
                size={22}
                color={is_checkin === 0 ? 'red' : 'green'}
              />
            </View>
          </GuestRow>
        ))}
    </>
  );
  return (
    <ModalWithSearch modalVisible setModalVisible={onClose} search={search} setSearch={setSearch} Content={rows} />
  );
}

const styles = StyleSheet.create({
  welcome: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, backgroundColor: '#000014' },
  title: { marginBottom: 10, fontSize: 28, fontWeight: 'bold', textAlign: 'center', color: '#FFD700' },
  subtitle: { ...textStyle(14, 'regular', 400, ColorPalette.secondaryText), textAlign: 'center' },
  status: { minHeight: 72, justifyContent: 'center', paddingHorizontal: 16 },
  statusText: { ...textStyle(14, 'medium', 500, ColorPalette.black), textAlign: 'center' },
});
