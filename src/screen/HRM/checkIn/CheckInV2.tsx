/*
 * Lets the employee punch the shift of the day and the overtime and duty registered for it. Shift
 * punches go through `checkInOrOut`, those of overtime and duty through `useRegistrations`, and
 * both are sent by the one `record`, so the whole screen is busy while one is under way.
 * Afterwards the home's data is dropped and the three loads are asked again. Only shift punches
 * set `thanks`, which opens a popup.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getDutyByEmpCode, updateDutyEmpCode } from '@/api/hr/duties';
import { getOtByEmpCode, updateOtEmpCode } from '@/api/hr/overtime';
import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { useAction } from '@/components/data/useAction';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { punchRequest } from '@/features/checkIn/punches';
import { PunchPanel } from '@/features/checkIn/PunchPanel';
import { usePunch } from '@/features/checkIn/usePunch';
import { useWifi } from '@/features/checkIn/useWifi';
import { thenLookUp, useWorkDay } from '@/features/checkIn/useWorkDay';
import { navigate } from '@/navigation/ref';
import { uniqueId } from '@/platform/device';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { forgetHome } from '../home/homeData';
import { DutyBlock, OvertimeBlock } from './ExtraWork';
import { CheckinPopup, CheckOutPopup } from './popups';
import { ofDay, stamp, useRegistrations } from './useRegistrations';

/**
 * Sets the least time a check-out takes. It is awaited together with the network reading: one that
 * takes 200 ms still lasts 1000, and one that takes 3000 ms lasts 3000.
 */
const aSecond = () => new Promise((resolve) => setTimeout(resolve, 1000));

/**
 * The two lists name the day differently, and overtime is also asked for with `is_active` 'A'.
 * Both loaders are made once, outside the component, so each render hands on the same function.
 */
const overtimeOf = ofDay(getOtByEmpCode, (ot_of_date) => ({ ot_of_date, is_active: 'A' as const }));
const dutiesOf = ofDay(getDutyByEmpCode, (date) => ({ date }));

/** An employee begins and ends today's shift, overtime and duty. */
export default function CheckInV2() {
  const empCode = useUser('HRM')?.emp_code;
  const workDay = useWorkDay(empCode);
  const { day } = workDay;
  // Stays undefined while there is no employee code, so that no registrations are asked for under
  // an empty one.
  const today: [string, string] | undefined = empCode ? [day, empCode] : undefined;
  const overtime = useRegistrations(
    overtimeOf,
    today,
    updateOtEmpCode,
    // Its end also tells its beginning, in local time.
    (one) => ({ ...one, check_in: dayText(one.check_in, stamp) || undefined }),
  );
  const duties = useRegistrations(dutiesOf, today, updateDutyEmpCode);
  // Treated as one: the screen is busy while any of them loads, and a retry is offered as soon as
  // one of them has one. That retry reloads all three, not just the one that failed.
  const loads = [workDay, overtime, duties];
  const reload = () => void loads.forEach((one) => one.reload());
  const [wifi, readWifi] = useWifi();
  const [isMobileData, setIsMobileData] = useState(false);
  // One value for both popups, so that they can't be open together.
  const [thanks, setThanks] = useState<'in' | 'out'>();

  const [record, isRecording] = useAction((_, send: () => Promise<unknown>) =>
    thenLookUp(send(), () => {
      // The home keeps its answers and would go on showing the times from before the punch.
      forgetHome();
      reload();
    }),
  );

  const punch = usePunch('HRM');

  // Takes the code as a parameter because the outer one may be undefined; the caller checks it
  // first. On mobile data, and for a check-in, the network already known is sent.
  async function checkInOrOut(empCode: string, isOut: boolean) {
    // Who leaves may be on another network than when the tab was opened.
    const [network] = isOut ? await Promise.all([isMobileData ? wifi : readWifi(), aSecond()]) : [wifi];
    await punch(punchRequest({ empCode, isOut, deviceId: await uniqueId(), wifi: network, isMobileData }));
    // Reached only once the punch has resolved. A failure goes past it to `record`, and no thanks
    // appear.
    setThanks(isOut ? 'out' : 'in');
  }

  return (
    <>
      <FormScreen title={localize('chamcong')} busy={isRecording || loads.some(({ isLoading }) => isLoading)}>
        <PunchPanel
          workDay={{ ...workDay, retry: loads.some(({ retry }) => retry) ? reload : undefined }}
          onPunch={(isOut) => empCode && record(() => checkInOrOut(empCode, isOut))}
          onHistory={() => navigate('LogCheckInV2')}
        />
        <View style={styles.network}>
          <View style={styles.texts}>
            <Text style={styles.mode}>Dùng dữ liệu di động</Text>
            <Text style={styles.wifi}>{wifi.ssid ? `Wi-Fi: ${wifi.ssid}` : 'Không nhận được Wi-Fi'}</Text>
          </View>
          <ToggleStyle2 label="Dùng dữ liệu di động" active={isMobileData} setActive={setIsMobileData} />
        </View>
        {overtime.rows.map((one) => (
          <OvertimeBlock key={one.id} overtime={one} onPunch={(isOut) => record(() => overtime.punch(one, isOut))} />
        ))}
        {duties.rows.map((one) => (
          <DutyBlock key={one.id} duty={one} onPunch={(isOut) => record(() => duties.punch(one, isOut))} />
        ))}
      </FormScreen>
      <CheckinPopup visible={thanks === 'in'} onClose={() => setThanks(undefined)} />
      <CheckOutPopup visible={thanks === 'out'} onClose={() => setThanks(undefined)} />
    </>
  );
}

const styles = StyleSheet.create({
  network: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  mode: textStyle(15, 'regular', 400, ColorPalette.black),
  wifi: textStyle(13, 'regular', 400, ColorPalette.secondaryText),
});
