import { Platform } from 'react-native';

import type { FilePart } from '@/api/client/form';
import { uploadFileTicketCs } from '@/api/tickets/ticketUploads';
import { pickDocument } from '@/platform/images';
import { NoAnswer } from '@/utils/refusal';

const documentTypes = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'text/csv',
  'text/comma-separated-values', // as Android calls it
];

/** Nothing when the user cancels, or the picker fails. */
export async function pickAttachment(): Promise<FilePart | undefined> {
  const picked = await pickDocument(documentTypes).catch(() => undefined);
  if (!picked?.name) return undefined;
  return { uri: picked.uri, name: picked.name, type: picked.mimeType ?? 'application/octet-stream' };
}

/** Stores a document and answers with its path, which is all that the HR service gets. */
export async function RequestAttachmentUpload(document: FilePart, type: 'leaves' | 'ot') {
  const uri = Platform.OS === 'ios' ? document.uri.replace('file://', '') : document.uri;
  const files = { ...document, uri };
  const form = { files, object: 'hrm', fileName: files.name, object_type: type, object_id: type } as const;
  const { data } = await uploadFileTicketCs(form).catch((error: unknown) => {
    throw error instanceof NoAnswer ? new NoAnswer(error.reply) : error; // a bad line says nothing about the file
  });
  return data;
}

const stored = new WeakMap<FilePart, string>();

/** For a new request, which keeps its path however often it is sent: another one would make it another request. */
export async function uploadOnce(files: FilePart, type: 'leaves' | 'ot') {
  const path = stored.get(files) ?? (await RequestAttachmentUpload(files, type));
  stored.set(files, path);
  return path;
}
