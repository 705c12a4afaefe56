import type { FilePart } from '@/api/client/form';
import { createImageFormData } from '@/components/photos/createImageFormData';
import type { Photo } from '@/platform/images';

/** A new photo of a record. The service tells its kind by the name of the file. */
export function photoPart(kind: string, photo: Photo): FilePart {
  const { uri, name } = createImageFormData(photo);
  return { uri, name: `_${kind}.${name.split('.').at(-1)}`, type: photo.type || 'image/jpeg' };
}
