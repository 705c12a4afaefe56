import { fileAsBase64 } from '@/platform/files';
import { outbox, type Upload } from '@/platform/outbox';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { imageQueue, UploadImageBill, type UploadSectionRequest } from '../common/uploads';
import { cloneBillUCash } from '../courier/expressIncidents';
import type { Fields } from './engine';

/** Called once, at the start of the app: from then on the photos that wait go out. */
export const startOutbox = () => outbox.start(send);

/** How an upload travels, by the name under which it waits. */
const ways: Record<string, (upload: Upload) => Promise<Fields>> = {
  uploadFileQueue: ({ fields, photo }) => imageQueue({ [String(fields.part)]: photo, ...(fields.texts as Fields) }),

  UploadImageBill: async ({ fields, photo }) => {
    const { section, data } = fields as UploadSectionRequest;
    return UploadImageBill({ section, data: photo ? { ...data, img_base64: await fileAsBase64(photo.uri) } : data });
  },

  cloneBillUCash: ({ fields }) => cloneBillUCash(fields as Parameters<typeof cloneBillUCash>[0]),
};

async function send(upload: Upload) {
  try {
    return await ways[upload.operation]!(upload);
  } catch (error) {
    const { message, reply } = error as Refusal | NoAnswer;
    const status = Number(reply?.status);
    // A service in trouble, or one that wants a new login, has not judged it. One that turns it away has, even without a word.
    if (status >= 500 || [401, 408, 429].includes(status)) throw new NoAnswer(reply);
    if (status >= 400) throw new Refusal(message || 'Máy chủ không nhận ảnh.', reply);
    throw error;
  }
}
