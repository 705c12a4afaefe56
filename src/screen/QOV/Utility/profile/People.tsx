/*
 * Gives the form parts for the courier's own data and for one emergency contact. Both read the
 * profile and send each edit through change, keeping no state of their own. Errors show only when
 * isMarked is set, and they only mark a field; it is the form that stops an update.
 */
import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { fixed } from '@/components/data/useOptions';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { SheetField } from '@/components/sheets/SheetField';
import { MOIQUANHE, NOICAPCCCD } from '@/constants/profile';
import { dayOf } from '@/utils/days';
import { localize } from '@/utils/localize';
import { validateidentity } from '@/utils/validators';
import { Choice, Subtitle, textField, type Editing, type Option } from './fields';
import { isWrongPhone } from './profile';

const nameField = { label: 'Họ và tên', placeholder: 'Nhập họ tên' };
const phoneField = {
  label: 'Số điện thoại',
  placeholder: 'Nhập số điện thoại',
  keyboardType: 'numeric',
  textError: 'Số điện thoại không hợp lệ',
} as const;

export function PersonalData(editing: Editing) {
  const { profile, change, isMarked } = editing;
  // The stored date goes through dayOf for the picker. Where that gives null or undefined, the
  // field shows the stored text as it is.
  const issued = dayOf(profile.date_of_identity_card);
  const empty = localize('khongduocdetrong');

  // A name of blanks alone is trimmed to '' and counts as missing, and the phone must be both
  // present and right. The place of issue is marked for '' but not for undefined. The CIC points
  // lose dots and commas as they are typed, so '1.250' is kept as '1250'.
  return (
    <>
      <LabelledInput
        required
        {...nameField}
        {...textField(editing, 'full_name')}
        isError={isMarked && !profile.full_name?.trim()}
        textError={empty}
      />
      <LabelledInput
        required
        {...phoneField}
        {...textField(editing, 'phone')}
        isError={isMarked && (!profile.phone || isWrongPhone(profile.phone))}
      />
      <LabelledInput
        required
        label="Số CCCD"
        placeholder="Nhập số CCCD"
        keyboardType="numeric"
        {...textField(editing, 'identity_card')}
        isError={isMarked && !validateidentity(profile.identity_card ?? '')}
        textError="Số cccd không hợp lệ"
      />
      <SheetField
        required
        look="form"
        label="Ngày cấp CCCD"
        value={issued ?? profile.date_of_identity_card}
        isError={isMarked && !profile.date_of_identity_card}
        textError={empty}
      >
        {(sheet) => (
          <DateTimeSheet
            {...sheet}
            mode="date"
            value={issued}
            onPick={(date) => change({ date_of_identity_card: dayOf(date) })}
          />
        )}
      </SheetField>
      <Choice
        required
        label="Nơi cấp CCCD"
        placeholder="Nhập nơi cấp CCCD"
        value={profile.place_of_identity_card}
        options={fixed(NOICAPCCCD)}
        onPick={({ name }) => change({ place_of_identity_card: name })}
        isError={isMarked && profile.place_of_identity_card === ''}
      />
      <LabelledInput
        label="Điểm CIC"
        placeholder="Nhập điểm CIC"
        keyboardType="numeric"
        value={String(profile.cic_point ?? '')}
        onChangeText={(text) => change({ cic_point: text.replace(/[.,]/g, '') })}
      />
    </>
  );
}

/**
 * These are the endings of the profile's field names: '01' reaches emergency_name_01,
 * emergency_phone_01 and so on.
 */
type ContactNumber = '01' | '02';

/**
 * The name is what the field shows and compares, and the id goes with it; changed apart, the two
 * could stand for different relations.
 */
const relationFields = (number: ContactNumber, { id, name }: Option) => ({
  [`emergency_related_${number}`]: name,
  [`emergency_related_id_${number}`]: id,
});

/**
 * The contact's name and address are never marked. The phone is left to isWrongPhone alone,
 * without the separate test for an empty one that the courier's own phone gets.
 */
export function EmergencyContact({ title, number, ...editing }: Editing & { title: string; number: ContactNumber }) {
  const { profile, change, isMarked } = editing;
  const relation = profile[`emergency_related_${number}`];

  return (
    <>
      <Subtitle>{title}</Subtitle>
      <LabelledInput {...nameField} {...textField(editing, `emergency_name_${number}`)} />
      <LabelledInput
        {...phoneField}
        {...textField(editing, `emergency_phone_${number}`)}
        isError={isMarked && isWrongPhone(profile[`emergency_phone_${number}`])}
      />
      <LabelledInput
        label="Địa chỉ"
        placeholder="Nhập địa chỉ"
        {...textField(editing, `emergency_address_${number}`)}
      />
      <Choice
        label="Mối liên hệ"
        placeholder="Mối liên hệ"
        value={relation}
        options={fixed(MOIQUANHE)}
        onPick={(option) => change(relationFields(number, option))}
        isError={isMarked && relation === ''}
      />
    </>
  );
}
