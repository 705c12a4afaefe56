/*
 * Draws one comment as a bubble beside its writer's picture, and lets it be deleted after a
 * question. Pressing the cross only opens the dialog; confirming there runs the deletion that the
 * parent handed in, and a spinner takes the place of the cross meanwhile. Nothing is taken off the
 * screen here: the comment goes when the parent no longer renders it.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { CommentEntry } from '@/api/tickets/tickets';
import { IconPress } from '@/components/buttons/IconPress';
import { useAction } from '@/components/data/useAction';
import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Text } from '@/components/text';
import { HtmlText } from '@/components/text/HtmlText';
import { baseUrls } from '@/constants/settings';
import { ColorPalette, deviceWidth, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

/**
 * Without `onDelete` the bubble has no cross. The promise it returns is awaited, so it should
 * settle only when the deletion is over.
 */
type Props = { comment: CommentEntry; onDelete?: () => Promise<unknown> };

/** Several can be deleted at a time. */
export function Comment({ comment, onDelete }: Props) {
  const { avatar, full_name, created_at, note } = comment;
  const [isAsking, setAsking] = useState(false);
  const [confirm, isDeleting] = useAction(async () => {
    // Closed before the wait, so that the spinner in the bubble is not hidden behind the dialog.
    // It stays closed after a failure too: another try starts with the cross again.
    setAsking(false);
    await onDelete?.();
  });

  return (
    <View style={styles.line}>
      {avatar ? (
        <Image accessibilityLabel="" source={baseUrls.baseUrlCDN + avatar} style={styles.avatar} />
      ) : (
        <AvatarIcon width={28} height={28} viewBox="0 0 56 56" />
      )}
      <View style={styles.bubble}>
        <Text style={[TicketDetailStyles.title, styles.name]}>{full_name}</Text>
        <Text style={styles.time}>{dayText(created_at, 'HH:mm DD/MM/YYYY')}</Text>
        <HtmlText html={note ?? ''} width={deviceWidth() - 100} colour={ColorPalette.black} hasThumbnails />
        {onDelete && (
          <IconPress label="Xóa bình luận" style={styles.delete} disabled={isDeleting} onPress={() => setAsking(true)}>
            {isDeleting ? (
              <ActivityIndicator color={ColorPalette.redDelete} />
            ) : (
              <MaterialCommunityIcons name="close-circle" size={20} color={ColorPalette.redDelete} />
            )}
          </IconPress>
        )}
        <AgreeCancelDialog
          visible={isAsking}
          onClose={setAsking}
          onConfirm={() => confirm()}
          title="Xóa bình luận"
          text="Bạn có chắc chắn muốn xóa bình luận này?"
          backText="Hủy"
          confirmText="Xác nhận"
        />
      </View>
    </View>
  );
}

/**
 * The cross lies over the corner of the bubble and takes no room in the layout, so the right
 * margin of the name keeps a long one from running under it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, marginBottom: 8 },
  avatar: { width: 28, height: 28, borderRadius: 14 },
  bubble: { flex: 1, padding: 8, borderRadius: 5, backgroundColor: ColorPalette.Primary_Color_2_4 },
  name: { marginRight: 32 },
  time: { marginBottom: 4, ...textStyle(10, 'regular', 400, ColorPalette.Neutral_2_2) },
  delete: { position: 'absolute', top: 0, right: 0 },
});
