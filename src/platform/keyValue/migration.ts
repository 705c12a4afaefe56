import {
  CRM_PASSWORD,
  CRM_USERNAME,
  DRIVER_PASSWORD,
  DRIVER_USERNAME,
  HRM_PASSWORD,
  HRM_USERNAME,
  MIGRATED_KEY,
  TICKET_PASSWORD,
  TICKET_USERNAME,
} from '@/constants/storageKeys';
import { secureStore } from '@/platform/secureStore';
import { storage } from '.';
import { asyncStore, syncStore } from './backend';

/** The remembered passwords, each under the key of the name that belongs to it. */
const passwords = {
  [DRIVER_USERNAME]: DRIVER_PASSWORD,
  [HRM_USERNAME]: HRM_PASSWORD,
  [CRM_USERNAME]: CRM_PASSWORD,
  [TICKET_USERNAME]: TICKET_PASSWORD,
};

/** An iPhone keeps its safe when the app is removed, but not the names: the next installation may be another user's. */
async function forgetEarlierInstallation() {
  for (const [name, password] of Object.entries(passwords)) {
    if ((syncStore.get(name) ?? asyncStore.get(name)) === null) await secureStore.remove(password);
  }
}

/** Earlier versions remembered passwords as plain text. Runs at every start, also on phones that have migrated. */
export async function securePasswords() {
  for (const key of Object.values(passwords)) {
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
  await forgetEarlierInstallation();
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
