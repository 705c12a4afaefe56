/*
 * Shows a room's messages in an inverted FlatList, whose first item lies at the bottom.
 * renderBubble gets each message together with the next one in the array, which is the older
 * neighbour above it, and tells from the pair whether a day heading and initials are due. A lost
 * message carries a button that hands it back through onSendAgain.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import type { ChatMessage } from './conversation';
import { Initials } from './Initials';

/**
 * `me` has to be text, as a message's author is text and the two are compared with ===. ChatScreen
 * converts the user's id for this.
 */
type Props = { messages: ChatMessage[]; me: string; otherName?: string; onSendAgain: (lost: ChatMessage) => void };

/** Bubbles from the foot upwards, so `messages` begins with the newest. */
export function MessageList({ messages, me, otherName, onSendAgain }: Props) {
  const list = useRef<FlatList<ChatMessage>>(null);
  // In an inverted list the offset counts from the newest message. At 250 the button back to the
  // foot shows, at 200 or less it goes.
  const [isAway, setAway] = useState(false);

  // `before` is undefined for the oldest message, since index + 1 then lies past the end of the
  // array. That message gets both a heading and initials.
  function renderBubble(message: ChatMessage, before?: ChatMessage) {
    const isOwn = message.author === me;
    // Calendar days count, not hours: 23:59 and 00:01 fall on two days and get a heading between
    // them. When this is false `before` surely exists, which the check of its author further down
    // relies on.
    const beginsDay = !before || !dayjs(before.createdAt).isSame(message.createdAt, 'day');
    // A lost message is left out, so that it takes the error background with the normal text
    // colour and not the white one.
    const isGreen = isOwn && !message.isLost;
    return (
      <View>
        {beginsDay && <Text style={styles.day}>{dayText(message.createdAt, 'HH:mm · DD-MM-YYYY')}</Text>}
        <View style={[styles.row, isOwn && styles.ownRow]}>
          <View style={styles.avatar}>
            {(beginsDay || before.author !== message.author) && <Initials name={isOwn ? 'Tôi' : otherName} size={34} />}
          </View>
          <View style={[styles.bubble, isGreen && styles.own, message.isLost && styles.lost]}>
            <Text selectable style={[styles.text, isGreen && styles.ownText]}>
              {message.text}
            </Text>
            {message.isLost && (
              <PressBase style={styles.again} onPress={() => onSendAgain(message)}>
                <Text style={styles.againText}>Chưa gửi được. Gửi lại</Text>
              </PressBase>
            )}
          </View>
        </View>
      </View>
    );
  }

  return (
    <View style={styles.box}>
      <FlatList
        ref={list}
        inverted
        tabIndex={0}
        data={messages}
        initialNumToRender={20}
        keyExtractor={({ _id }) => String(_id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        onScroll={({ nativeEvent }) => setAway(nativeEvent.contentOffset.y > 200)}
        renderItem={({ item, index }) => renderBubble(item, messages[index + 1])}
      />
      {isAway && (
        <IconPress
          label="Tin nhắn mới nhất"
          style={styles.down}
          onPress={() => list.current?.scrollToOffset({ offset: 0 })}
        >
          <Feather name="chevrons-down" size={22} color={ColorPalette.title} />
        </IconPress>
      )}
    </View>
  );
}

/**
 * The avatar column is as wide as the Initials in it, 34, and is there even when empty, so the
 * bubbles of one author stay in line.
 */
const styles = StyleSheet.create({
  box: { flex: 1 },
  list: { gap: 4, padding: 10 },
  day: { marginVertical: 10, fontSize: 12, textAlign: 'center', color: ColorPalette.secondaryText },
  row: { flexDirection: 'row', gap: 6 },
  ownRow: { flexDirection: 'row-reverse' },
  avatar: { width: 34 },
  bubble: {
    maxWidth: '74%',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: ColorPalette.lineView,
  },
  own: { backgroundColor: ColorPalette.primary2 },
  lost: { backgroundColor: ColorPalette.errorBackground },
  text: { fontSize: 15, color: ColorPalette.primaryText },
  ownText: { color: 'white' },
  again: { minHeight: 44, justifyContent: 'center' },
  againText: { fontSize: 13, fontWeight: '600', color: ColorPalette.redDiscount },
  down: { position: 'absolute', right: 12, bottom: 12, borderRadius: 22, backgroundColor: ColorPalette.gray },
});
