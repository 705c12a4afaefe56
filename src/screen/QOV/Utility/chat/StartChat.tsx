/*
 * Lists the user's chat rooms and opens a chat with a person from the list, a colleague found by
 * code, or support. These ways meet in `open`, which asks the service for the room and goes to
 * ChatScreen with its id. The loads form a chain: the courier's partnerId brings the employee
 * record, and its user_id brings the rooms. The assistant's shortcut goes round all this, straight
 * to CallScreen.
 */
import { StyleSheet, View } from 'react-native';

import { chatRoomPages, createRoomChat, type ChatParticipant, type ChatRoomRecord } from '@/api/courier/chats';
import { fetchOneUserErp, type ErpEmployeeRecord } from '@/api/courier/staff';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { useAsk } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { usePagedList } from '@/components/data/usePagedList';
import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { CALL_ASSISTANT_USER_ID, CHAT_SUPPORT_EMPLOYEE_CODE } from '@/constants/settings';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { EmployeeField } from '@/features/employee/EmployeeField';
import { inErp, useEmployee } from '@/features/employee/useEmployee';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { displayDateStringVer2 } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { registerToken } from './calls';
import { Initials } from './Initials';

/**
 * Renames user_id to id, the form in which rooms hold their participants, and leaves the rest of
 * the employee record behind.
 */
const participantOf = ({ user_id, user_erp_code, full_name }: ErpEmployeeRecord) => ({
  id: user_id,
  user_erp_code,
  full_name,
});

/** The user's chats, and the ways to begin another. */
export default function StartChat() {
  const courier = useCourier();
  const own = useLoad(fetchOneUserErp, courier && [courier.partnerId], { silent: true });
  const currentUser = own.data?.data;
  // The argument stays undefined until the employee record has come, because the rooms are asked
  // for by its user_id and not by the courier's partnerId.
  const rooms = usePagedList(chatRoomPages, currentUser && { user_id: currentUser.user_id }, { silent: true });
  // Shared by EmployeeField and start, which reads the typed code and the record found for it.
  const colleague = useEmployee(inErp, { silent: true });

  const [open, isOpening] = useAsk(async ({ leave }, whom: ChatParticipant | 'support') => {
    // Without the own record there is no id for the first side of the room, so a press made too
    // early does nothing.
    if (!currentUser) return;
    const me = participantOf(currentUser);
    // Support is known by its employee code alone and must be looked up first. Everyone else
    // arrives as a participant already.
    const { id, user_erp_code, full_name } =
      whom === 'support' ? participantOf(await inErp(CHAT_SUPPORT_EMPLOYEE_CODE)) : whom;
    // Built anew from three fields, so that anything more in a room's user_info stays out of the
    // request and the route params.
    const userto = { id, user_erp_code, full_name };
    // Rows of the list come through here too. They hand over only the other person, and the room's
    // id is taken from this reply.
    const { data } = await createRoomChat({
      user_id_1: me.id,
      user_info: me,
      user_info_1: me,
      user_id_2: id,
      user_info_2: userto,
    });
    // Not awaited: the chat opens without waiting for the push token.
    void registerToken();
    leave(() => navigate('ChatScreen', { room: data._id, currentUser, userto }));
  });

  // A blank code brings a message, and a found record opens the chat. A code without a record is
  // only looked up, so it takes another press to open the chat once the record is there.
  function start() {
    if (!colleague.code.trim()) showErrorMessage('vui lòng nhập mã nhân viên');
    else if (colleague.record) void open(participantOf(colleague.record));
    else void colleague.look();
  }

  return (
    <Screen title="Bắt đầu chat" busy={isOpening}>
      <View style={styles.top}>
        <View style={styles.row}>
          <Shortcut title="Hỗ trợ" onPress={() => open('support')} />
          <Shortcut
            title="Trợ lý"
            onPress={() => navigate('CallScreen', { stringeeuserId: CALL_ASSISTANT_USER_ID, action: 'call' })}
          />
        </View>
        <EmployeeField employee={colleague} />
        <ButtonCustom title="Bắt đầu" style={styles.start} color={ColorPalette.primary2} onPress={start} />
      </View>
      <PagedList
        list={{ ...rooms, isLoading: rooms.isLoading || own.isLoading, retry: own.retry ?? rooms.retry }}
        renderItem={(room) => <RoomRow room={room} me={String(currentUser?.user_id)} onOpen={open} />}
      />
    </Screen>
  );
}

/**
 * The flex of `wide` gives the two shortcuts equal halves of the row.
 */
const Shortcut = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Card label={title} style={[styles.row, styles.wide]} onPress={onPress}>
    <AvatarIcon />
    <Text style={styles.name}>{title}</Text>
  </Card>
);

type RowProps = { room: ChatRoomRecord; me: string; onOpen: (other: ChatParticipant) => void };

function RoomRow({ room, me, onOpen }: RowProps) {
  // Ids are compared as text. With me "7" and participants 7 and 9 the row shows 9; if the first
  // is not the user, the first is shown.
  const other = String(room.user_info_1.id) === me ? room.user_info_2 : room.user_info_1;
  // Decides the second line and the badge: an own last message reads "Đã gửi" and never gets a
  // badge. A room without owner_info counts as not own. The badge is a fixed 1 that marks an
  // unread room, not a count.
  const isOwn = String(room.owner_info?.id) === me;

  return (
    <PressBase style={styles.row} onPress={() => onOpen(other)}>
      <Initials name={other.full_name} />
      <View style={styles.wide}>
        <View style={styles.row}>
          <Text numberOfLines={1} style={[styles.name, styles.wide]}>
            {other.full_name}
          </Text>
          <Text style={styles.small}>{displayDateStringVer2(room.updated_at)}</Text>
        </View>
        <View style={styles.row}>
          <Text numberOfLines={1} style={[styles.small, styles.wide]}>
            {!room.last_message ? 'Đã xem' : isOwn ? 'Đã gửi' : room.last_message}
          </Text>
          {room.read === 0 && !isOwn && <Text style={styles.badge}>1</Text>}
        </View>
      </View>
    </PressBase>
  );
}

/**
 * The badge is a circle because its width and line height are both 20 and its radius is half of
 * that. Hiding the overflow clips the background to the radius.
 */
const styles = StyleSheet.create({
  top: { gap: 10, padding: 12, borderBottomWidth: 1, borderColor: ColorPalette.divider },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wide: { flex: 1 },
  start: { alignSelf: 'stretch' },
  name: textStyle(15, 'medium', 600, ColorPalette.title),
  small: textStyle(13, 'regular', 400, ColorPalette.secondaryText),
  badge: {
    width: 20,
    lineHeight: 20,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    textAlign: 'center',
    color: 'white',
    backgroundColor: ColorPalette.redDiscount,
  },
});
