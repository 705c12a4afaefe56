/*
 * Lets a comment be typed, pictures be attached and both be sent. Text, pictures and the sending
 * itself belong to the draft, so they outlast this component; only the picture picked last is
 * remembered here, for the focus of the field. A picked picture goes into the draft and appears in
 * the grid above the field, from which it can be removed until sending begins.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { Feather } from '@/components/icons/Feather';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Popover } from '@/components/overlay/Popover';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { ColorPalette } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { Block } from '../shared/Block';
import { SquareButton } from '../shared/DetailFrame';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { useLateFocus } from '../shared/useLateFocus';
import type { Draft } from './useDraft';

const gold = '#FBE2A0';

/** Where a comment is written, below the pictures that will go with it. */
export function Composer({ draft }: { draft: Draft }) {
  const { text, setText, pictures, setPictures, send, isSending } = draft;
  // Kept apart from the list, since removing a picture also changes the list and is no reason to
  // move the focus.
  const [lastPicked, setLastPicked] = useState<Photo>();
  const field = useLateFocus(lastPicked);

  // Handed to the field as its right-hand icon, so the paper clip sits inside it and opens the
  // menu from there.
  const attach = (
    <View>
      <Popover
        label="Đính kèm ảnh"
        anchor={<Feather name="paperclip" size={20} color={ColorPalette.black} />}
        anchorStyle={styles.clip}
        style={styles.menu}
      >
        {(close) => (
          <ButtonCamera
            includeBase64={false}
            setImageUrl={(picture) => {
              // The newest comes first. The grid gets the pictures in this same order, which lets
              // its index point at the one to remove: with [c, b, a], index 1 takes out b.
              setPictures((others) => [picture, ...others]);
              setLastPicked(picture);
              // The menu would otherwise stay open over the field after a picture was picked.
              close();
            }}
          />
        )}
      </Popover>
    </View>
  );

  // While the draft is being sent the grid gets no `onRemove`, so the pictures cannot change under
  // a running request.
  return (
    <>
      {pictures.length > 0 && (
        <Block title="Đính kèm">
          <PhotoGrid
            photos={pictures.map(({ uri }) => uri)}
            size={80}
            onRemove={
              isSending ? undefined : (index) => setPictures((all) => all.filter((_, place) => place !== index))
            }
          />
        </Block>
      )}
      <View style={TicketDetailStyles.row}>
        <ClearableTextField
          inputRef={field}
          placeholder="Viết bình luận"
          value={text}
          iconRight={attach}
          style={styles.field}
          onChangeText={setText}
        />
        <SquareButton label="Gửi bình luận" background={ColorPalette.Neutral_2_1} onPress={() => send()}>
          {isSending ? (
            <ActivityIndicator color={gold} />
          ) : (
            <MaterialCommunityIcons name="send" size={22} color={gold} />
          )}
        </SquareButton>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, width: 'auto' },
  clip: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  menu: { padding: 10 },
});
