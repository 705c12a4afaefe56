import { uploadImageTicketCs } from '@/api/tickets/ticketUploads';
import { fileAsBase64 } from '@/platform/files';
import type { Photo } from '@/platform/images';
import { commonFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

/** Stores a picture at the ticket service, and answers with its path. */
export async function storeTicketPicture(picture: Photo, object_id: string) {
  const img_base64 = await fileAsBase64(picture.uri);
  const reply = await uploadImageTicketCs({ object: 'tickets', object_type: 'tasks', object_id, img_base64 });
  const path = reply.data?.data?.data;
  if (!path) throw new Refusal(commonFailure, reply);
  return path;
}
