/*
 * Registers the route for rejected photos, without declaring params.
 */
import ImageNotCorrect from '@/screen/QOV/rejectedPhotos/ImageNotCorrect';
import type { Screens } from '../../params';

export const rejectedPhotos: Screens = {
  ImageNotCorrect: () => ImageNotCorrect,
};
