/*
 * Shows the courier's HR file as a form and sends the corrections. The loaded file stays
 * untouched; edits gather in a state of their own, and the two merged make the profile that the
 * sections read. An update first looks for an objection, then sends data and new photos together,
 * and at last reloads.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createHookHRM, getEmpByCode } from '@/api/hr/employees';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { HeaderBar } from '@/components/headers/HeaderBar';
import type { InfoRow } from '@/components/rows/InfoRows';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { Address, usePlaces } from './Address';
import { KeptSearches, Section } from './fields';
import { IdentityPhotos, useNewPhotos } from './IdentityPhotos';
import { EmergencyContact, PersonalData } from './People';
import { copiedAddress, objectionTo, updateOf, type Profile } from './profile';

/** What is told of HR's own changes. */
const facts: InfoRow<Profile>[] = [
  { label: 'Khoá cập nhật', value: ({ is_lock_update }) => (is_lock_update === 'N' ? 'Không' : 'Có') },
  { label: 'Họ và tên', value: ({ full_name }) => full_name },
  { label: 'Số điện thoại', value: ({ phone }) => phone },
  { label: 'Số CMND', value: ({ identity_card }) => identity_card },
];

const sameAddress = 'Trùng với địa chỉ thường trú';

/** The courier's own file at HR. They may correct it until HR locks it. */
export default function EmpInfoQov() {
  const courier = useCourier();
  const loaded = useLoad(getEmpByCode, courier && [{}, courier.partnerId], { silent: true, asksOnReturn: false });
  const [changes, setChanges] = useState<Profile>({});
  const [isTried, setTried] = useState(false);
  const [isCopied, setCopied] = useState(false);
  // Edits win over the loaded values, and an edit to '' counts too, so a field can be emptied.
  // Before the first answer only the edits are there.
  const profile = { ...loaded.data?.data, ...changes };
  const residence = usePlaces(profile, 'residence');
  const temporary = usePlaces(profile, 'temporary');
  const taken = useNewPhotos();

  // Merges into the newest state, not into this render's. Address calls it up to three times for
  // one pick, and each call must keep the ones before.
  const change = (more: Profile) => setChanges((held) => ({ ...held, ...more }));
  // True only while loading with nothing to show yet. While data is held, a reload leaves the
  // sections mounted.
  const isComing = loaded.isLoading && !loaded.data;
  // Anything but 'N' locks, undefined included, so the form stays locked until a file has arrived.
  const isLocked = profile.is_lock_update !== 'N';
  // Faults are marked once an update has met an objection, or when loading ended in a Refusal.
  const editing = { profile, change, isMarked: isTried || loaded.error instanceof Refusal };

  const stored = useChange<Profile>({
    read: async () => (await loaded.current())?.data,
    restsOn: (now) => now.is_lock_update,
    rows: facts,
  });
  const [update, isUpdating] = useAction(async () => {
    const objection = objectionTo(profile, { residence: residence.hasNoWards, temporary: temporary.hasNoWards });
    // Set anew on each try, so the marks of an earlier one go away once the profile passes.
    setTried(!!objection);
    if (objection || !courier) return showErrorMessage(objection);

    // The data and the photos go out side by side, and both must end before the success message.
    // If either rejects, the lines below are skipped and the edits stay in the form.
    const [reply] = await Promise.all([
      stored.change(createHookHRM, (now) => [updateOf(now)], loaded.data?.data ?? {}, changes),
      taken.send(courier.partnerId),
    ]);
    showSuccessMessage(reply?.message || 'Thành công');
    // The edits are dropped only when the reload has succeeded; dropped earlier, the form would
    // fall back to the old values.
    if (await loaded.reload()) setChanges({});
  });

  // Copies once, from the profile as it stands when the toggle is turned on. Later edits of one
  // address do not reach the other, and turning it off takes nothing back.
  function copyAddress(isOn: boolean) {
    setCopied(isOn);
    if (isOn) change(copiedAddress(profile));
  }

  return (
    <FormScreen
      header={<HeaderBar title={localize('capnhatthongtin')} />}
      background={ColorPalette.background}
      busy={loaded.isLoading || isUpdating}
      isLocked={isLocked}
      footer={!isLocked && <PrimaryButton title={localize('capnhat')} style={styles.button} onPress={update} />}
    >
      {loaded.retry && <NoAnswerView onRetry={loaded.retry} />}
      {!isComing && (
        <KeptSearches>
          <Section title="Thông tin cá nhân">
            <PersonalData {...editing} />
          </Section>
          <Section title="Thông tin thường trú">
            <Address {...editing} places={residence} />
          </Section>
          <Section title="Thông tin tạm trú">
            {!isLocked && (
              <View style={styles.row}>
                <Text style={styles.same}>{sameAddress}</Text>
                <ToggleStyle2 label={sameAddress} active={isCopied} setActive={copyAddress} />
              </View>
            )}
            <Address {...editing} places={temporary} />
          </Section>
          <Section title="Thông tin liên hệ">
            <EmergencyContact {...editing} title="Người liên hệ 1" number="01" />
            <EmergencyContact {...editing} title="Người liên hệ 2" number="02" />
          </Section>
          <Section title="Hình ảnh">
            <IdentityPhotos {...editing} isLocked={isLocked} taken={taken} />
          </Section>
        </KeptSearches>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  button: { marginTop: 0 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  same: { flex: 1, color: ColorPalette.redDiscount },
});
