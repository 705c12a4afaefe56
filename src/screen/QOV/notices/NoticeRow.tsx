/*
 * Draws one notice as a card with its HTML text, a day, a copy button on request and a strip of
 * photos below. The same content goes into a pressable or a plain view, depending on the type of
 * the notice. A pressed photo opens in a viewer whose state belongs to the strip, so opening it
 * does not render the rest of the card again.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { NoticeRecord } from '@/api/courier/notices';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { ICONS } from '@/components/icons/ICONS';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { HtmlText } from '@/components/text/HtmlText';
import { ColorPalette, COLORS, deviceWidth, FONTS } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { copyText } from '@/platform/clipboard';
import { dayText } from '@/utils/dateTexts';
import { withoutTags } from './notices';

/**
 * Without canCopy the row has no copy button, which is how the debt tab uses it.
 */
type Props = { notice: NoticeRecord; canCopy?: boolean };

/** A notice in the words of the service. One about refused photos leads to them. */
export function NoticeRow({ notice, canCopy }: Props) {
  const { NoticeContent, DateExp, Type, Img } = notice;

  // Built once and placed in one of two containers, so a notice looks the same whether or not it
  // can be pressed. The HTML is given a width in numbers: on a window 390 wide it gets 390 - 150 =
  // 240. That allowance is fixed, so check it when the tile, gap, padding or copy button changes
  // size.
  const content = (
    <>
      <View style={styles.tile}>
        <ICONS.mail size={20} color={COLORS.primary} />
      </View>
      <View style={styles.texts}>
        <HtmlText html={NoticeContent ?? ''} width={deviceWidth() - 150} />
        <Text numberOfLines={1} style={styles.date}>
          {dayText(DateExp)}
        </Text>
      </View>
    </>
  );

  // The type is compared as text, so only '9' leads to the photo screen. The copy button stands
  // beside the pressable and not inside it, which lets a press on it copy without navigating. The
  // copied text has its tags removed, while entities such as &amp; stay as they were written.
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        {Type === '9' ? (
          <PressBase style={styles.content} onPress={() => navigate('ImageNotCorrect')}>
            {content}
          </PressBase>
        ) : (
          <View style={styles.content}>{content}</View>
        )}
        {canCopy && (
          <IconPress
            label="Sao chép"
            style={styles.copy}
            onPress={() => copyText(withoutTags(NoticeContent), 'Copy thành công')}
          >
            <ICONS.copy size={18} color={ColorPalette.secondaryText} />
          </IconPress>
        )}
      </View>
      <Thumbnails photos={Img ?? []} />
    </Card>
  );
}

function Thumbnails({ photos }: { photos: string[] }) {
  // Holds the chosen photo itself, not its index; undefined means that the viewer is closed. The
  // viewer gets a list of just this photo, so it offers no way to the neighbours.
  const [opened, setOpened] = useState<string>();
  // This return has to stay below useState, because hooks must run in the same order on each
  // render, even if the number of photos changes.
  if (photos.length === 0) return null;

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.photos}>
      {photos.map((photo, index) => (
        <PressBase key={index} label={`Xem ảnh ${index + 1}`} onPress={() => setOpened(photo)}>
          <Image source={photo} contentFit="contain" accessibilityLabel="" style={styles.photo} />
        </PressBase>
      ))}
      {opened && <PhotoViewer photos={[opened]} onClose={() => setOpened(undefined)} />}
    </ScrollView>
  );
}

/**
 * Some sizes depend on each other. The photos start at 64, which is the padding of 12, the tile of
 * 40 and the gap of 12, so they line up with the text. The margin of -12 on the copy button
 * cancels the right padding of the content.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  content: { flex: 1, flexDirection: 'row', gap: 12, padding: 12 },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: COLORS.primaryLight,
  },
  texts: { flex: 1, gap: 4 },
  date: { ...FONTS.fontXs, lineHeight: 17, color: ColorPalette.placeHolder },
  copy: { marginLeft: -12 },
  photos: { gap: 8, paddingLeft: 64, paddingRight: 12, paddingBottom: 12 },
  photo: { width: 70, height: 70, borderRadius: 6, backgroundColor: ColorPalette.background },
});
