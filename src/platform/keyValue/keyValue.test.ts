/*
 * Checks the key-value storage and the move of its older asynchronous part, by planting raw
 * entries in localStorage and reading them back there. The part before the slash in a raw key
 * tells the store: async, sync or secure. Tests of the migration plant a state, run it and compare
 * what stands where; the later ones go through storage itself and also cover a failing write and a
 * mounted component.
 */
import { act, renderHook } from '@testing-library/react-native';

import { forget, storage, useStoredObject } from '.';
import { migrateFromAsyncStorage, securePasswords } from './migration';

/** What the phone holds; `undefined` expects that nothing stands there. */
type Entries = Record<string, string | undefined>;

function plant(entries: Entries) {
  for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value!);
}

function expectStored(entries: Entries) {
  // Only the keys that are named get checked. Comparing pairs makes a failure show which key was
  // wrong.
  for (const [key, value] of Object.entries(entries))
    expect([key, localStorage.getItem(key)]).toEqual([key, value ?? null]);
}

// Jest wants a hook to return nothing or a promise, so void drops the spy.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation());

describe('the move of the asynchronous store', () => {
  // The flag must come from the run under test: it is expected after a success and must be absent
  // after a failure.
  beforeEach(() => storage.delete('hasMigratedFromAsyncStorage'));

  test.each<[string, Entries, Entries]>([
    [
      'takes every key along',
      { 'async/lastCommitmentDate': '2025-04-01', 'async/flag': 'true' },
      { 'async/lastCommitmentDate': undefined, 'async/flag': undefined, 'sync/flag': 'true' },
    ],
    [
      'keeps a newer value',
      { 'async/typecameraQOV': '1', 'sync/typecameraQOV': '2' },
      { 'async/typecameraQOV': undefined, 'sync/typecameraQOV': '2' },
    ],
    [
      'puts plain passwords into the secure store, and nowhere else',
      { 'async/ticket_password': 'a', 'sync/hrm_password': 'b' },
      {
        'async/ticket_password': undefined,
        'sync/ticket_password': undefined,
        'sync/hrm_password': undefined,
        'secure/ticket_password': 'a',
        'secure/hrm_password': 'b',
      },
    ],
  ])('%s', async (_, before, after) => {
    plant(before);
    await migrateFromAsyncStorage();
    expectStored({ ...after, 'sync/hasMigratedFromAsyncStorage': 'true' });
  });

  // One key fails to be written, which stands for an app that ends halfway.
  test('goes on at the next start when it was cut off, and loses nothing', async () => {
    plant({ 'async/DataCart': '[1]', 'async/lastCommitmentDate': '2025-04-01', 'async/typecamera': '2' });
    jest.spyOn(console, 'error').mockImplementation();
    const write = jest.spyOn(localStorage, 'setItem').mockImplementation((key, value) => {
      if (key === 'sync/lastCommitmentDate') throw new Error('No space left');
      // Assigning the property stores the value without calling the replaced setItem again.
      localStorage[key] = value;
    });
    await expect(migrateFromAsyncStorage()).rejects.toThrow('No space left');
    // A key is removed only after its value was written, so the date still stands in the old
    // store. The flag comes after the last key, so the next start tries again.
    expectStored({ 'async/lastCommitmentDate': '2025-04-01', 'sync/hasMigratedFromAsyncStorage': undefined });
    write.mockRestore();

    // Between the two starts the user goes on with the cart.
    storage.set('DataCart', '[1,2]');
    // The second run finds "[1,2]" in place and must not lay the old "[1]" over it.
    await migrateFromAsyncStorage();
    expect(storage.getString('DataCart')).toBe('[1,2]');
    expect(storage.getString('lastCommitmentDate')).toBe('2025-04-01');
    expectStored({ 'async/typecamera': undefined, 'sync/typecamera': '2', 'sync/hasMigratedFromAsyncStorage': 'true' });
  });

  // The secure store can outlast an installation. With no user name in either store the password
  // is removed; with "NV0123" still there it stays.
  test.each([
    ['a new installation', {}, undefined],
    ['an update', { 'async/hrm_username': 'NV0123' }, 'secret'],
  ])('after %s', async (_, before, password) => {
    plant({ ...before, 'secure/hrm_password': 'secret' });
    await migrateFromAsyncStorage();
    expectStored({ 'secure/hrm_password': password });
  });

  test('leaves the ticket session where its readers find it, until it ends', async () => {
    plant({ 'async/TokenTicket': 'old' });
    await migrateFromAsyncStorage();
    expect(storage.getString('TokenTicket')).toBe('old');

    storage.set('TokenTicket', 'new');
    expect(storage.getString('TokenTicket')).toBe('new');

    // No older copy may come back once the session is deleted.
    storage.delete('TokenTicket');
    expect(storage.getString('TokenTicket')).toBeUndefined();
  });
});

test('a phone that has migrated gives up its plain passwords too, but keeps the newer one', async () => {
  // The secure store already has a password, so the plain one is deleted without being copied over
  // it.
  plant({ 'sync/crm_password': 'old', 'secure/crm_password': 'new' });
  await securePasswords();
  expectStored({ 'sync/crm_password': undefined, 'secure/crm_password': 'new' });
});

test('each key keeps its own store', () => {
  storage.set('Datauser', 'courier');
  storage.set('VureridiZEDAZ', 'courier');
  expectStored({ 'async/Datauser': 'courier', 'sync/Datauser': undefined, 'sync/VureridiZEDAZ': 'courier' });

  // A key that was never stored must not make the others fail.
  forget(['Datauser', 'VureridiZEDAZ', 'never stored']);
  expectStored({ 'async/Datauser': undefined, 'sync/VureridiZEDAZ': undefined });
});

test('what a full phone cannot take is there until something else is kept', () => {
  storage.set('customer', 'first');
  const write = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('No space left');
  });
  jest.spyOn(console, 'warn').mockImplementation();
  storage.set('customer', 'second');
  // localStorage still holds "first", so this answer cannot come from there.
  expect(storage.getString('customer')).toBe('second');
  write.mockRestore();

  // Once writing works again, the value that was held back must not hide the newer one.
  storage.set('customer', 'third');
  expect(storage.getString('customer')).toBe('third');
});

test.each([
  ['{"full_name":"Lan"}', { full_name: 'Lan' }],
  ['not JSON', undefined],
  ['[1]', undefined],
  ['null', undefined],
  ['5', undefined],
  ['', undefined],
])('a component sees %j as %j', (text, record) => {
  const { result } = renderHook(() => useStoredObject('DatauserHrm'));
  // The hook is mounted before the text is stored, so the first case also shows that a write
  // reaches a component already drawn.
  act(() => storage.set('DatauserHrm', text));
  expect(result.current[0]).toEqual(record);
});
