import { IMAGE_SIZE_BIG, IMAGE_SIZE_SMALL } from '@/constants/settings';
import type { Limits } from '@/platform/images';

/** How large photos may be, by where they come from and what takes them. */
export const limits = {
  buttonCamera: { library: { ...IMAGE_SIZE_SMALL, quality: 0.8 }, camera: { ...IMAGE_SIZE_BIG, quality: 0.8 } },
  buttonCameraFile: { library: { ...IMAGE_SIZE_BIG, quality: 0.8 }, camera: { quality: 0.5 } },
  cameraOnly: { quality: 0.5, base64: true },
  gallery: { maxWidth: 1024, maxHeight: 768, quality: 0.5 },
  uploadParts: { ...IMAGE_SIZE_BIG, quality: 0.8 },
  uploadOnly: {
    one: { ...IMAGE_SIZE_SMALL, quality: 0.5, base64: true },
    avatar: { ...IMAGE_SIZE_SMALL, quality: 0.6 },
    many: { maxWidth: 1024, maxHeight: 768, quality: 0.8, base64: true },
  },
} satisfies Record<string, Limits | Record<string, Limits>>;

/** The most photos that are chosen at a time. */
export const mostPhotos = 50;
