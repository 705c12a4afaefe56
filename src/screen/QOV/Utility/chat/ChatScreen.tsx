/*
 * Shows one chat room with its messages, a field to write in and a button that starts a video
 * call. Text goes from Composer through send into the conversation kept by useRoom, which comes
 * back as the messages for MessageList. A call needs its steps in order: the permissions from
 * mayCall, a token from fetchCallToken, a message that carries the token to the other person, and
 * then the call page with the same token. Blocked permissions lead to a dialog that opens the
 * phone's settings instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

import { IconPress } from '@/components/buttons/IconPress';
import { useAction } from '@/components/data/useAction';
import { Feather } from '@/components/icons/Feather';
import { Screen } from '@/components/screen/Screen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text, TextInput } from '@/components/text';
import { ColorPalette, responsiveWidth } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { openSettings } from '@/platform/permissions';
import { useCourier } from '@/store/useCourier';
import { fetchCallToken, mayCall } from './calls';
import { MessageList } from './MessageList';
import { useRoom } from './useRoom';

export default function ChatScreen({ route }: ScreenProps<'ChatScreen'>) {
  // The key makes another room a new Room, with a socket and conversation of its own. Without it,
  // the messages of the room before would stay in useRoom's state.
  return <Room key={route.params.room} {...route.params} />;
}

function Room(chat: Routes['ChatScreen']) {
  const { currentUser, userto } = chat;
  const courier = useCourier();
  const { messages, isCutOff, send, sendAgain } = useRoom(chat);
  const [isBlocked, setBlocked] = useState(false);

  const [call, isCalling] = useAction(async ({ leave }) => {
    const answer = await mayCall();
    // Set on each try, so any other answer also closes the dialog. After a plain refusal the call
    // just stops here, as mayCall has already told the user.
    setBlocked(answer === 'blocked');
    if (answer !== true) return;
    const token = await fetchCallToken(currentUser.full_name);
    // send answers false when the connection is down, and navigate is then skipped: nobody would
    // join a call whose token never went out.
    leave(() => send('Cuộc gọi video', { type: 'video', token }) && navigate('CallPhone', { ...chat, token }));
  });

  return (
    <Screen
      title={`Chat với ${userto.full_name ?? ''}`}
      busy={isCalling}
      right={
        <IconPress label="Gọi video" onPress={call}>
          <IconCallTeal />
        </IconPress>
      }
    >
      <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.body}>
        {isCutOff && (
          <Text role="status" style={styles.cutOff}>
            Mất kết nối. Đang kết nối lại...
          </Text>
        )}
        <MessageList
          messages={messages}
          me={String(currentUser.user_id)}
          otherName={userto.full_name}
          onSendAgain={sendAgain}
        />
        {!!courier?.partnerId && <Composer onSend={send} />}
      </KeyboardAvoidingView>
      <AgreeCancelDialog
        visible={isBlocked}
        onClose={setBlocked}
        title="Không gọi được"
        text="Vui lòng cho phép truy cập camera và micro để gọi video"
        confirmText="Mở cài đặt"
        onConfirm={() => {
          // Closed first, so that the dialog is gone when the user comes back from the settings.
          // The next press of the call button asks mayCall afresh.
          setBlocked(false);
          void openSettings();
        }}
      />
    </Screen>
  );
}

/** Keeps its text until that has gone out. */
function Composer({ onSend }: { onSend: (text: string) => boolean }) {
  const [text, setText] = useState('');
  // " hi " goes out as "hi", and a text of spaces alone stops at the empty string. If onSend
  // answers false, setText is not reached and the typed text stays for another try.
  const send = () => text.trim() && onSend(text.trim()) && setText('');

  return (
    <View style={styles.composer}>
      <TextInput
        aria-label="Tin nhắn"
        placeholder="Nhập tin nhắn"
        placeholderTextColor={ColorPalette.secondaryText}
        multiline
        maxLength={Math.round(responsiveWidth(180))}
        value={text}
        onChangeText={setText}
        style={styles.input}
      />
      <IconPress label="Gửi" onPress={send}>
        <Feather name="send" size={22} color={ColorPalette.primary2} />
      </IconPress>
    </View>
  );
}

const IconCallTeal = () => (
  <View style={styles.call}>
    <Feather name="phone" size={18} color="white" />
  </View>
);

const styles = StyleSheet.create({
  body: { flex: 1 },
  cutOff: { padding: 8, textAlign: 'center', color: ColorPalette.brown, backgroundColor: ColorPalette.yellow },
  composer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 4,
    padding: 8,
    borderTopWidth: 1,
    borderColor: ColorPalette.divider,
  },
  input: {
    flex: 1,
    minHeight: 44,
    maxHeight: 120,
    padding: 10,
    borderRadius: 12,
    fontSize: 15,
    backgroundColor: ColorPalette.background,
  },
  call: { padding: 7, borderRadius: 8, backgroundColor: ColorPalette.textColor },
});
