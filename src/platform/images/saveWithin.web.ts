/*
 * Draws a picture onto a canvas, shrunk where a limit asks for it, and answers with an object URL
 * of its JPEG.
 */
import type { Limits } from '.';

export async function saveWithin(
  source: string,
  { maxWidth = Infinity, maxHeight = Infinity, quality, base64 }: Limits,
): Promise<{ uri: string; base64?: string }> {
  const picture = await createImageBitmap(await (await fetch(source)).blob());
  // The 1 keeps a small picture from growing.
  const scale = Math.min(1, maxWidth / picture.width, maxHeight / picture.height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const text = canvas.toDataURL('image/jpeg', quality); // `toBlob` waits up to a second for the page to be idle
  // What follows the comma of a data URL is the bare base64 text.
  return {
    uri: URL.createObjectURL(await (await fetch(text)).blob()),
    base64: base64 ? text.split(',')[1] : undefined,
  };
}
