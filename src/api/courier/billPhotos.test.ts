/*
 * Checks the forms that `billPhotoForm` builds: the text fields and their order for three kinds of
 * photo, then the name and type of the file. The cases share one courier, photo and bill, and
 * spread them into new objects instead of changing them.
 */
import { md5 } from 'js-md5';

import { billPhotoForm } from './billPhotos';

const courier = { partnerId: 'NV1', cbPartnerID: 7 };
const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg' };
const bill = { bill: 'KV1' };

const ofOneBill = { object_type: '', object_id: 'KV1', bill: 'KV1', upload_type: 'MOBILEAPP' };

test('each kind of photo tells what it is, in its own order', () => {
  // Compared as text because `toEqual` ignores the order of keys. Inside an entry, `undefined`
  // becomes `null`, so a field without a value still has to be listed, like `type_cargo_id` below.
  const text = (form: object) => JSON.stringify(Object.entries(form).slice(1)); // the file comes first
  const entries = (record: object) => JSON.stringify(Object.entries(record));

  expect(text(billPhotoForm('signedCopy', photo, courier, bill))).toBe(
    entries({ object: 'lien-hong', section: 'bill_img_lien_hong_v3', ...ofOneBill, bill_type: 'TR', bpartner_id: 7 }),
  );
  expect(text(billPhotoForm('sharedSignedCopy', photo, courier, { bills: ['KV1', 'KV2'] }))).toBe(
    entries({
      object: 'lien-hong',
      object_type: '',
      section: 'bill_img_lien_hong_multi_v3',
      billList: '["KV1","KV2"]',
      bpartner_id: 7,
      upload_type: 'MOBILEAPP',
      bill_type: 'TR',
      bill_source: 'QOV',
    }),
  );
  expect(text(billPhotoForm('complaintGoods', photo, courier, { ...bill, org_code: 'HCM' }))).toBe(
    entries({
      object: 'khieu-nai-den-bu',
      section: 'bill_img_kndb_v3',
      ...ofOneBill,
      type_img: 'RSK',
      employee_code: 'NV1',
      bpartner_id: 7,
      org_code: 'HCM',
      type_complaint_id: undefined,
      type_cargo_id: undefined,
    }),
  );
});

test.each([
  ['its own', 'signedCopy', photo, { name: 'a.jpg', type: 'image/jpeg' }],
  ['a digest', 'incident', photo, { name: `${md5('a.jpg')}.jpg`, type: 'image/jpeg' }],
  ['a digest', 'incident', { ...photo, type: 'image/png' }, { name: `${md5('a.jpg')}.png`, type: 'image/png' }],
] as const)('the photo goes under %s name (%s)', (_, kind, taken, file) => {
  expect(billPhotoForm(kind, taken, courier, bill).files).toEqual({ uri: photo.uri, ...file });
});

test('photos without names get names of their own, also within one millisecond', () => {
  // Without a `fileName` the digest is made from a time that grows by at least 1 per call: t, t+1,
  // t+2 even when the clock stands still.
  const names = [1, 2, 3].map(() => billPhotoForm('incident', { uri: photo.uri }, courier, bill).files?.name);
  expect(new Set(names).size).toBe(3);
});

test('photos that phones call the same do not take one another’s place', () => {
  const nameOf = (uri: string) =>
    (['signedCopy', 'incident'] as const).map(
      (kind) => billPhotoForm(kind, { uri, fileName: 'IMG_0001.jpg' }, courier, bill).files?.name,
    );
  // Two addresses times two kinds, one plain and one digested name each. Names taken from
  // `fileName` would leave only 2.
  expect(new Set([...nameOf('file:///a.jpg'), ...nameOf('file:///b.jpg')]).size).toBe(4);
});
