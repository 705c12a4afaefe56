import type { Id } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { having, saying, success } from '../client/rules';
import { bareCourier } from '../client/services';

export type ChatParticipant = { id: Id; user_erp_code: string; full_name: string };

/** Opens the room of two people, or the one that they have. */
export const createRoomChat = bareCourier<
  [
    {
      user_id_1: Id;
      user_info: ChatParticipant;
      user_info_1: ChatParticipant;
      user_id_2: Id;
      user_info_2: ChatParticipant;
    },
  ],
  { data: { _id: string } }
>('createRoomChat', saying(having(success, 'data', { _id: 'room-1' })));

export type ChatRoomRecord = {
  user_info_1: ChatParticipant;
  user_info_2: ChatParticipant;
  /** Who wrote the last message. */
  owner_info?: { id: Id };
  last_message?: string;
  /** 0 while it is unread. */
  read?: number;
  updated_at?: string;
};

export const getRoomList = bareCourier<[{ user_id: Id; page: number }], { data?: ChatRoomRecord[]; total?: number }>(
  'getRoomList',
  saying(success),
);

export const chatRoomPages = pagesOf(
  getRoomList,
  (page) => ({ page }),
  ({ data, total }) => ({ items: data, lastPage: pageCount(total, 10) }),
);
