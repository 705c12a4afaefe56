/*
 * Collects a receiver for a vehicle and creates the handover from its present holder. The kind of
 * receiver and the branch shape the query for people, and a change of either clears the person
 * already chosen. A chosen driver is first checked for a vehicle of their own, and only then
 * becomes the receiver that sending uses. In the list of vehicles the kind and branch fields are
 * hidden, and the query covers the user's own branch instead. A stored handover closes the sheet
 * and leads on to the sender's photos.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getDetailedDriverAPI, getUserListAPI, type TransportUser } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import type { Org } from '@/api/transport/masterData';
import { getVehiclesId } from '@/api/transport/vehicles';
import { PressBase } from '@/components/buttons/PressBase';
import { useMake } from '@/components/data/records/make';
import { useAction, useAsk } from '@/components/data/useAction';
import { goneMeanwhile } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { tellLateChange } from '@/components/data/useVisits';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { useUser } from '@/store/users';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';
import { ActionButton } from '../shared/ActionButton';
import { BranchField } from '../shared/BranchField';
import { searchHint } from '../shared/loads';
import { userText } from '../shared/people';
import { goOnToPhotos, keepEarlierDue } from './duePhotos';
import { newHandover } from './records';

/**
 * `toDriver` and `toOffice` are compared by identity, in the radio buttons and in the check of
 * `choose`, so a copy of one would not count as the same kind.
 */
const toDriver = {
  typeHandover: 1 as const,
  label: 'Tài xế',
  title: 'Chọn tài xế',
  missing: 'Vui lòng chọn tài xế',
  roles: { role_id: 1 },
};
/**
 * Two roles need `role_list` here, where the single role of a driver goes in `role_id`. Either one
 * is spread into the query beside the branch.
 */
const toOffice = {
  typeHandover: 2 as const,
  label: 'Quản lý đội xe / Điều phối vận tải',
  title: 'Chọn quản lý đội xe / điều phối vận tải',
  missing: 'Vui lòng chọn quản lý đội xe / điều phối vận tải',
  roles: { role_list: [19, 4] },
};

type Props = {
  visible: boolean;
  onClose: () => void;
  vehicleId: Id;
  /**
   * The user who must still hold the vehicle when an order is renewed, and who is stored as its
   * sender.
   */
  senderId: Id;
  /** In the list of vehicles: anybody of the sender's own branch may receive it, as its driver. */
  isVehicle?: boolean;
};

/** Hands a vehicle over to a driver who has none, or to somebody who looks after vehicles. Its photos come next. */
export function HandoverSheet({ visible, onClose, vehicleId, senderId, isVehicle }: Props) {
  const ownBranch = { org_code: useUser('Driver')?.org_code, role_list: [1, 19, 4] };
  const [kind, setKind] = useState<typeof toDriver | typeof toOffice>(toDriver);
  const [org, setOrg] = useState<Org>();
  const [receiver, setReceiver] = useState<TransportUser>();
  const [isTaken, setTaken] = useState(false);
  // Stays undefined until a branch is picked, so there is no query yet. Branch 'A' with the kind
  // `toDriver` gives { org_code: 'A', role_id: 1 }.
  const wanted = isVehicle ? ownBranch : org && { org_code: org.value, ...kind.roles };
  const people = useOptions(getUserListAPI, wanted && [wanted], rowsIn, {
    // In the list of vehicles no failure warns. Elsewhere a failure does, unless the service
    // declined the request.
    warns: (error) => !isVehicle && !isDeclined(error),
  });
  const createHandover = useMake(newHandover);

  function close() {
    // Outside the list of vehicles the choice is kept, so a sheet that was closed by mistake opens
    // again as it was.
    if (isVehicle) setReceiver(undefined); // the next vehicle may be another one
    onClose();
  }

  const [choose, isChecking] = useAsk(async (_, person: TransportUser) => {
    // Cleared before the check, so that neither a slow nor a failed request leaves the earlier
    // person chosen. For `toOffice` the condition is true at once and no request is made. In the
    // list of vehicles the kind stays `toDriver`, so everybody there is checked.
    setReceiver(undefined);
    // Only a driver of whom it is known that they have no vehicle gets one.
    const isFree = kind !== toDriver || !(await getDetailedDriverAPI(person.id)).data.vehicles?.length;
    // An empty or absent list of vehicles counts as free. With one vehicle the length is 1, the
    // receiver stays empty and the notice opens.
    if (isFree) setReceiver(person);
    else setTaken(true);
  });

  /** A colleague may have given the vehicle to somebody else since it was shown. */
  async function refuseUnlessOwn() {
    // The sender may hold the vehicle as its handler or as one of its users, and either is enough:
    // sender 5 passes with handler 9 and users [5], but not with users [6].
    const { user_handle_id, users = [] } = (await getVehiclesId(vehicleId)).data;
    if (![user_handle_id, ...users.map(({ id }) => id)].some((id) => isSameId(id, senderId)))
      throw new Refusal(goneMeanwhile);
  }

  const [send, isSending] = useAction(async ({ leave }) => {
    // During the check the receiver is empty, so without this line the user would be told to
    // choose somebody they have just chosen.
    if (isChecking) return;
    if (!receiver) return showErrorMessage(kind.missing);
    // The list holds the arguments of one request. `from_user_id` is what makes `sideOf` count
    // such an order as the sender's; the order made in `AddVehicle` has none and counts as the
    // receiver's.
    const order: Parameters<typeof createHandover>[0] = [
      {
        vehicle_id: vehicleId,
        from_user_id: senderId,
        to_user_id: receiver.id,
        typeHandover: kind.typeHandover,
        status: 'C',
      },
    ];
    // Gives back the same order, but only after the vehicle is seen to be still with the sender.
    // Otherwise it rejects with the refusal.
    const renew = () => refuseUnlessOwn().then(() => order);
    const { id } = await createHandover(order, { renew }).catch((error: unknown) => {
      tellLateChange(); // it may be stored
      // This throws again, so the steps below are skipped and the sheet stays open with its
      // choices.
      return keepEarlierDue(error);
    });
    showSuccessMessage('Bàn giao xe thành công');
    onClose();
    setOrg(undefined);
    setReceiver(undefined);
    // Comes last, after the sheet is closed and emptied. The flag travels with the photos and
    // tells `ImageVehicle` where to go when they are done: back to the vehicles or to the home.
    goOnToPhotos(leave, { id: id!, ...(isVehicle ? { isVehicle } : { isHome: true }), type: 1 });
  });

  return (
    <>
      <ModalListLocation visible={visible} title="Bàn giao xe" style={styles.form} onClose={close}>
        {!isVehicle && (
          <>
            <View role="radiogroup" aria-label="Người nhận">
              {[toDriver, toOffice].map((one) => (
                <PressBase
                  key={one.label}
                  role="radio"
                  checked={one === kind}
                  style={styles.row}
                  onPress={() => {
                    setKind(one);
                    // The person belongs to the roles of the other kind and may not be in the new
                    // list.
                    setReceiver(undefined);
                  }}
                >
                  {one === kind ? <IconRadioOn /> : <IconRadioOff />}
                  <Text>{one.label}</Text>
                </PressBase>
              ))}
            </View>
            <BranchField
              org={org}
              onPick={(picked) => {
                setOrg(picked);
                setReceiver(undefined);
                // Picking the same branch again leaves the query as it was, so the list is asked
                // for explicitly. `org` is still the earlier value here, since `setOrg` takes
                // effect only in the next render.
                if (picked.value === org?.value) people.reload();
              }}
              onClear={() => setOrg(undefined)}
            />
          </>
        )}
        <PickField
          label={kind.label}
          title={kind.title}
          search={searchHint}
          value={userText(receiver)}
          options={people}
          textOf={(person) => userText(person)}
          isChosen={({ id }) => id === receiver?.id}
          onPick={choose}
          onClear={() => setReceiver(undefined)}
        />
        <View style={styles.row}>
          <ActionButton title="Bàn giao" icon="key" onPress={() => send()} />
        </View>
      </ModalListLocation>
      <ModalNoti
        visible={isTaken}
        iconName="truck-alert-outline"
        title="Tài xế đang quản lý xe khác"
        onClose={() => setTaken(false)}
      />
      <LoadingOverlay isLoading={isChecking || isSending} />
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
});
