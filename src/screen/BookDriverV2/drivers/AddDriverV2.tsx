import { useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '@/api/client/engine';
import {
  getDetailedDriverAPI,
  getRolesAPI,
  getUserDriverAPI,
  updateDriverV2API,
  type DriverRecord,
} from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { getVehicleAPI, getVehicleGroupAPI, getVehicleTypeAPI, type VehicleRecord } from '@/api/transport/vehicles';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { shows, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import { useOptions } from '@/components/data/useOptions';
import type { FieldProps } from '@/components/fields/FieldBase';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { SideBySide } from '@/components/rows/SideBySide';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useRights } from '@/store/useRights';
import { showErrorMessage, showFailure, showSuccessMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { errorsOf, required } from '@/utils/rules';
import { ActionButton, navy } from '../shared/ActionButton';
import { draftOfChange } from '../shared/draftOfChange';
import { haveArrived } from '../shared/photoPart';
import { Section } from '../shared/Section';
import { driverRules, fromDriver, fromErp } from './driverForm';
import { Licence, licenceParts, type LicencePhotos } from './licence';
import { newDriver } from './records';

const { FLEET_MANAGEMENT__D__DRIVER__CREATE: creates, FLEET_MANAGEMENT__DRIVER__UPDATE: updates } = FEATURES;

/** What is entered for one employee, and goes out for no other. */
const nothingYet = { role: undefined as { id?: Id; role_name?: string } | undefined, photos: {} as LicencePhotos };

/** Makes an employee a driver, or changes a driver's role and licence. */
export default function AddDriver({ route: { params } }: ScreenProps<'AddDriverV2'>) {
  return <Form key={params?.id} id={params?.id} />;
}

function Form({ id }: { id?: Id }) {
  const { has, check } = useRights();
  const isEditing = !!id && has(updates);
  const isLocked = !!id && !isEditing;
  const stored = useLoad(getDetailedDriverAPI, isEditing ? [id] : undefined, { asksOnReturn: false });
  const roles = useOptions(getRolesAPI, [], rowsIn, { warns: true });
  const employee = useErpEmployee();
  const driver = stored.data?.data;
  const vehicle = driver?.vehicles?.[0];
  useVehicleLists(vehicle);

  const draft = id ? draftOfChange('driver', driver) : 'Driver new driver';
  const own = useOfCode(employee.code.trim(), nothingYet, false, draft);
  const [isTried, setTried] = useState(false);
  const role = own.role ?? { id: driver?.role_id, role_name: driver?.role?.role_name };
  const person = driver ? fromDriver(driver) : (employee.record ?? fromErp({ value: employee.code }));
  const errors = errorsOf({ ...driverRules, email: required }, { ...person, role_id: role.id });
  const errorOf = (name: keyof typeof errors) => ({ isError: isTried && name in errors, textError: errors[name] });

  // What was entered before any code belongs to the first employee who is found, and to no later one.
  const bind = useEffectEvent(() => own.change({}));
  useEffect(() => {
    if (employee.record) bind();
  }, [employee.record]);

  useEffect(() => {
    if (isLocked) showErrorMessage(updates.message_errors);
  }, [isLocked]);

  async function startAnew() {
    if (!isEditing) return showErrorMessage(updates.message_errors);
    if (!(await stored.reload())) return;
    own.change(nothingYet);
  }

  const create = useMake(newDriver);
  const drivers = useChange<DriverRecord>({
    read: async () => (await stored.current())?.data,
    rows: [{ label: 'Vai trò', value: (one) => one.role?.role_name }],
    isStored: (now, edited, before) => shows(now, edited) && haveArrived(licenceParts(own.photos), now.img, before.img),
  });
  const [complete, isSending] = useAction(async ({ leave }) => {
    if (id && !check(updates)) return;
    const found = id ? driver && person : await employee.look();
    const body = found && { ...found, role_id: role.id! };
    if (!body || Object.keys(errorsOf(driverRules, body)).length) return setTried(true);
    if (!id && !check(creates)) return;

    const files = licenceParts(own.photos);
    if (driver) {
      const bodyOf = (now: DriverRecord) => ({ ...fromDriver(now), role_id: now.role_id!, files });
      await drivers.change(updateDriverV2API, (now) => [now.id, bodyOf(now)], driver, { role_id: role.id });
    } else await create([{ ...body, files }]);
    showSuccessMessage(id ? 'Cập nhật thành công' : 'Thành công');
    leave();
  });

  const roleField = (
    <PickField
      label="Vai trò"
      editable={!isLocked}
      value={role.role_name}
      options={roles}
      textOf={({ role_name }) => role_name}
      isChosen={(one) => String(one.id) === String(role.id)}
      onPick={(picked) => own.change({ role: picked })}
      {...errorOf('role_id')}
    />
  );

  return (
    <FormScreen
      title={id ? 'Cập nhật thông tin tài xế' : 'Thêm mới tài xế'}
      busy={stored.isLoading || employee.isLoading || isSending}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Làm mới" icon="autorenew" tone="quiet" onPress={startAnew} />
          <ActionButton title="Hoàn tất" icon="check" onPress={() => complete()} />
        </>
      }
    >
      <Section title="Thông tin cơ bản">
        <SideBySide>
          <OutlinedTextField
            label="Mã nhân viên"
            placeholder="Mã nhân viên"
            autoCapitalize="characters"
            autoCorrect={false}
            editable={!isEditing}
            value={person.user_code}
            onChangeText={employee.change}
            onEndEditing={() =>
              employee.code.trim() ? employee.look() : showErrorMessage('Vui lòng nhập mã nhân viên')
            }
            {...errorOf('user_code')}
          />
          <Fixed label="Số điện thoại" value={person.phone} {...errorOf('phone')} />
        </SideBySide>
        <Fixed label="Họ tên tài xế" value={person.full_name} {...errorOf('full_name')} />
        <Fixed label="Email" value={person.email} {...errorOf('email')} />
        <PressableTextField label="Chi nhánh" editable={false} value={person.org_name} {...errorOf('org_code')} />
      </Section>
      <Section title="Giấy phép lái xe">
        <Licence
          driver={driver}
          photos={own.photos}
          onChange={isLocked ? undefined : (photos) => own.change({ photos })}
        />
      </Section>
      <Section title="Thông tin xe">
        {!!id && (
          <SideBySide>
            <Fixed label="Nhóm xe" value={vehicle?.group?.group_name} />
            <Fixed label="Loại xe" value={vehicle?.type?.type_name} />
          </SideBySide>
        )}
        <SideBySide>
          {!!id && <Fixed label="Biển số xe" value={vehicle?.license_plate_short} />}
          {roleField}
        </SideBySide>
      </Section>
    </FormScreen>
  );
}

const Fixed = (field: FieldProps) => <OutlinedTextField {...field} editable={false} />;

/** A request that fails, unlike one that is declined, takes the code with it. */
function useErpEmployee() {
  'use no memo'; // it needs itself
  const lookup = useLookup((code) =>
    getUserDriverAPI(code).then(
      ({ data }) => fromErp(data),
      (error: unknown): never => {
        if (!isDeclined(error)) {
          showFailure(error);
          lookup.clear();
        }
        throw error;
      },
    ),
  );
  return lookup;
}

/** The lists that the driver's vehicle belongs to. Its fields cannot be chosen from them yet. */
function useVehicleLists({ group, type }: Partial<VehicleRecord> = {}) {
  useLoad(getVehicleGroupAPI, [{}], { asksOnReturn: false });
  useLoad(getVehicleTypeAPI, group?.id ? [{ vehicle_group_id: group.id }] : undefined, { asksOnReturn: false });
  useLoad(getVehicleAPI, type?.id ? [{ vehicle_type_id: type.id }] : undefined, { asksOnReturn: false });
}
