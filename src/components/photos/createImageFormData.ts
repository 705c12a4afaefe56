import { Platform } from 'react-native';

import { fileNameOf } from '@/utils/fileNameOf';

/** A photo as an upload takes it. */
export type PhotoUploadPart = { uri: string; name: string; type: string };

/** The type says what the file's name says, letter for letter: "image/jpg". */
export function createImageFormData({ uri }: { uri: string }): PhotoUploadPart {
  const extension = /[^/]\.(\w+)$/.exec(uri)?.[1];
  return {
    uri: Platform.OS === 'ios' ? uri.replace('file://', '') : uri,
    name: fileNameOf(uri),
    type: extension ? `image/${extension}` : 'image/jpeg',
  };
}
