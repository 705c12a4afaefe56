import { fileAsBase64 } from '@/platform/files';
import { outbox, type Upload } from '@/platform/outbox';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { imageQueue, UploadImageBill, type UploadSectionRequest } from '../common/uploads';
import type { Fields } from './engine';

/** Called once, at the start of the app: from then on the photos that wait go out. */
export const startOutbox = () => outbox.start(send);

/** How a photo travels, by the name under which it waits. */
const ways: Record<string, (upload: Upload) => Promise<Fields>> = {
  uploadFileQueue: ({ fields, photo }) => imageQueue({ [String(fields.part)]: photo, ...(fields.texts as Fields) }),

  UploadImageBill: async ({ fields, photo }) => {
    const { section, data } = fields as UploadSectionRequest;
    return UploadImageBill({ section, data: { ...data, img_base64: await fileAsBase64(photo.uri) } });
  },
};

async function send(upload: Upload) {
  try {
    return await ways[upload.operation]!(upload);
  } catch (error) {
    const { message, reply } = error as Refusal | NoAnswer;
    const status = Number(reply?.status);
    // A service in trouble has not judged the photo. One that turns it away has, even without a word.
    if (status >= 500) throw new NoAnswer(reply);
    if (status >= 400) throw new Refusal(message || 'Máy chủ không nhận ảnh.', reply);
    throw error;
  }
}
