import { uploadFileRMS } from '@/api/common/uploads';
import type { RejectedImageRecord } from '@/api/courier/rejectedPhotos';
import { createImageFormData } from '@/components/photos/createImageFormData';
import type { Photo } from '@/platform/images';

/** What a courier may do about a refused photo, and how the service calls it. */
export const actions = [
  { name: 'Bổ sung ảnh', handling: '2' },
  { name: 'Không bổ sung ảnh', handling: '1' },
] as const;

export type Answer = { handling: '1' | '2'; reason: string };
export const emptyAnswer: Answer = { handling: '2', reason: '' };

/** Stores a photo in the place of a refused one. Answers where. */
export const storeReplacement = ({ typecode, bill }: RejectedImageRecord, photo: Photo) =>
  new Promise<string>((resolve, reject) => {
    const form = {
      object: String(typecode) === '400' ? 'lien-hong' : 'chung-tu',
      object_id: bill,
      files: { ...createImageFormData(photo), type: 'image/jpeg' },
    } as const;
    uploadFileRMS(form, (stored) => {
      const path = stored?.data[0];
      if (path) resolve(path);
      else reject(new Error('The photo was not stored'));
    });
  });
