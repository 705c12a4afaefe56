/**
 * Keeps photos as blobs in the browser's IndexedDB, under the id of their entry, and hands out
 * object URLs for reading them. Everything stored goes through `ask`, which shares one connection,
 * opened at first use. The URLs live only in this map, so each page load makes them anew.
 */
const addresses = new Map<string, string>();

let database: Promise<IDBDatabase> | undefined;

const open = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('outbox', 1);
    request.onupgradeneeded = () => void request.result.createObjectStore('photos');
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** Answers when the change is safely stored. */
async function ask<Answer>(mode: IDBTransactionMode, question: (photos: IDBObjectStore) => IDBRequest<Answer>) {
  const transaction = (await (database ??= open())).transaction('photos', mode);
  // The request must follow without an await in between, since a transaction with nothing to do
  // completes by itself.
  const request = question(transaction.objectStore('photos'));
  return new Promise<Answer>((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

export async function copyPhoto(id: string, source: string) {
  const photo = await (await fetch(source)).blob();
  await ask('readwrite', (photos) => photos.put(photo, id));
}

export async function photoAddress(id: string) {
  const known = addresses.get(id);
  if (known) return known;
  const photo: Blob | undefined = await ask('readonly', (photos) => photos.get(id));
  if (!photo) throw new Error(`No photo ${id}`);
  const address = URL.createObjectURL(photo);
  // Remembered so that repeated calls share one URL and `deletePhoto` can revoke it, which lets
  // the browser free the blob.
  addresses.set(id, address);
  return address;
}

export async function deletePhoto(id: string) {
  URL.revokeObjectURL(addresses.get(id) ?? '');
  addresses.delete(id);
  await ask('readwrite', (photos) => photos.delete(id));
}

export const listPhotos = async () => (await ask('readonly', (photos) => photos.getAllKeys())).map(String);

export const canRead = (source: string) =>
  fetch(source).then(
    ({ ok }) => ok,
    () => false,
  );
