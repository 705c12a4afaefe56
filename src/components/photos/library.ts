import { pickPhotos, type Limits, type Photo } from '@/platform/images';
import { allowsPhotos } from '@/platform/permissions';
import { showErrorMessage, showMessage } from '@/utils/messages';

/**
 * Photos that the user chooses from the phone, none when cancelled. Those that cannot be read are left out, which is
 * said; `failure` is the text for when none is left.
 */
export async function choosePhotos(most: number, limits: Limits, failure?: string): Promise<Photo[]> {
  if (!(await allowsPhotos())) return [];
  const { photos, unread } = await pickPhotos(most, limits).catch(() => ({ photos: [], unread: 1 }));
  if (failure && unread > 0 && photos.length === 0) showMessage({ title: 'Error', text: failure, kind: 'danger' });
  else if (unread > 0) showErrorMessage(`Không đọc được ${unread} ảnh đã chọn`);
  return photos;
}
