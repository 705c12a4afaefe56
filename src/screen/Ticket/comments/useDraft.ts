import { useRef, useState } from 'react';

import { uploadFileTicket } from '@/api/tickets/ticketUploads';
import { useAction } from '@/components/data/useAction';
import { baseUrls } from '@/constants/settings';
import type { Photo } from '@/platform/images';
import { showErrorMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';

/** The comment that is being written. It is emptied only when it is stored. */
export function useDraft(sendLogs: (note: string) => Promise<unknown>) {
  const [text, setText] = useState('');
  const [pictures, setPictures] = useState<Photo[]>([]);
  /** Where pictures are stored already, so that a second try does not send them again. */
  const paths = useRef(new WeakMap<Photo, string>());

  const [send, isSending] = useAction(async () => {
    const stored = paths.current;
    for (const picture of pictures) {
      const path = stored.get(picture) ?? (await uploadImage(picture));
      if (path) stored.set(picture, path);
    }

    const sent = pictures.flatMap((picture) => stored.get(picture) ?? []);
    if (sent.length > 0 || text.trim()) {
      await sendLogs(noteOf(sent, text));
      setText((now) => (now.startsWith(text) ? now.slice(text.length).trimStart() : now)); // typed meanwhile
      setPictures((now) => now.filter((picture) => !stored.has(picture)));
    }
    if (sent.length < pictures.length) showErrorMessage('Có ảnh chưa gửi được. Vui lòng thử lại.');
  });

  return { text, setText, pictures, setPictures, send, isSending };
}

export type Draft = ReturnType<typeof useDraft>;

/** The path of the stored picture. One that the store declines has none, and does not hold up the comment. */
async function uploadImage({ base64 = '' }: Photo) {
  try {
    const folder = 'tickets';
    const reply = await uploadFileTicket({
      object: 'tickets',
      object_type: folder,
      object_id: folder,
      img_base64: base64,
    });
    return reply.data.data;
  } catch (error) {
    if (!isDeclined(error)) throw error;
  }
}

/** A note is HTML, in which what was typed must not act as a tag. */
const noteOf = (paths: string[], text: string) =>
  paths.map((path) => `<p><img src="${baseUrls.baseUrlCDN}${path.replaceAll('"', '%22')}" alt=""/></p>`).join('') +
  text.replaceAll('<', '&lt;');
