/*
 * Draws the comment thread of one product: a field for a new comment on top, then a scrolling list
 * of comments with their replies. State and sending live in useThread, and the components here
 * only pass its results down. A row asks the thread which actions the user has and whether a field
 * is open under it, then draws itself again for its replies. Pressing an action calls the thread
 * function of the same name, and the new state comes back through the next render.
 */
import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ProductComment, ShopProductRecord } from '@/api/courier/shopProducts';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { FieldBase } from '@/components/fields/FieldBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Text } from '@/components/text';
import { baseUrls } from '@/constants/settings';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { looks } from '../shared/looks';
import { Link } from '../shared/parts';
import { commentFirst, useThread } from './useThread';

type Thread = ReturnType<typeof useThread>;

/**
 * The names are keys twice over: into the rights, to decide whether a button shows, and into the
 * thread, to find what it calls. Renaming one means renaming it in useThread too. With rights of
 * reply true, edit false and remove true, a row shows "Trả lời" and "Xóa".
 */
const actions = [
  { name: 'reply', title: 'Trả lời', icon: 'pen' },
  { name: 'edit', title: 'Chỉnh sửa', icon: 'pen' },
  { name: 'remove', title: 'Xóa', icon: 'trash-can' },
] as const;

/** Questions about a product, and the answers of whoever offers it. */
export function Comments({ product }: { product: ShopProductRecord }) {
  // Called once for the whole list, so that the rows share one set of texts and one open field. A
  // call in each row would give it a state of its own, and several fields could be open at once.
  const thread = useThread(product);
  return (
    <>
      <CommentField {...thread.field} />
      <ScrollView
        tabIndex={0}
        nestedScrollEnabled
        persistentScrollbar
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={looks.card}
      >
        {thread.comments.map((comment) => (
          <Row key={comment.CommentID} comment={comment} thread={thread} />
        ))}
      </ScrollView>
      {thread.retry && <Link title="Thử lại" onPress={thread.retry} />}
      <LoadingOverlay isLoading={thread.isSending} />
    </>
  );
}

/**
 * Calls itself for the entries in Detail, this time with isReply set. That flag makes the avatar
 * smaller, leaves out the time and changes the rights.
 */
function Row({ comment, thread, isReply = false }: { comment: ProductComment; thread: Thread; isReply?: boolean }) {
  const rights = thread.rightsOf(comment, isReply);
  // False unless the open field belongs to this very comment, so a field is drawn under one row at
  // a time.
  const field = thread.fieldUnder(comment);

  return (
    <View style={[styles.row, isReply && styles.reply]}>
      <Image
        accessibilityLabel=""
        source={`${baseUrls.baseUrlCDN}uploads/avatar/default.png`}
        style={[styles.avatar, isReply && styles.smallAvatar]}
      />
      <View style={looks.wide}>
        <Text style={styles.author}>
          {comment.PartnerValue} - {comment.PartnerName}
        </Text>
        <Text>{comment.Comment}</Text>
        <View style={styles.actions}>
          {actions
            .filter(({ name }) => rights[name])
            .map(({ name, title, icon }) => (
              <PressBase key={name} label={title} style={styles.action} onPress={() => thread[name](comment, isReply)}>
                <MaterialCommunityIcons name={icon} size={14} color={ColorPalette.linkBlue} />
                <Text style={looks.link}>{title}</Text>
              </PressBase>
            ))}
          {!isReply && <Text style={styles.time}>{dayText(comment.created_at, 'HH:mm DD/MM/YYYY')}</Text>}
        </View>
        {field && <CommentField {...field} />}
        {comment.Detail?.map((reply) => (
          <Row key={reply.CommentID} comment={reply} thread={thread} isReply />
        ))}
      </View>
    </View>
  );
}

type FieldProps = { value: string; onChangeText: (text: string) => void; onSend: () => void };

/**
 * Takes onSend out before the rest is spread, as it belongs to the send button and not to the text
 * field.
 */
const CommentField = ({ onSend, ...field }: FieldProps) => (
  <FieldBase
    {...field}
    look="search"
    style={styles.field}
    numberOfLines={2}
    placeholder={commentFirst}
    trailing={
      <IconPress label="Gửi" onPress={onSend}>
        <MaterialCommunityIcons name="send" size={24} color={ColorPalette.Accent_5_1} />
      </IconPress>
    }
  />
);

/**
 * The list ends at 300 points and scrolls within itself, because the product page around it
 * scrolls as well. The actions keep at least 44 points each way, so that small icons and texts
 * remain easy to hit.
 */
const styles = StyleSheet.create({
  field: { marginRight: 52 }, // the page's round buttons never lie over "Gửi": one of them calls
  list: { minHeight: 10, maxHeight: 300 },
  row: { flexDirection: 'row', gap: 8 },
  reply: { marginTop: 6, padding: 8, borderRadius: 8, backgroundColor: ColorPalette.background },
  avatar: { width: 36, height: 36, borderRadius: 18 },
  smallAvatar: { width: 24, height: 24 },
  author: { fontSize: 13, fontWeight: '600' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 3, minWidth: 44, minHeight: 44 },
  time: { fontSize: 11, color: ColorPalette.Neutral_2_2 },
});
