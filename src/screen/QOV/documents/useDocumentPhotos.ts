import { useKeptList } from '@/components/data/useKeptForm';
import type { PickedPhotoFile } from '@/components/photos/FileMultiSelectCamera';
import { outbox, useOutbox } from '@/platform/outbox';

/** `bill` is missing while none has been found. */
type DocumentPhoto = PickedPhotoFile & { bill?: string; isTried?: boolean };

const isOf = (photo: DocumentPhoto, bill: string) => (photo.bill ?? bill) === bill;

/** Photos of documents, each for one bill. One that was sent in vain stays until the outbox has got rid of it. */
export function useDocumentPhotos() {
  const [taken, setTaken] = useKeptList<DocumentPhoto>('QOV documents', []);
  const waiting = useOutbox('QOV');
  const entryOf = (photo: DocumentPhoto) => waiting.find((entry) => entry.photo?.uri === photo.uri);
  const left = taken.filter((photo) => !photo.isTried || entryOf(photo));

  return {
    of: (bill: string) => left.filter((photo) => isOf(photo, bill)),
    /** Another bill that has photos. */
    otherThan: (bill: string) => left.find((photo) => !isOf(photo, bill))?.bill,

    add: (photos: PickedPhotoFile[], bill?: string) =>
      setTaken((others) => [...others, ...photos.map((photo) => ({ ...photo, bill }))]),

    remove(removed: DocumentPhoto) {
      const entry = entryOf(removed);
      if (entry) void outbox.remove(entry.id);
      setTaken((photos) => photos.filter(({ path }) => path !== removed.path));
    },

    /** What was taken before any bill was found belongs to this one, and to no later one. */
    bind: (bill: string, isTried = false) =>
      setTaken((photos) =>
        photos.map((photo) => (isOf(photo, bill) ? { ...photo, bill, isTried: photo.isTried || isTried } : photo)),
      ),
  };
}
