import { useState } from 'react';

import { pickPhotos, type Limits, type Photo } from '@/platform/images';
import { allowsPhotos } from '@/platform/permissions';
import { showErrorMessage, showMessage } from '@/utils/messages';

/** `const [choosePhotos, isPreparing] = useLibrary()`: photos that the user chooses from the phone. */
export function useLibrary() {
  const [isPreparing, setPreparing] = useState(false);

  /** Answers none when cancelled. What cannot be read is left out, which is said; `failure` is for when none is left. */
  async function choosePhotos(most: number, limits: Limits, failure?: string): Promise<Photo[]> {
    if (!(await allowsPhotos())) return [];
    const { photos, unread } = await pickPhotos(most, limits, () => setPreparing(true)).catch(() => ({
      photos: [],
      unread: 1,
    }));
    setPreparing(false);
    if (failure && unread > 0 && photos.length === 0) showMessage({ title: 'Error', text: failure, kind: 'danger' });
    else if (unread > 0) showErrorMessage(`Không đọc được ${unread} ảnh đã chọn`);
    return photos;
  }

  return [choosePhotos, isPreparing] as const;
}
