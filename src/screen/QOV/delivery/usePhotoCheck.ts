import { useEffect, useRef, useState } from 'react';

import { uploadFileProcess, type PhotoCheck } from '@/api/common/uploads';
import type { Photo } from '@/platform/images';
import { inTime } from '@/utils/inTime';

const longestWait = 3000;

type Answer = PhotoCheck | undefined;

/** Has the photo of a signed copy judged as soon as it is there. The judgement belongs to this photo alone. */
export function usePhotoCheck(photo?: Photo) {
  const [known, setKnown] = useState<{ photo: Photo; check: Answer }>();
  const asked = useRef<{ photo: Photo; answer: Promise<Answer> }>(undefined);

  useEffect(() => {
    if (!photo || asked.current?.photo === photo) return;
    const files = { uri: photo.uri, name: photo.fileName, type: 'image/jpeg' };
    const answer = new Promise<Answer>((resolve) => uploadFileProcess({ files }, resolve));
    asked.current = { photo, answer };
    void answer.then((check) => {
      if (asked.current?.photo === photo) setKnown({ photo, check });
    });
  }, [photo]);

  const isKnown = known !== undefined && known.photo === photo;

  return {
    isChecking: photo !== undefined && !isKnown,
    /** Nothing when the service has not answered. */
    check: isKnown ? known.check : undefined,
    /** For whoever wants to know it before going on. A service that is silent holds nobody up for long. */
    awaitCheck: async () => {
      if (!photo || asked.current?.photo !== photo) return undefined;
      return inTime(asked.current.answer, longestWait).catch(() => undefined);
    },
  };
}
