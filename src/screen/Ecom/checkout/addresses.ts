/*
 * Shapes an address book entry for sending and tells `useChange` how to find it again. Both
 * helpers take the user's key first, since requests are made for that user, and entries are
 * matched by `addressCode`.
 */
import { GetListAddressByAndroidKey, type AddressBookEntry } from '@/api/courier/shopOrders';
import { rowIn } from '@/components/data/useChange';
import type { InfoRow } from '@/components/rows/InfoRows';

/** An entry as it is sent. It becomes the one that is used. */
export const sentAs = (AndroidKey: string, entry: AddressBookEntry) => {
  const { addressCode, addressName, contactName, contactPhone, fullAddress } = entry;
  const { wardAreaCode, districtAreaCode, provinceAreaCode } = entry;
  const place = { wardAreaCode, districtAreaCode, provinceAreaCode };
  return {
    AndroidKey,
    addressCode,
    addressName,
    ...place,
    fullAddress,
    contactPhone,
    contactName,
    default: 'Y',
  } as const;
};

/** How `useChange` reads an entry anew. */
export const entriesOf = (AndroidKey: string) => ({
  read: rowIn<AddressBookEntry>(
    async () => (await GetListAddressByAndroidKey({ AndroidKey })).data,
    ({ addressCode }) => addressCode,
  ),
  rows,
});

/**
 * `entriesOf` uses this constant although it stands further up. That works because its body runs
 * only when called, so it must not be called while this module is still loading.
 */
const rows: InfoRow<AddressBookEntry>[] = [
  { label: 'Họ tên người nhận', value: ({ contactName }) => contactName },
  { label: 'Số điện thoại', value: ({ contactPhone }) => contactPhone },
  { label: 'Số nhà, tên đường', value: ({ fullAddress }) => fullAddress },
];
