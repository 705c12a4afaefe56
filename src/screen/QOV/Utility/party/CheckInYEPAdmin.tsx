/*
 * Checks guests in from scanned invitations and lists those who have been. CodeScanner hands the
 * scanned text to checkIn, which has readInvitation take it apart, sends the employee code to one
 * of two services, and keeps the invitation so that the page can congratulate the guest by name.
 * The list opens in a sheet of its own and is held by useGuestList.
 */
import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet } from 'react-native';

import { checkinNotYep, checkinYep } from '@/api/courier/party';
import PartyAnimation from '@/assets/animations/party.json';
import { PressBase } from '@/components/buttons/PressBase';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { useAction } from '@/components/data/useAction';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { Feather } from '@/components/icons/Feather';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { PARTY_NOT_YEP_CODES } from '@/constants/settings';
import { BrandColors, ColorPalette, responsiveWidth, textStyle } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { showSuccessMessage } from '@/utils/messages';
import { GuestRow, useGuestList } from './guestList';
import { readInvitation } from './party';

/** The organisers' entrance to the year-end party, which also takes printed invitations. */
export default function CheckInYEPAdmin() {
  const [isScanning, setScanning] = useState(false);
  // The guest checked in last. A text without a code or a failed request leaves it alone, so the
  // congratulation stays until the next success.
  const [guest, setGuest] = useState<ReturnType<typeof readInvitation>>();
  // The filter is the text "1", not a number.
  const list = useGuestList({ is_check: '1' });

  const [checkIn, isChecking] = useAction(async (_, text: string) => {
    const invitation = readInvitation(text);
    // A text in which no code is found ends here, with no request and no message.
    if (!invitation.code) return;
    // The invitation's code only chooses the service; what is sent is ma_nv either way. A code in
    // PARTY_NOT_YEP_CODES goes to checkinNotYep, any other to checkinYep.
    await (PARTY_NOT_YEP_CODES.includes(invitation.code)
      ? checkinNotYep(invitation.ma_nv)
      : checkinYep(invitation.ma_nv));
    // Reached only when the request has succeeded, since a rejected one leaves the function at the
    // await. Both the message and the congratulation depend on this order.
    showSuccessMessage('Checkin thành công');
    setGuest(invitation);
  });

  // The guest list stands outside the ScrollView, and its sheet has scrolls off, so that the
  // FlatList does its own scrolling and can render rows as they are needed. A guest without a
  // value is keyed by index. The total in the list's head is the number of guests held in
  // list.guests.
  return (
    <Screen
      header={<HeaderBar title="Checkin YEP" />}
      background={ColorPalette.background}
      busy={isChecking || list.isLoading}
    >
      <ScrollView contentContainerStyle={styles.column}>
        <Animation source={PartyAnimation} size={responsiveWidth(320)} height={320} />
        {!!guest?.ho_ten && (
          <Text
            style={styles.congratulation}
          >{`Chúc mừng ${guest.ho_ten} - MNV:${guest.ma_nv} đã checkin thành công`}</Text>
        )}
        <PressBase testID="CheckInBtn" style={[styles.button, styles.scan]} onPress={() => setScanning(true)}>
          <MaterialCommunityIcons name="barcode-scan" size={28} color="white" />
          <Text style={textStyle(17, 'medium', 500, BrandColors.white)}>Quét mã CheckIn</Text>
        </PressBase>
        <PressBase style={styles.button} onPress={list.open}>
          <Text style={textStyle(14, 'medium', 500, ColorPalette.black)}>Xem danh sách đã checkin</Text>
          <Feather name="chevron-right" size={18} color="black" />
        </PressBase>
      </ScrollView>
      <CodeScanner fixed="sheet" visible={isScanning} onCode={checkIn} onClose={() => setScanning(false)} />
      <ModalListLocation visible={list.isOpen} title="Danh sách Checkin" scrolls={false} onClose={list.close}>
        <FlatList
          data={list.guests}
          tabIndex={0}
          keyExtractor={({ value }, index) => value ?? String(index)}
          ListHeaderComponent={
            <GuestRow isHead left="Tổng số người đã checkin">
              {list.guests.length}
            </GuestRow>
          }
          renderItem={({ item }) => <GuestRow left={item.ma_nv}>{item.ho_ten}</GuestRow>}
        />
      </ModalListLocation>
    </Screen>
  );
}

/**
 * `scan` comes after `button` in the style array and overrides it: the scan button gets a height
 * of at least 100 instead of 50, and a black background.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 20, padding: 20 },
  congratulation: {
    padding: 16,
    borderRadius: 8,
    fontSize: 22,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#FFD700',
    backgroundColor: '#000014',
  },
  button: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 50,
    borderRadius: 7,
    backgroundColor: ColorPalette.kavora,
  },
  scan: { minHeight: 100, backgroundColor: BrandColors.black },
});
