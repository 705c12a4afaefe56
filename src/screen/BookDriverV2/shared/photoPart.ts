import type { FilePart } from '@/api/client/form';
import { createImageFormData } from '@/components/photos/createImageFormData';
import type { Photo } from '@/platform/images';

/** A new photo of a record. The service tells its kind by the name of the file. */
export function photoPart(kind: string, photo: Photo): FilePart {
  const { uri, name } = createImageFormData(photo);
  return { uri, name: `_${kind}.${name.split('.').at(-1)}`, type: photo.type || 'image/jpeg' };
}

type Stored = { object_type?: string; image_url?: string };

/** Whether the service has what was sent: a photo of that kind that was not there before. */
export const haveArrived = (parts: FilePart[], now: Stored[] = [], before: Stored[] = []) =>
  parts.every(({ name }) =>
    now.some(
      ({ object_type, image_url }) =>
        name.toUpperCase().startsWith(`_${object_type}.`) && !before.some((one) => one.image_url === image_url),
    ),
  );
