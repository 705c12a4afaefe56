/*
 * Checks what the stored login data allow and how they are read: the rights of a transport user,
 * the roles of a courier, and courier records in older shapes. The tests write raw text to storage
 * and read it through the hooks, so that parsing and lookup are covered together.
 */
import { act, renderHook } from '@testing-library/react-native';

import { FEATURES } from '@/constants/fleet';
import { dataRoleTPVH } from '@/constants/roles';
import { storage } from '@/platform/keyValue';
import { onMessage } from '@/utils/messages';
import { holdsRole, useCourier } from './useCourier';
import { useRights } from './useRights';
import { storedUser } from './users';

const createVehicle = FEATURES.FLEET_MANAGEMENT__VEHICLE__CREATE;

// A right counts only as a whole entry of a list, in the same case. The fourth row is a bare JSON
// text: `includes` on it would find the code, so it must not pass for a list.
test.each([
  ['["FLEET_MANAGEMENT__VEHICLE__CREATE"]', true],
  ['["fleet_management__vehicle__create"]', false],
  ['["FLEET_MANAGEMENT__VEHICLE__CREATE__ALL"]', false],
  ['"FLEET_MANAGEMENT__VEHICLE__CREATE"', false],
  ['{}', false],
  ['not JSON', false],
  [undefined, false],
])('with the rights %s a user may create vehicles: %p', (stored, isGranted) => {
  const shown: string[] = [];
  onMessage(({ text }) => shown.push(text));
  if (stored) storage.set('FeaturesDriver', stored);
  const { result } = renderHook(useRights);

  expect(result.current.has(createVehicle)).toBe(isGranted);
  // `has` is silent; only `check` below may show the message.
  expect(shown).toEqual([]);
  expect(result.current.check(createVehicle)).toBe(isGranted);
  expect(shown).toEqual(isGranted ? [] : ['Không thể tạo xe']);
});

test.each([
  ['[{"roleID":1000025,"roleName":"Trưởng phòng Vận hành"}]', true],
  ['[{"roleID":1000024,"roleName":"Điều độ"}]', false],
  ['', false],
  ['{"roleID":1000025}', false],
])('a courier with the roles %s heads operations: %p', (datarole, isHead) => {
  const { result } = renderHook(useCourier);
  // Stored after the hook was rendered, so this also proves that `useCourier` follows a change in
  // storage.
  act(() => storage.set('VureridiZEDAZ', JSON.stringify({ partnerId: '00123', datarole })));
  expect(holdsRole(result.current, dataRoleTPVH)).toBe(isHead);
});

// Numbers in `partnerId` and `OrgCode` become text, while `ErpUserID` stays a number. A null
// `partnerId` becomes '', a null `OrgCode` becomes undefined, and an empty `PostCode` stays as it
// is.
test.each([
  [
    { partnerId: 29001, OrgCode: 29, ErpUserID: 7 },
    { partnerId: '29001', OrgCode: '29', ErpUserID: 7 },
  ],
  [
    { partnerId: null, OrgCode: null, PostCode: '' },
    { partnerId: '', OrgCode: undefined, PostCode: '' },
  ],
])('the courier whom an earlier version has stored as %j is read as %j', (stored, courier) => {
  storage.set('VureridiZEDAZ', JSON.stringify(stored));
  // Reading directly and reading through the hook must give the same record.
  expect(storedUser('QOV')).toMatchObject(courier);
  expect(renderHook(useCourier).result.current).toMatchObject(courier);
});
