/*
 * Joins a room's socket to its conversation. Each event is turned into a change of that state by
 * the functions of conversation.ts, and the screen gets the result newest first, with two ways to
 * send.
 */
import { useCallback, useEffect, useState } from 'react';

import { baseUrls } from '@/constants/settings';
import type { Routes } from '@/navigation/params';
import { openChatSocket } from '@/platform/chatSocket';
import { showErrorMessage } from '@/utils/messages';
import {
  messageOf,
  newestFirst,
  noConversation,
  reconnected,
  withHistory,
  type ChatMessage,
  type Written,
} from './conversation';

type Content = { type: 'text' } | { type: 'video'; token: string };

/** The messages of a room. It has a connection of its own, since what arrives names no room. */
export function useRoom({ room, currentUser, userto }: Routes['ChatScreen']) {
  const { user_id, full_name } = currentUser;
  // The initializer runs once, so all renders share one socket.
  const [socket] = useState(() => openChatSocket(baseUrls.baseUrlSocket));
  const [conversation, setConversation] = useState(noConversation);
  const [isCutOff, setCutOff] = useState(false);

  // The message is made outside the updater because messageOf takes a new _id at each call, and
  // React may run an updater twice.
  const add = useCallback((written: Written) => {
    const message = messageOf(written);
    setConversation((held) => ({ ...held, live: [...held.live, message] }));
  }, []);

  useEffect(() => {
    function cutOff() {
      socket.sendBuffer = []; // nothing goes out later by itself
      setCutOff(true);
    }
    // Connecting comes last, when the handlers are in place.
    socket
      .on('connect', () => {
        setCutOff(false);
        // Live messages must move to `earlier` before the new history arrives, or those it
        // contains would show twice.
        setConversation(reconnected);
        socket.emit('join_room', { data_temp: userto.id, room });
      })
      .on('disconnect', cutOff)
      .on('connect_error', cutOff)
      .on('last_100_messages', (written: (Written | null)[]) => {
        if (!Array.isArray(written)) return;
        const history = written.filter((one) => one !== null).map(messageOf);
        setConversation((held) => withHistory(held, history, String(user_id)));
      })
      .on('receive_message', (written?: Written) => written && add(written))
      .connect();
    // The handlers go first, so that this disconnect does not set state through cutOff.
    return () => void socket.off().disconnect();
  }, [socket, room, userto.id, user_id, add]);

  /** Answers whether the message has gone out. */
  function send(message: string, content: Content = { type: 'text' }) {
    if (!socket.connected) {
      showErrorMessage('Không có kết nối. Tin nhắn chưa được gửi.');
      return false;
    }
    socket.emit('send_message', { message, user_id, to_user_id: userto.id, full_name, room, ...content });
    // Shown at once, without an answer from the service. If it is missing from the next history,
    // withHistory moves it to `lost`.
    add({ message, user_id });
    return true;
  }

  function sendAgain(lost: ChatMessage) {
    // The new sending has its own _id in `live`, so the old entry is removed by id. Another lost
    // message with the same text stays.
    if (send(lost.text))
      setConversation((held) => ({ ...held, lost: held.lost.filter(({ _id }) => _id !== lost._id) }));
  }

  return { messages: newestFirst(conversation), isCutOff, send, sendAgain };
}
