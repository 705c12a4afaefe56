/*
 * Runs a chat service in memory, with requests answered through `answer` and live events taken by
 * `hear`. Both sides work on the same `rooms`, so a message sent by event shows up in the next
 * room list. `present` records which room each client has joined, and it decides who is told of a
 * message and whether the room counts as read. A client has to send `join_room` before messages
 * reach it, and `leave` forgets it again.
 */
import type { Id } from '../../src/api/client/engine';
import { createRoomChat, getRoomList, type ChatParticipant } from '../../src/api/courier/chats';
import { colleagues, people, type Person } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';

type Message = { message: string; user_id: Id; created_at: string };
type Room = { _id: string; members: [ChatParticipant, ChatParticipant]; messages: Message[]; isRead: boolean };

/** One end of a connection. */
export type ChatClient = (event: string, payload: unknown) => void;

export const participantOf = ({ id, code, name }: Person) => ({ id, user_erp_code: code, full_name: name });

/** Answers for the help desk, unless she is in the room herself. */
const support = people.hrOfficer;

const talks = [
  ['Đơn ở Phan Xích Long khách hẹn sau 15h nhé.', 'Dạ, em giao cuối tuyến.', 'Xong báo lại giúp anh.'],
  ['Chiều nay xe về kho lúc mấy giờ vậy?', 'Khoảng 17h30 nhé.'],
  ['Bạn nhớ nộp bảng kê trước 18h.', 'Mình nộp rồi nhé.', 'Cảm ơn bạn!'],
];

const createRooms = () =>
  [people.manager, people.courier, people.dispatcher, ...colleagues.slice(0, 10)].map((other, n): Room => ({
    _id: `room-${n + 1}`,
    members: [participantOf(people.demo), participantOf(other)],
    isRead: n > 0,
    messages: talks[n % talks.length]!.map((message, line) => ({
      message,
      user_id: line % 2 ? people.demo.id : other.id,
      created_at: new Date(Date.now() - (30 + n * 400 - line * 4) * 60_000).toISOString(),
    })),
  }));

/** The chat service: its rooms over HTTP, and what `sockets.ts` connects its clients to. */
export function chat({ answer }: Answers) {
  const rooms = createRooms();
  // One room per client: joining another replaces the entry, so the client stops hearing the
  // former room.
  const present = new Map<ChatClient, Room>();
  // Ids are compared as text, since one side may hold a number and the other a string.
  const isIn = ({ members }: Room, user: Id) => members.some(({ id }) => String(id) === String(user));
  const clientsIn = (room: Room) => [...present].flatMap(([client, joined]) => (joined === room ? [client] : []));

  answer(getRoomList, ({ user_id, page }) => {
    const own = rooms
      .filter((room) => isIn(room, user_id))
      .map(({ members, messages, isRead }) => {
        const last = messages.at(-1);
        return {
          user_info_1: members[0],
          user_info_2: members[1],
          owner_info: last && { id: last.user_id },
          last_message: last?.message,
          read: Number(isRead),
          updated_at: last?.created_at,
        };
      });
    // ISO times sort correctly as text. Rooms without messages have no time and come last. `own`
    // is a new array, so sorting it leaves the order of `rooms` alone.
    const { rows, total } = pageOf(
      own.sort((one, other) => (other.updated_at ?? '').localeCompare(one.updated_at ?? '')),
      page,
    );
    return { success: true, data: rows, total };
  });

  answer(createRoomChat, ({ user_info_1, user_info_2 }) => {
    // Sorting the ids makes the pair the same whichever member is named first, so both people end
    // up in one room.
    const pair = (members: ChatParticipant[]) =>
      members
        .map(({ id }) => String(id))
        .sort()
        .join();
    const members: Room['members'] = [user_info_1, user_info_2];
    let room = rooms.find((one) => pair(one.members) === pair(members));
    if (!room) rooms.push((room = { _id: `room-${rooms.length + 1}`, members, messages: [], isRead: true }));
    return { success: true, data: { _id: room._id } };
  });

  // Stores the message, then tells the other clients in the room. The sender's own client is
  // skipped; without a `sender`, everyone present is told.
  function write(room: Room, message: string, user_id: Id, sender?: ChatClient) {
    const readers = clientsIn(room).filter((client) => client !== sender);
    room.messages.push({ message, user_id, created_at: new Date().toISOString() });
    // Read means that at least one other client was in the room at the time of writing.
    room.isRead = readers.length > 0;
    for (const reader of readers) reader('receive_message', { message, user_id });
  }

  return {
    rooms,
    leave: (client: ChatClient) => void present.delete(client),

    hear(client: ChatClient, event: string, payload: { room: string; data_temp?: Id; message?: string; user_id?: Id }) {
      const room = rooms.find(({ _id }) => _id === payload.room);
      if (!room) return;
      if (event === 'join_room') {
        present.set(client, room);
        // Joining marks the room as read only if `data_temp` is the author of the latest message;
        // otherwise the flag stays as it was.
        if (String(room.messages.at(-1)?.user_id) === String(payload.data_temp)) room.isRead = true;
        client('last_100_messages', room.messages.slice(-100));
      } else if (event === 'send_message') {
        write(room, payload.message!, payload.user_id!, client);
        // The automatic reply is left out when a second client is present, as a person may answer
        // there.
        if (!isIn(room, support.id) || payload.user_id === support.id || clientsIn(room).length > 1) return;
        // No sender is passed, so the client that has just written receives this reply too.
        write(room, 'Mình đã nhận được tin nhắn, sẽ kiểm tra và báo lại bạn ngay nhé.', support.id);
      }
    },
  };
}
