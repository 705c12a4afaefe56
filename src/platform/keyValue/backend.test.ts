/**
 * Runs the phone's stores against a mocked database: one Map whose rows carry the store's name
 * before the key, so that equal keys in two stores can be told apart.
 */
const mockRows = new Map<string, string>();
let mockIsFull = false;

jest.mock('expo-sqlite/kv-store', () => ({
  SQLiteStorage: function SQLiteStorage(name: string) {
    return {
      getItemSync: (key: string) => mockRows.get(`${name}/${key}`) ?? null,
      setItemSync(key: string, value: string) {
        if (mockIsFull) throw new Error('database or disk is full');
        mockRows.set(`${name}/${key}`, value);
      },
      removeItemSync: (key: string) => mockRows.delete(`${name}/${key}`),
    };
  },
}));

// By its whole name: tests get the browser's side otherwise.
const { syncStore, asyncStore } = jest.requireActual<typeof import('./backend')>('./backend.ts');

test('the two stores of a phone are apart, and remember only what the database has taken', () => {
  expect(syncStore.get('key')).toBeNull();
  syncStore.set('key', 'first');
  expect([syncStore.get('key'), asyncStore.get('key')]).toEqual(['first', null]);

  // From here each write throws before it reaches the Map. A store that remembered its value
  // before writing would answer "second" below.
  mockIsFull = true;
  expect(() => syncStore.set('key', 'second')).toThrow();
  expect(syncStore.get('key')).toBe('first');

  // The size shows that the row itself is gone.
  syncStore.remove('key');
  expect([syncStore.get('key'), mockRows.size]).toEqual([null, 0]);
});
