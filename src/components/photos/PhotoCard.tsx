import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { PhotoGrid, type PhotoGridProps } from './PhotoGrid';

type Props = PhotoGridProps & {
  title: string;
  /** What takes the photos, unless that stands at the foot of the screen. */
  button?: ReactNode;
  /** What shows without photos. */
  empty?: string;
  /** More about the photos, below them. */
  children?: ReactNode;
};

/** The photos that a form holds, under a title. */
export function PhotoCard({ title, button, empty, children, ...grid }: Props) {
  return (
    <Card>
      <View style={[styles.header, !!button && styles.withButton]}>
        <Text style={styles.title}>{title}</Text>
        {button}
      </View>
      {grid.photos.length === 0 && !!empty && <EmptyDataView title={empty} />}
      {grid.photos.length === 0 && !empty && !children && <Text style={styles.none}>Chưa có ảnh</Text>}
      <PhotoGrid {...grid} />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  withButton: { minHeight: 44 },
  none: { color: ColorPalette.secondaryText },
  title: { ...FONTS.h6, flexShrink: 1 },
});
