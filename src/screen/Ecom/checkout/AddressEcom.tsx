/*
 * Edits one entry of the address book, or makes a new one, and sends it when the form is valid.
 * The texts live in the form, while province, district and ward live in a state of their own that
 * the form's place rule reads. Saving gathers both into one address and takes one of two ways:
 * change for an entry that exists, make for a new one. The screen is left only after that has
 * succeeded.
 */
import { useState } from 'react';

import {
  addAddress,
  CreatAddressBooksForEmployee,
  GetListAddressByAndroidKey,
  type AddressBookEntry,
} from '@/api/courier/shopOrders';
import { recordKind } from '@/components/data/records/kinds';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { isEmpty } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PlaceFields, type Places } from '@/components/fields/PlaceFields';
import { useForm } from '@/components/fields/useForm';
import { MyHeader } from '@/components/headers/MyHeader';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { usePlaceLists } from '@/features/places/usePlaceLists';
import type { ScreenProps } from '@/navigation/params';
import { phone, required } from '@/utils/rules';
import { YellowButton } from '../shared/parts';
import { entriesOf, sentAs } from './addresses';

/** An entry has no need of its like. */
export const newAddress = recordKind(
  {
    name: 'shopAddress',
    subApp: 'Ecom',
    make: addAddress,
    wish: ({ fullAddress }) => fullAddress,
    stamps: ['addressCode'],
  },
  async ({ AndroidKey }) => (await GetListAddressByAndroidKey({ AndroidKey })).data,
  {
    newBy: 'content',
    // The address code is not among these fields: it is drawn on the phone, so two entries with
    // the same content would still differ in it. It serves as the key below instead.
    shown: ({ addressName, contactName, contactPhone, fullAddress, wardAreaCode, addressDefault }) => ({
      addressName,
      contactName,
      contactPhone,
      fullAddress,
      wardAreaCode,
      default: addressDefault,
    }),
    keyOf: ({ addressCode }) => addressCode,
    tell: ({ addressName, fullAddress }) => `${addressName}, ${fullAddress}`,
  },
);

/**
 * The place has no text here, but its key lets the form hold a rule and an error for it.
 */
const textsOf = (entry?: AddressBookEntry) => ({
  addressName: entry?.addressName ?? '',
  contactName: entry?.contactName ?? '',
  contactPhone: entry?.contactPhone ?? '',
  fullAddress: entry?.fullAddress ?? '',
  place: undefined,
});

/**
 * An empty code counts as no place at all, just as a missing one does.
 */
const placeOf = (id?: string, name = '') => (id ? { id, name } : undefined);

/** A new address, or a change to one. Either becomes the default. */
export default function AddressEcom({ route }: ScreenProps<'AddressEcom'>) {
  const { codeUser, isEdit } = route.params;
  // The entry is state, not just a param, because a newer version of it can take its place while
  // the screen is open.
  const [entry, setEntry] = useState(route.params.entry);
  // The code is drawn once, when the screen mounts, so saving again after a failure sends the same
  // one. A new code is 'DC', the milliseconds of the clock and a number from 0 to 999; an existing
  // entry keeps its own.
  const [addressCode] = useState(() => entry?.addressCode ?? `DC${Date.now()}${Math.floor(Math.random() * 1000)}`);
  const [places, setPlaces] = useState<Places>({
    province: placeOf(entry?.provinceAreaCode, entry?.provinceAreaName),
    district: placeOf(entry?.districtAreaCode, entry?.districtAreaName),
    ward: placeOf(entry?.wardAreaCode, entry?.wardAreaName),
  });
  const lists = usePlaceLists(places);
  // This needs a chosen district: without one, an empty ward list says nothing about the place.
  const hasNoWards = !!places.district && isEmpty(lists.ward);

  const { form, field, errorOf, isValid, renew } = useForm(textsOf(entry), {
    addressName: required,
    contactName: required,
    contactPhone: phone,
    fullAddress: required,
    // The rule looks at places, not at the form's value. In a district without wards the district
    // itself satisfies it, and the address is then sent with an empty ward code.
    place: () => required(hasNoWards ? places.district : places.ward),
  });

  const make = useMake(newAddress);
  const { change } = useChange<AddressBookEntry>({
    ...entriesOf(codeUser),
    // The entry and the texts are replaced together, so the fields and the next save start from
    // the same version.
    show(now) {
      setEntry(now);
      renew(textsOf(now));
    },
  });
  // An invalid form ends the save before anything is sent. The typed texts are trimmed here,
  // except the phone number, which goes as it is in the form.
  const [save, isSaving] = useAction(async ({ leave }) => {
    if (!isValid()) return;
    const address = {
      addressCode,
      addressName: form.addressName.trim(),
      wardAreaCode: String(places.ward?.id ?? ''),
      districtAreaCode: String(places.district?.id ?? ''),
      provinceAreaCode: String(places.province?.id ?? ''),
      fullAddress: form.fullAddress.trim(),
      contactPhone: form.contactPhone,
      contactName: form.contactName.trim(),
      addressDefault: 'Y',
    };
    // The presence of an entry decides between changing and making; isEdit affects only the title.
    // The arguments are built by a function, so they carry the address that change hands to it.
    if (entry) await change(CreatAddressBooksForEmployee, (now) => [sentAs(codeUser, now)], entry, address);
    else await make([sentAs(codeUser, address)]);
    // A rejected call above skips this line, so the screen stays open with what was typed.
    leave();
  });

  return (
    <FormScreen
      header={<MyHeader title={isEdit ? 'Sửa địa chỉ' : 'Thêm địa chỉ mới'} />}
      busy={isSaving}
      footerBackground={ColorPalette.Neutral_2_1}
      footer={<YellowButton title="Lưu địa chỉ" onPress={save} />}
    >
      <OutlinedTextField required label="Tên địa chỉ" placeholder="Nhà riêng, văn phòng..." {...field('addressName')} />
      <OutlinedTextField required label="Họ tên người nhận" {...field('contactName')} />
      <OutlinedTextField required label="Số điện thoại" keyboardType="phone-pad" {...field('contactPhone')} />
      <PlaceFields required value={places} lists={lists} onChange={setPlaces} {...errorOf('place')} />
      <OutlinedTextField required label="Số nhà, tên đường" {...field('fullAddress')} />
    </FormScreen>
  );
}
