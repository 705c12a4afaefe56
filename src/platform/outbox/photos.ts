import { Directory, File, Paths } from 'expo-file-system';

/** The phone empties its cache, where photos are taken; nothing but this app touches what lies here. */
const folder = () => new Directory(Paths.document, 'outbox');
const file = (id: string) => new File(folder(), id);
/** Upload parts of iPhones name their file without "file://". */
const sourceFile = (source: string) => new File(source.replace(/^\//, 'file:///'));

/** Copies a photo. One that is there already is replaced: it may be half a copy. */
export async function copyPhoto(id: string, source: string) {
  folder().create({ intermediates: true, idempotent: true });
  await sourceFile(source).copy(file(id), { overwrite: true });
}

/** Where the copy can be read. An address that was stored would be wrong after an update of the app. */
export async function photoAddress(id: string) {
  if (!file(id).exists) throw new Error(`No photo ${id}`);
  return file(id).uri;
}

export async function deletePhoto(id: string) {
  if (file(id).exists) file(id).delete();
}

export const listPhotos = async () =>
  folder().exists
    ? folder()
        .list()
        .map(({ name }) => name)
    : [];

export const canRead = async (source: string) => sourceFile(source).exists;
