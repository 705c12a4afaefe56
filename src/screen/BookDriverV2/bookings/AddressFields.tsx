/*
 * Offers province, district, ward and a free address line for a customer's place. Each list below
 * the first is asked for with the id picked one level up, so the fields are filled from top to
 * bottom. The form belongs to the caller: every pick, clearing or typed text goes out through
 * `change` as a part of it.
 */
import { getDistrict, getProvince, getWard } from '@/api/transport/roads';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PickField } from '@/components/sheets/PickField';
import { searchHint } from '../shared/loads';
import { noDistrict, noProvince, noWard, type PlaceForm } from './enteredPlace';

/**
 * With `showsErrors` on, each picker without an id is marked; the address line has no such mark.
 */
type Props = { form: PlaceForm; change: (part: Partial<PlaceForm>) => void; showsErrors: boolean };

/**
 * Code "01" and name "A" give "01 - A"; without a code the name stands alone, with no dash before
 * it. Only the lists use this, the fields show the bare name.
 */
const coded = (code: string | undefined, name: string) => (code ? `${code} - ${name}` : name);

/** A customer's place, by the transport service's own lists. */
export function AddressFields({ form, change, showsErrors }: Props) {
  // The ids decide what is listed, chosen and marked as missing; the names are only shown.
  const { province_id, district_id, ward_id } = form;
  const provinces = useOptions(getProvince, [], ({ data }) => data);
  // Without a province there is nothing to ask by, so no arguments are passed. The wards hang on
  // the district in the same way.
  const districts = useOptions(getDistrict, province_id ? [{ province_id }] : undefined, ({ data }) => data);
  const wards = useOptions(getWard, district_id ? [{ district_id }] : undefined, ({ data }) => data);

  // A picked id and its name go out in one change, together with the blanks for the levels below,
  // because a district or ward of the former choice would not fit the new one.
  return (
    <>
      <PickField
        label="Tỉnh thành"
        title="Chọn tỉnh thành"
        search={searchHint}
        value={form.province_name}
        options={provinces}
        textOf={(province) => coded(province.province_code, province.province_name)}
        isChosen={({ id }) => id === province_id}
        onPick={({ id, province_name }) => change({ province_id: id, province_name, ...noDistrict, ...noWard })}
        onClear={() => change(noProvince)}
        isError={showsErrors && !province_id}
      />
      <PickField
        label="Quận huyện"
        title="Chọn quận huyện"
        search={searchHint}
        value={form.district_name}
        options={districts}
        textOf={(district) => coded(district.district_code, district.district_name)}
        isChosen={({ id }) => id === district_id}
        onPick={({ id, district_name }) => change({ district_id: id, district_name, ...noWard })}
        onClear={() => change(noDistrict)}
        isError={showsErrors && !district_id}
      />
      <PickField
        label="Phường xã"
        title="Chọn phường xã"
        search={searchHint}
        value={form.ward_name}
        options={wards}
        textOf={(ward) => coded(ward.ward_code, ward.ward_name)}
        isChosen={({ id }) => id === ward_id}
        onPick={({ id, ward_name }) => change({ ward_id: id, ward_name })}
        onClear={() => change(noWard)}
        isError={showsErrors && !ward_id}
      />
      <OutlinedTextField
        label="Địa chỉ"
        placeholder="Địa chỉ"
        numberOfLines={3}
        value={form.address}
        onChangeText={(address) => change({ address })}
      />
    </>
  );
}
