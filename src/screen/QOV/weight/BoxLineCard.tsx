import { ScrollView, StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { useCameraMode } from '@/components/capture/cameraMode';
import { IconDeleteRed } from '@/components/icons/IconDeleteRed';
import { CameraOnly } from '@/components/photos/CameraOnly';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { UploadOnly } from '@/components/photos/UploadOnly';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, FONTS, responsiveWidth } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { Figures, type Figure } from './Figures';
import type { BoxPhoto, WeightControlBoxLine } from './measuring';
import type { WeightControl } from './useWeightControl';

type Props = { line: WeightControlBoxLine; title: string; control: WeightControl };

/** Packages of one kind: what was measured, and the photos that prove it. */
export function BoxLineCard({ line, title, control }: Props) {
  const mode = useCameraMode();
  const add = (photos: BoxPhoto[]) => control.changePhotos(line.id, (others) => [...others, ...photos]);

  const figures: Figure[] = [
    [`${localize('dai')}(cm)`, line.packageLong],
    [`${localize('rong')}(cm)`, line.wide],
    [`${localize('cao')}(cm)`, line.high],
    ['Số kiện', line.noPacks],
    ['TL cân lại', line.packageWeight],
    ['TLQĐ (kg)', line.dimension_Weight],
  ];

  return (
    <Card>
      <View style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        <UploadOnly
          multi
          setImageArrUrl={(chosen) => add(chosen.map(({ path, filename }) => ({ uri: path, fileName: filename })))}
        />
        <CameraOnly
          buttoncustom
          typeScan={mode}
          setImageUrl={({ uri, fileName, type }) => add([{ uri, fileName, type }])}
        />
        <PressBase label={`Xoá ${title}`} style={styles.remove} onPress={() => control.removeLine(line.id)}>
          <IconDeleteRed />
        </PressBase>
      </View>
      <Figures figures={figures.filter(([, value]) => value !== 0)} />
      <ScrollView horizontal keyboardShouldPersistTaps="handled" showsHorizontalScrollIndicator={false}>
        <PhotoGrid
          size={84}
          photos={line.imagedata.map(({ uri }) => uri)}
          onRemove={(removed) => control.changePhotos(line.id, (photos) => photos.filter((_, n) => n !== removed))}
        />
      </ScrollView>
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 4 },
  title: { ...FONTS.h6, flex: 1 },
  remove: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: responsiveWidth(8),
    backgroundColor: ColorPalette.badPale,
  },
});
