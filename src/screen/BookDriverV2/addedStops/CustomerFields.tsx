/*
 * Collects the name, phone number and address of a customer for a new stop. Name and phone write
 * straight to the form shared through `stop`, while the address opens a sheet that leads through
 * lists of places to a text field for the street. `nextList` works out from the codes chosen so
 * far which list is due, and `AddressSheet` holds those parts in its own state until the user
 * finishes.
 */
import { useState } from 'react';

import { fixed } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { OptionList } from '@/components/sheets/OptionList';
import { SheetField } from '@/components/sheets/SheetField';
import { districtsOf, wardsOf } from '@/constants/places/lookup';
import { ProvinceAreaCodes } from '@/constants/places/ProvinceAreaCodes';
import { validatephone } from '@/utils/validators';
import { FormSheet } from '../running/FormSheet';
import { ActionButton } from '../shared/ActionButton';
import type { IncurredStopForm } from './stopDraft';
import type { StopForm } from './useStopForm';

/**
 * Errors show only while `isTried` is set. The address sheet is mounted only while it is visible,
 * so each opening begins again at the province, and closing it early drops what was chosen.
 */
export const CustomerFields = ({ stop: { form, change, isTried } }: { stop: StopForm }) => (
  <>
    <OutlinedTextField
      label="Tên khách hàng"
      value={form.customer_name}
      isError={isTried && !form.customer_name}
      onChangeText={(customer_name) => change({ customer_name })}
    />
    <OutlinedTextField
      label="Số điện thoại"
      keyboardType="number-pad"
      value={form.customer_phone}
      isError={isTried && !validatephone(form.customer_phone ?? '')}
      onChangeText={(customer_phone) => change({ customer_phone })}
    />
    <SheetField
      label="Địa chỉ"
      numberOfLines={3}
      value={form.customer_address}
      isError={isTried && !form.customer_address}
    >
      {({ visible, onClose }) => visible && <AddressSheet form={form} onDone={change} onClose={onClose} />}
    </SheetField>
  </>
);

/**
 * `parts` is what a pick merges into the address so far; `code` serves only to find the entry that
 * the form already holds.
 */
type Choice = { name: string; code: string; parts: IncurredStopForm };

/** The list that is next to choose from. There is none after the ward, nor in a district without wards. */
function nextList({ city_code, district_code, ward_code }: IncurredStopForm) {
  // An empty list becomes undefined, which `AddressSheet` takes as the sign to show the street
  // field. This holds at each level, so a province without districts would skip to the street too.
  const list = (title: string, field: keyof IncurredStopForm, options: Choice[]) =>
    options.length > 0 ? { title, field, options } : undefined;

  // Only what follows the first hyphen of the name is kept as the city, including a space: "X - Hà
  // Nội" gives " Hà Nội". Without a hyphen `indexOf` gives -1, the slice starts at 0 and the whole
  // name stays.
  if (!city_code) {
    const choices = ProvinceAreaCodes.map(({ name, areacode: code }) => ({
      name,
      code,
      parts: { city: name.slice(name.indexOf('-') + 1), city_code: code },
    }));
    return list('Tỉnh/thành', 'city_code', choices);
  }
  if (!district_code) {
    const choices = districtsOf(city_code).map(({ name, id: code }) => ({
      name,
      code,
      parts: { district: name, district_code: code },
    }));
    return list('Quận/huyện', 'district_code', choices);
  }
  if (ward_code) return undefined;
  const choices = wardsOf(district_code).map(({ name, ward_id: code }) => ({
    name,
    code,
    parts: { ward: name, ward_code: code },
  }));
  return list('Phường/xã', 'ward_code', choices);
}

type Props = { form: IncurredStopForm; onDone: (address: IncurredStopForm) => void; onClose: () => void };

/** Province, district, ward and street in one pass. The form gets all four together, or none. */
function AddressSheet({ form, onDone, onClose }: Props) {
  // Only the street is carried over from the form. The ward keys are present from the start, so an
  // address without a ward hands them over as undefined instead of leaving them out.
  const [parts, setParts] = useState<IncurredStopForm>({
    address: form.address,
    ward: undefined,
    ward_code: undefined,
  });
  const list = nextList(parts);

  function finish() {
    // `join` turns missing parts into empty texts but keeps their commas: no street, then "Kim
    // Mã", "Ba Đình" and " Hà Nội" give ",Kim Mã,Ba Đình, Hà Nội".
    onDone({ ...parts, customer_address: [parts.address, parts.ward, parts.district, parts.city].join(',') });
    onClose();
  }

  // The key changes with the level, so React mounts a new list for each one and no state, such as
  // a typed search, passes from provinces to districts.
  return list ? (
    <OptionList
      key={list.field}
      visible
      staysOpen
      title={list.title}
      search="Nhập để tìm kiếm"
      options={fixed(list.options)}
      textOf={({ name }) => name}
      isChosen={({ code }) => code === form[list.field]}
      onPick={(choice) => setParts({ ...parts, ...choice.parts })}
      onClose={onClose}
    />
  ) : (
    <FormSheet visible title="Địa chỉ" onClose={onClose} buttons={<ActionButton title="Xong" onPress={finish} />}>
      <OutlinedTextField
        label="Địa chỉ"
        placeholder="Địa chỉ"
        numberOfLines={3}
        value={parts.address}
        onChangeText={(address) => setParts({ ...parts, address })}
      />
    </FormSheet>
  );
}
