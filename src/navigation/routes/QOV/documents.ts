/*
 * Registers the document image route, without declaring params for it.
 */
import UpdateImageDoc from '@/screen/QOV/documents/UpdateImageDoc';
import type { Screens } from '../../params';

export const documents: Screens = {
  UpdateImageDoc: () => UpdateImageDoc,
};
