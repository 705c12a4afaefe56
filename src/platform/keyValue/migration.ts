import { CRM_PASSWORD, DRIVER_PASSWORD, HRM_PASSWORD, MIGRATED_KEY, TICKET_PASSWORD } from '@/constants/storageKeys';
import { secureStore } from '@/platform/secureStore';
import { storage } from '.';
import { asyncStore, syncStore } from './backend';

/** Earlier versions remembered passwords as plain text. Runs at every start, also on phones that have migrated. */
export async function securePasswords() {
  for (const key of [DRIVER_PASSWORD, HRM_PASSWORD, CRM_PASSWORD, TICKET_PASSWORD]) {
    const password = syncStore.get(key) ?? asyncStore.get(key);
    if (password === null) continue;
    if (!(await secureStore.get(key))) await secureStore.set(key, password);
    storage.delete(key);
  }
}

export const hasMigratedFromAsyncStorage = storage.getBoolean(MIGRATED_KEY) === true;

/** Moves the asynchronous store into the synchronous one, once in the life of an installation. */
export async function migrateFromAsyncStorage() {
  const start = Date.now();
  console.log('Moving the asynchronous store');
  await securePasswords();

  for (const key of asyncStore.keys()) {
    try {
      // Without a wait between reading and removing: the first screens already write.
      const value = asyncStore.get(key);
      if (value !== null && syncStore.get(key) === null) syncStore.set(key, value);
      asyncStore.remove(key);
    } catch (error) {
      console.error(`Could not move ${key}`, error);
      throw error; // the next start moves the rest
    }
  }

  storage.set(MIGRATED_KEY, true);
  console.log(`Moved the asynchronous store in ${Date.now() - start} ms`);
}
