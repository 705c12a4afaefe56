/*
 * Renders a picture, shrinks it only when it exceeds a limit, and saves it as a JPEG.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { Limits } from '.';

/** Saves a copy within the limits, as a JPEG. */
export async function saveWithin(
  uri: string,
  { maxWidth = Infinity, maxHeight = Infinity, quality, base64 }: Limits,
): Promise<{ uri: string; base64?: string }> {
  let picture = await ImageManipulator.manipulate(uri).renderAsync();
  // A picture of 4000 by 3000 within 1000 by 1000 gives min(0.25, 0.33), so its width becomes 1000
  // and its height follows.
  const scale = Math.min(maxWidth / picture.width, maxHeight / picture.height);
  if (scale < 1) {
    const width = Math.round(picture.width * scale);
    const smaller = await ImageManipulator.manipulate(picture).resize({ width }).renderAsync();
    picture.release();
    picture = smaller;
  }
  const saved = await picture.saveAsync({ compress: quality, format: SaveFormat.JPEG, base64 });
  picture.release();
  return saved;
}
