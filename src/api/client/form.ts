import { filePart } from '@/platform/files';
import type { Fields } from './engine';

/** A file of the phone. */
export type FilePart = { uri: string; name: string; type: string };

/** A record as a form. Lists and records inside it are spelled out: `ids[]`, `user[email]`; files share one name. */
export async function formOf(record: Fields) {
  const form = new FormData();
  for (const [name, value] of Object.entries(record)) await append(form, name, value);
  return form;
}

/** A form without fields, written out: Android refuses to make one itself, and would send nothing. */
export const emptyForm = { data: '--form--\r\n', type: { 'Content-Type': 'multipart/form-data; boundary=form' } };

async function append(form: FormData, name: string, value: unknown): Promise<void> {
  if (value === undefined) return;
  if (!isRecord(value)) form.append(name, String(value ?? ''));
  else if (isFile(value)) form.append(name, await filePart(value.uri, value.name, value.type));
  else {
    const isList = Array.isArray(value);
    for (const [key, item] of Object.entries(value)) {
      const place = isList && !isRecord(item) ? '' : key;
      await append(form, isList && isFile(item) ? name : `${name}[${place}]`, item);
    }
  }
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isFile = (value: unknown): value is FilePart => isRecord(value) && 'uri' in value;
