import { useEffect, useEffectEvent } from 'react';

import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm, UPLOAD_SECTIONS } from '@/api/courier/billPhotos';
import { useOfCode } from '@/components/data/useOfCode';
import type { PickedPhotoFile } from '@/components/photos/FileMultiSelectCamera';
import { photosOfLastTry } from '@/features/billPhotos/billSteps';
import type { Photo } from '@/platform/images';
import type { CourierUserRecord } from '@/store/useCourier';
import { usePhotoCheck } from './usePhotoCheck';

const none = { photo: undefined as Photo | undefined, documents: [] as Photo[] };

/** The signed copy of one bill, and the documents that go back with it. They outlast the app's end as a `draft`. */
export function useDeliveryPhotos(code: string, isFound: boolean, draft: string) {
  const { photo, documents, change, clear } = useOfCode(code, none, isFound, `QOV delivery ${draft}`);
  const check = usePhotoCheck(photo);

  // A try may have broken off, as when the phone closed the app: its photos go along with the next one.
  const takeUp = useEffectEvent(async () => {
    const tried = await photosOfLastTry('delivery', code);
    if (tried.length === 0) return; // what is kept may still be on its way into the form
    const isDocument = ({ object }: (typeof tried)[number]) => object === UPLOAD_SECTIONS.documents.object;
    change((taken) => ({
      photo: taken.photo ?? tried.findLast((one) => !isDocument(one)),
      documents: taken.documents.length > 0 ? taken.documents : tried.filter(isDocument),
    }));
  });
  useEffect(() => {
    if (isFound) takeUp().catch(console.warn);
  }, [isFound, code]);

  return {
    photo,
    documents,
    check,
    setPhoto: (photo?: Photo) => change({ photo }),
    addDocuments: (files: PickedPhotoFile[]) =>
      change(({ documents }) => ({
        documents: [...documents, ...files.map(({ uri, file: { name, type } }) => ({ uri, fileName: name, type }))],
      })),
    removeDocument: (index: number) => change({ documents: documents.filter((_, other) => other !== index) }),
    clear,

    uploads: (courier: CourierUserRecord) =>
      [
        ...(photo ? [billPhotoForm('signedCopy', photo, courier, { bill: code })] : []),
        ...documents.map((document) => billPhotoForm('documents', document, courier, { bill: code })),
      ].map(billPhoto),
  };
}
