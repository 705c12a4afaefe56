import { useRef } from 'react';

import type { Id } from '@/api/client/engine';
import { uploadFileTicket } from '@/api/tickets/ticketUploads';
import { useAction } from '@/components/data/useAction';
import { useKeptForm } from '@/components/data/useKeptForm';
import { baseUrls } from '@/constants/settings';
import { fileAsBase64 } from '@/platform/files';
import type { Photo } from '@/platform/images';
import { failureText } from '@/utils/messages';
import { isDeclined, Refusal } from '@/utils/refusal';
import { nameFailure } from '../shared/named';

/** A picture that is stored keeps its path: each further try sends the same comment, also after a restart. */
type Stored = Photo & { path: string };
type Written = { text: string; pictures: (Photo | Stored)[] };
const isEmpty = ({ text, pictures }: Written) => !text.trim() && pictures.length === 0;

/** What was typed or added since `sent` went out. */
const without = (now: Written, sent: Written): Written => ({
  text: now.text.startsWith(sent.text) ? now.text.slice(sent.text.length).trimStart() : now.text,
  pictures: now.pictures.filter(({ uri }) => !sent.pictures.some((picture) => picture.uri === uri)),
});

function nameIt(error: unknown): never {
  throw new Refusal(`Bình luận: ${failureText(error)}`);
}

/** The comment that is being written. It is emptied only when it is stored. */
export function useDraft(about: 'ticket' | 'task', id: Id = '', sendLogs: (note: string) => Promise<unknown>) {
  const [written, change] = useKeptForm<Written>(`Ticket comment on ${about} ${id}`, { text: '', pictures: [] });
  const onItsWay = useRef<Promise<Written>>(undefined);

  /** Answers with what is stored. */
  async function post({ text, pictures }: Written): Promise<Written> {
    const stored: Stored[] = [];
    for (const picture of pictures) {
      const path = 'path' in picture ? picture.path : await uploadImage(picture);
      if (path) stored.push({ ...picture, path });
      change((now) => ({ pictures: now.pictures.map((one) => stored.find(({ uri }) => uri === one.uri) ?? one) }));
    }

    const sent = { text, pictures: stored };
    if (!isEmpty(sent)) {
      await sendLogs(noteOf(stored, text));
      change((now) => without(now, sent));
    }
    if (sent.pictures.length < pictures.length) throw new Refusal('Có ảnh chưa gửi được. Vui lòng thử lại.');
    return sent;
  }

  function start(what: Written) {
    const ended = post(what).finally(() => void (onItsWay.current = undefined));
    onItsWay.current = ended;
    return ended;
  }

  const [send, isSending] = useAction(async () => void (await start(written).catch(nameFailure(id))));

  /** For a decision that ends the page: it takes along what is written, and waits for what is on its way. */
  async function finish() {
    const sent = await onItsWay.current?.catch(nameIt);
    await start(sent ? without(written, sent) : written).catch(nameIt);
  }

  return {
    ...written,
    setText: (text: string) => change({ text }),
    setPictures: (work: (pictures: Photo[]) => Photo[]) => change((now) => ({ pictures: work(now.pictures) })),
    isWritten: !isEmpty(written),
    send,
    isSending,
    finish,
  };
}

export type Draft = ReturnType<typeof useDraft>;

/** The path of the stored picture. One that the store declines has none, and does not hold up the comment. */
async function uploadImage({ uri }: Photo) {
  try {
    const folder = 'tickets';
    const reply = await uploadFileTicket({
      object: 'tickets',
      object_type: folder,
      object_id: folder,
      img_base64: await fileAsBase64(uri),
    });
    return reply.data.data;
  } catch (error) {
    if (!isDeclined(error)) throw error;
  }
}

/** A note is HTML, in which what was typed must not act as a tag. */
const noteOf = (pictures: Stored[], text: string) =>
  pictures
    .map(({ path }) => `<p><img src="${baseUrls.baseUrlCDN}${path.replaceAll('"', '%22')}" alt=""/></p>`)
    .join('') + text.replaceAll('<', '&lt;');
