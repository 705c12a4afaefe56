import { fileAsBase64 } from '@/platform/files';
import { outbox, type Entry, type Ways } from '@/platform/outbox';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { imageQueue, UploadImageBill, type UploadSectionRequest } from '../common/uploads';
import { cloneBillUCash } from '../courier/expressIncidents';
import type { Fields } from './engine';

/** Called once, at the start of the app: from then on the photos that wait go out. */
export const startOutbox = () => outbox.start(send);

type Photo = Entry['photo'];

/** How an upload travels, by the name under which it waits. */
const ways: { [Way in keyof Ways]: (fields: Ways[Way], photo: Photo) => Promise<Fields> } = {
  uploadFileQueue: ({ part, texts }, photo) => imageQueue({ [part]: photo, ...texts }),

  UploadImageBill: async (request, photo) => {
    const { section, data } = request as UploadSectionRequest;
    return UploadImageBill({ section, data: photo ? { ...data, img_base64: await fileAsBase64(photo.uri) } : data });
  },

  cloneBillUCash: (record) => cloneBillUCash(record),
};

async function send({ operation, fields, photo }: Entry) {
  const way = (ways as Record<string, ((fields: never, photo: Photo) => Promise<Fields>) | undefined>)[operation];
  if (!way) throw new Refusal('Ứng dụng không còn gửi được bản ghi này.'); // another version has stored it
  try {
    return await way(fields as never, photo);
  } catch (error) {
    const { message, reply } = error as Refusal | NoAnswer;
    const status = Number(reply?.status);
    // A service in trouble, or one that wants a new login, has not judged it. One that turns it away has, even without a word.
    if (status >= 500 || [401, 408, 429].includes(status)) throw new NoAnswer(reply);
    if (status >= 400) throw new Refusal(message || 'Máy chủ không nhận ảnh.', reply);
    throw error;
  }
}
