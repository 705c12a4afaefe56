/*
 * Reads guests' codes from the camera and checks in those who are not in yet. handleGuestScan
 * drops repeated reads and deals with failures, while checkIn does the lookup and the check-in.
 * Lookups can overlap, so a reply changes the status line only if its code is still the one in
 * `last`.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { checkinYep, getCheckinYep } from '@/api/courier/party';
import { CameraScanV1 } from '@/components/capture/CameraScanV1';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { showFailure, showSuccessMessage } from '@/utils/messages';
import { statusOf } from './party';

/** After a failure the same guest can be read again, this much later. */
const pause = 1500;

/** Lets in one guest after another. */
export function Entrance(sheet: { visible: boolean; onClose: () => void }) {
  const [flash, setFlash] = useState(false);
  const [status, setStatus] = useState<string | undefined>(''); // none while a guest is looked up
  // A ref, because the next read must see the new code at once, before any render.
  const last = useRef('');

  async function checkIn(emp_code: string) {
    const guest = (await getCheckinYep({ emp_code })).data?.[0];
    if (last.current === emp_code) setStatus(statusOf(guest));
    // An unknown guest or one already in gets a status line only; nothing is written.
    if (!guest || guest.is_checkin === 1) return;
    await checkinYep({ is_checkin: 1 }, guest.id);
    showSuccessMessage('Checkin thành công');
  }

  async function handleGuestScan(emp_code: string) {
    // A camera can report one code many times over. After a success `last` keeps it, so the same
    // guest is not read again until another code has come between.
    if (!emp_code || emp_code === last.current) return;
    last.current = emp_code;
    setStatus(undefined);
    try {
      await checkIn(emp_code);
    } catch (error) {
      showFailure(error);
      // Ends the spinner if the lookup failed. If only the check-in failed, the guest's status is
      // already there and stays.
      if (last.current === emp_code) setStatus((line) => line ?? '');
      // Without the wait, a code still in view would be tried again at once. If another guest was
      // read within the 1500 ms, `last` is theirs and is left alone.
      setTimeout(() => {
        if (last.current === emp_code) last.current = '';
      }, pause);
    }
  }

  return (
    <ModalListLocation {...sheet} title={localize('quet')} scrolls={false} height="90%" style={styles.body}>
      <View role="status" style={styles.status}>
        {status === undefined ? (
          <ActivityIndicator aria-label={localize('dangtai')} />
        ) : (
          <Text style={styles.statusText}>{status}</Text>
        )}
      </View>
      <CameraScanV1 flash={flash} setFlash={setFlash} barcodeRead={handleGuestScan} onPressClose={sheet.onClose} />
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 1 },
  status: { minHeight: 72, justifyContent: 'center', paddingHorizontal: 16 },
  statusText: { ...textStyle(14, 'medium', 500, ColorPalette.black), textAlign: 'center' },
});
