import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { textOf } from '@/utils/texts';

/** A message as the chat service tells of it. One that arrives live has no time. */
export type Written = { message?: string; user_id?: Id; created_at?: string };

export type ChatMessage = { _id: number; text: string; createdAt: string; author: string; isLost?: boolean };

/** Each list has its oldest message first. */
type Conversation = {
  /** What the service has stored. */
  history: ChatMessage[];
  /** Sent or received over a connection that has ended: the next history replaces them. */
  earlier: ChatMessage[];
  /** Sent or received over the present connection. */
  live: ChatMessage[];
  /** Own messages that never reached the service. */
  lost: ChatMessage[];
};

export const noConversation: Conversation = { history: [], earlier: [], live: [], lost: [] };

let lastId = 0;

export const messageOf = ({ message, user_id, created_at }: Written): ChatMessage => ({
  _id: ++lastId,
  text: textOf(message),
  author: textOf(user_id),
  createdAt: (created_at && dayjs(created_at).isValid() ? dayjs(created_at) : dayjs()).format('YYYY-MM-DD HH:mm:ss'),
});

export const reconnected = (held: Conversation) => ({ ...held, earlier: [...held.earlier, ...held.live], live: [] });

const isSame = (one: ChatMessage, other: ChatMessage) => one.author === other.author && one.text === other.text;

/** The service tells of no more messages than this: an older one is missing from a history without being lost. */
const historyLength = 100;

/** The service confirms no message. One that went into a dying connection shows by its absence from the next history. */
export function withHistory(held: Conversation, history: ChatMessage[], me: string): Conversation {
  const news = [...history];
  const takeOut = (isIt: (message: ChatMessage) => boolean) => news.some(isIt) && news.splice(news.findIndex(isIt), 1);
  for (const old of held.history) takeOut((one) => isSame(one, old) && one.createdAt === old.createdAt);
  const reachesBackTo = ({ createdAt }: ChatMessage) =>
    history.length < historyLength || createdAt >= history[0]!.createdAt;
  const lost = [...held.lost, ...held.earlier.filter(reachesBackTo)].filter(
    (sent) => sent.author === me && !takeOut((one) => isSame(one, sent)),
  );
  return { history, earlier: [], live: held.live, lost: lost.map((message) => ({ ...message, isLost: true })) };
}

export const newestFirst = ({ history, earlier, live, lost }: Conversation) =>
  [...history, ...earlier, ...live, ...lost].reverse();
