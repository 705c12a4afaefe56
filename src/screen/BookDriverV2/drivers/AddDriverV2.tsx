/*
 * Shows one form for both adding and changing a driver; the presence of an id decides which. The
 * state, the rules and the sending live in useDriverForm, and this screen wires its values and
 * handlers to fields. What the employee's record supplies is read-only here, while the code, the
 * licence photos and the role can be entered. Edits flow back through employee.change and change,
 * and errorOf adds its props to the field it is asked for.
 */
import type { Id } from '@/api/client/engine';
import { getRolesAPI } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { getVehicleAPI, getVehicleGroupAPI, getVehicleTypeAPI, type VehicleRecord } from '@/api/transport/vehicles';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import type { FieldProps } from '@/components/fields/FieldBase';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { SideBySide } from '@/components/rows/SideBySide';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { Section } from '../shared/Section';
import { Licence } from './licence';
import { useDriverForm } from './useDriverForm';

/** Makes an employee a driver, or changes a driver's role and licence. */
export default function AddDriver({ route: { params } }: ScreenProps<'AddDriverV2'>) {
  // The key makes React mount a new Form when the id changes, so entries for one driver cannot
  // linger in the form of another.
  return <Form key={params?.id} id={params?.id} />;
}

/**
 * The rest object form holds isBusy, isEditing, isLocked, startAnew and complete. complete is
 * called through an arrow function, so the press event never reaches it as an argument.
 */
function Form({ id }: { id?: Id }) {
  const { driver, person, role, photos, employee, change, errorOf, ...form } = useDriverForm(id);
  const roles = useOptions(getRolesAPI, [], rowsIn, { warns: true });
  // Only the first vehicle is shown. A driver without one leaves vehicle undefined, and the
  // optional chaining below then gives the fields no value.
  const vehicle = driver?.vehicles?.[0];
  useVehicleLists(vehicle);

  // Typing just passes the text on; the lookup starts when editing ends, and a code of nothing but
  // spaces gets a message instead. Role ids are compared as text, so 4 and '4' count as the same
  // role. While the form is locked, Licence gets no onChange and the role cannot be picked.
  return (
    <FormScreen
      title={id ? 'Cập nhật thông tin tài xế' : 'Thêm mới tài xế'}
      busy={form.isBusy}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Làm mới" icon="autorenew" tone="quiet" onPress={form.startAnew} />
          <ActionButton title="Hoàn tất" icon="check" onPress={() => form.complete()} />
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
            editable={!form.isEditing}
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
          photos={photos}
          onChange={form.isLocked ? undefined : (photos) => change({ photos })}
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
          <PickField
            label="Vai trò"
            editable={!form.isLocked}
            value={role.role_name}
            options={roles}
            textOf={({ role_name }) => role_name}
            isChosen={(one) => String(one.id) === String(role.id)}
            onPick={(picked) => change({ role: picked })}
            {...errorOf('role_id')}
          />
        </SideBySide>
      </Section>
    </FormScreen>
  );
}

/**
 * editable comes after the spread, so a caller's own value cannot make the field editable.
 */
const Fixed = (field: FieldProps) => <OutlinedTextField {...field} editable={false} />;

/** The lists that the driver's vehicle belongs to. Its fields cannot be chosen from them yet. */
function useVehicleLists({ group, type }: Partial<VehicleRecord> = {}) {
  useLoad(getVehicleGroupAPI, [{}], { asksOnReturn: false });
  // Types are asked for by group and vehicles by type, so each of these two calls has arguments
  // only once the vehicle brings the id it depends on. The empty default object lets this hook run
  // before a driver is loaded.
  useLoad(getVehicleTypeAPI, group?.id ? [{ vehicle_group_id: group.id }] : undefined, { asksOnReturn: false });
  useLoad(getVehicleAPI, type?.id ? [{ vehicle_type_id: type.id }] : undefined, { asksOnReturn: false });
}
