/*
 * Lays photos out in wrapping rows and keeps the index of the pressed one as its state. While that
 * index is set, a full-screen viewer is mounted with the same list, and closing it clears the
 * index. The list belongs to the caller, so a press on a cell's delete button changes nothing here
 * and only reports a position. Whether a picture has failed to load is kept apart, in each
 * thumbnail.
 */
import { Image } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { IconButtonCustom } from './IconButtonCustom';
import { PhotoDay } from './PhotoDay';
import { PhotoViewer } from './PhotoViewer';

export type PhotoGridProps = {
  photos: string[];
  /**
   * Gets the position in photos; the photo stays until the caller passes a list without it. Left
   * out, no delete button is drawn.
   */
  onRemove?: (index: number) => void;
  /** How many stand in a row. */
  columns?: 2 | 3;
  /** How large each is, in place of a share of the width. */
  size?: number;
  /** Stands after the last photo. */
  children?: ReactNode;
};

/** Thumbnails. A press opens them all on the whole screen. */
export function PhotoGrid({ photos, onRemove, columns = 3, size, children }: PhotoGridProps) {
  // Undefined means closed. Index 0 is the first photo, so a plain truthiness check would never
  // open that one.
  const [opened, setOpened] = useState<number>();

  return (
    <View style={styles.grid}>
      {photos.map((photo, index) => (
        <View key={`${photo} ${index}`} style={[styles.cell, !size && { width: `${100 / columns}%` }]}>
          <PressBase label={`Xem ảnh ${index + 1}`} onPress={() => setOpened(index)}>
            <Thumbnail photo={photo} size={size} />
          </PressBase>
          <PhotoDay photo={photo} />
          {onRemove && (
            <IconButtonCustom
              label={`Xoá ảnh ${index + 1}`}
              icon={<MaterialCommunityIcons name="close-thick" size={16} color="white" />}
              style={styles.remove}
              onPress={() => onRemove(index)}
            />
          )}
        </View>
      ))}
      {children}
      {opened !== undefined && <PhotoViewer photos={photos} start={opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

/** A photo that does not load says so, in its place. */
function Thumbnail({ photo, size }: { photo: string; size?: number }) {
  // Never reset while mounted. The grid's keys join photo and index, so another photo in the same
  // place mounts a new thumbnail, which tries to load afresh.
  const [hasFailed, setHasFailed] = useState(false);
  // A size of 60 gives a box of 60 by 60; without one it fills the cell and is 110 high. The
  // failed state reuses the box, so the rows keep their layout.
  const box = { ...styles.photo, width: size ?? '100%', height: size ?? 110 } as const;

  if (!hasFailed)
    return (
      <Image accessibilityLabel="" source={photo} contentFit="cover" style={box} onError={() => setHasFailed(true)} />
    );
  return (
    <View style={[box, styles.failed]}>
      <MaterialCommunityIcons name="folder-multiple-image" size={24} color={ColorPalette.secondaryText} />
      {!size && <Text style={styles.failedText}>Không tải được ảnh</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { padding: 6 },
  photo: { borderRadius: 8, backgroundColor: ColorPalette.grayLight },
  failed: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  failedText: { fontSize: 12, textAlign: 'center', color: ColorPalette.secondaryText },
  remove: { position: 'absolute', top: 0, right: 0, padding: 3, borderRadius: 50, backgroundColor: 'red' },
});
