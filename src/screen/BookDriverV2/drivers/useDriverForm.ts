/*
 * Holds the state of the driver form and sends it, either for an employee who is looked up by code
 * or for a stored driver who is read by id. Role and photos are kept apart from the person's data,
 * under the employee's code. The values shown are put together on each render: what was entered
 * comes first, then what is stored. Sending checks rights and rules, creates or updates, and
 * leaves the screen only after that has succeeded.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getDetailedDriverAPI, getUserDriverAPI, updateDriverV2API, type DriverRecord } from '@/api/transport/drivers';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { shows, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import { FEATURES } from '@/constants/fleet';
import { useRights } from '@/store/useRights';
import { showErrorMessage, showFailure, showSuccessMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { errorsOf, required } from '@/utils/rules';
import { draftOfChange } from '../shared/draftOfChange';
import { haveArrived } from '../shared/photoPart';
import { driverRules, fromDriver, fromErp } from './driverForm';
import { licenceParts, type LicencePhotos } from './licence';
import { newDriver } from './records';

const { FLEET_MANAGEMENT__D__DRIVER__CREATE: creates, FLEET_MANAGEMENT__DRIVER__UPDATE: updates } = FEATURES;

/** What is entered for one employee, and goes out for no other. */
const nothingYet = { role: undefined as { id?: Id; role_name?: string } | undefined, photos: {} as LicencePhotos };

/** An employee who becomes a driver, or with an `id` a driver whose role and licence change. */
export function useDriverForm(id?: Id) {
  const { has, check } = useRights();
  // Without an id both flags are false: a new driver is never locked here, and the right to create
  // is checked on sending.
  const isEditing = !!id && has(updates);
  const isLocked = !!id && !isEditing;
  const stored = useLoad(getDetailedDriverAPI, isEditing ? [id] : undefined, { asksOnReturn: false });
  const employee = useErpEmployee();
  const driver = stored.data?.data;

  const draft = id ? draftOfChange('driver', driver) : 'Driver new driver';
  // The code is trimmed, so spaces around it do not make it another employee.
  const own = useOfCode(employee.code.trim(), nothingYet, false, draft);
  const [isTried, setTried] = useState(false);
  // Until a role is chosen, own.role is undefined and the stored one shows through.
  const role = own.role ?? { id: driver?.role_id, role_name: driver?.role?.role_name };
  // A stored driver comes first, then the employee who was found, then a person made of nothing
  // but the typed code.
  const person = driver ? fromDriver(driver) : (employee.record ?? fromErp({ value: employee.code }));
  const errors = errorsOf({ ...driverRules, email: required }, { ...person, role_id: role.id });

  // What was entered before any code belongs to the first employee who is found, and to no later one.
  const bind = useEffectEvent(() => own.change({}));
  // The effect event reads the latest entries, while the effect itself runs again only when
  // another record arrives, not on each keystroke.
  useEffect(() => {
    if (employee.record) bind();
  }, [employee.record]);

  useEffect(() => {
    if (isLocked) showErrorMessage(updates.message_errors);
  }, [isLocked]);

  async function startAnew() {
    if (!isEditing) return showErrorMessage(updates.message_errors);
    // The entries are dropped only after the reload has succeeded; otherwise the user would lose
    // them and still see old data.
    if (!(await stored.reload())) return;
    own.change(nothingYet);
  }

  const create = useMake(newDriver);
  const drivers = useChange<DriverRecord>({
    read: async () => (await stored.current())?.data,
    rows: [{ label: 'Vai trò', value: (one) => one.role?.role_name }],
    // The role alone cannot tell whether new photos were stored, so the images before and after
    // are compared as well.
    isStored: (now, edited, before) => shows(now, edited) && haveArrived(licenceParts(own.photos), now.img, before.img),
  });
  const [complete, isSending] = useAction(async ({ leave }) => {
    if (id && !check(updates)) return;
    // While editing, nothing is found until the stored driver has loaded, so no update can go out
    // before that. A new driver waits for the lookup instead of relying on the last render.
    const found = id ? driver && person : await employee.look();
    const body = found && { ...found, role_id: role.id! };
    // Only a refused attempt turns the error marks on. Nothing is sent and the screen stays open.
    if (!body || Object.keys(errorsOf(driverRules, body)).length) return setTried(true);
    if (!id && !check(creates)) return;

    const files = licenceParts(own.photos);
    if (driver) {
      // The body is built from the record that change hands over, not from the one on the screen.
      // The chosen role is passed separately, as the last argument.
      const bodyOf = (now: DriverRecord) => ({ ...fromDriver(now), role_id: now.role_id!, files });
      await drivers.change(updateDriverV2API, (now) => [now.id, bodyOf(now)], driver, { role_id: role.id });
    } else await create([{ ...body, files }]);
    // An error thrown while sending skips both this message and leave.
    showSuccessMessage(id ? 'Cập nhật thành công' : 'Thành công');
    leave();
  });

  return {
    ...{ driver, person, role, employee, isEditing, isLocked, startAnew, complete },
    photos: own.photos,
    change: own.change,
    errorOf: (name: keyof typeof errors) => ({ isError: isTried && name in errors, textError: errors[name] }),
    isBusy: stored.isLoading || employee.isLoading || isSending,
  };
}

/** A request that fails, unlike one that is declined, takes the code with it. */
function useErpEmployee() {
  'use no memo'; // it needs itself
  // The callback names lookup before it is assigned, which works because it runs only after the
  // hook has returned.
  const lookup = useLookup((code) =>
    getUserDriverAPI(code).then(
      ({ data }) => fromErp(data),
      (error: unknown): never => {
        if (!isDeclined(error)) {
          showFailure(error);
          lookup.clear();
        }
        // Thrown again in both cases, so that the lookup never takes a failed request for an
        // employee.
        throw error;
      },
    ),
  );
  return lookup;
}
