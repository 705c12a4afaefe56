/*
 * Shows a titled grid of photos, with a tile at its end that opens a sheet for adding one. The
 * strip only remembers whether that sheet is open. The photos belong to the caller, who must add
 * or remove them in answer to the callbacks.
 */
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { PhotoSheet } from './PhotoSheet';

type Props = {
  title: string;
  photos: { uri: string }[];
  /** Without these the photos can only be looked at. */
  onAdd?: (photo: Photo) => void;
  onRemove?: (index: number) => void;
};

/** The photos of a form, and the way to one more. */
export function PhotoStrip({ title, photos, onAdd, onRemove }: Props) {
  const [isAdding, setAdding] = useState(false);

  // The uris keep the order of `photos`, so a place in the grid's list is the same place in the
  // caller's. Without `onAdd` neither the tile nor the sheet is rendered.
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <PhotoGrid size={90} photos={photos.map(({ uri }) => uri)} onRemove={onRemove}>
        {onAdd && <AddPhotoTile onPress={() => setAdding(true)} />}
      </PhotoGrid>
      {onAdd && <PhotoSheet visible={isAdding} onClose={() => setAdding(false)} onPhoto={onAdd} />}
    </View>
  );
}

/**
 * The tile only reports the press; opening a sheet is left to whoever renders it.
 */
export const AddPhotoTile = ({ onPress }: { onPress?: () => void }) => (
  <IconPress label="Thêm ảnh" style={styles.add} onPress={onPress}>
    <Plus color={ColorPalette.secondaryText} />
  </IconPress>
);

const styles = StyleSheet.create({
  title: textStyle(14, 'semibold', 600, ColorPalette.black),
  add: {
    width: 80,
    height: 80,
    marginVertical: 11,
    marginHorizontal: 6,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: ColorPalette.Neutral_2_3,
  },
});
