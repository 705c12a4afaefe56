/*
 * Draws one bill of a report that covers several: its code, how its report went, its own photo and
 * a button to take it off the list. The row changes nothing itself. Its data comes in through
 * props, and a new or removed photo goes out through onPhoto, so the owner of the list must store
 * it and render again. Whether the bill is already reported decides what can still be changed.
 */
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { useCameraMode } from '@/components/capture/cameraMode';
import { Feather } from '@/components/icons/Feather';
import { Popover } from '@/components/overlay/Popover';
import { CameraOnly } from '@/components/photos/CameraOnly';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Picture } from '@/components/Picture';
import { Text } from '@/components/text';
import { ColorPalette, FONTS, textStyle } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { commonFailure } from '@/utils/messages';
import { isReported, type MultiReportRow } from './multiReport';

type Props = {
  row: MultiReportRow;
  /** A common photo stands for all bills that have none of their own. */
  hasCommonPhoto: boolean;
  /**
   * Called with a photo to set it, and with undefined to take it away.
   */
  onPhoto: (photo?: Photo) => void;
  /**
   * Offered in each state, also for a bill that is already reported.
   */
  onRemove: () => void;
};

/** One of the bills of a report, and what has become of it. */
export function BillRow({ row, hasCommonPhoto, onPhoto, onRemove }: Props) {
  // errorMessage serves two states: with errors it is the reason in the popover, and on a reported
  // bill the note beside the check mark. Where it is empty, commonFailure or "Đã báo cáo" takes
  // its place.
  const { docode, imagedata, errors, errorMessage } = row;
  // Being a hook, it runs at each render, even when the camera button is not shown.
  const typeScan = useCameraMode();
  // Once reported, a photo can still be seen but not removed, and the camera button is gone.
  const isDone = isReported(row);

  // The camera button needs a bill that isn't reported and no common photo. It stays beside a
  // photo the bill already has, and a new one then goes through the same onPhoto. A bill's own
  // photo remains visible when a common one exists.
  return (
    <View style={styles.row}>
      <View style={styles.bill}>
        <View style={styles.code}>
          <Text style={styles.codeText}>{docode}</Text>
          {errors && (
            <View>
              <Popover
                label={`Lý do ${docode}`}
                anchor={<Picture name="exclamation" size={24} />}
                anchorStyle={styles.mark}
                style={styles.reason}
              >
                <Text style={styles.codeText}>{docode}</Text>
                <Text>{errorMessage || commonFailure}</Text>
              </Popover>
            </View>
          )}
        </View>
        {isDone && (
          <View style={styles.done}>
            <Feather name="check-circle" size={16} color={ColorPalette.success} />
            <Text style={styles.doneText}>{errorMessage || 'Đã báo cáo'}</Text>
          </View>
        )}
      </View>
      {imagedata && (
        <PhotoGrid photos={[imagedata.uri]} size={60} onRemove={isDone ? undefined : () => onPhoto(undefined)} />
      )}
      {!isDone && !hasCommonPhoto && <CameraOnly buttoncustom typeScan={typeScan} setImageUrl={onPhoto} />}
      <PressBase label={`Xoá ${docode}`} style={styles.remove} onPress={onRemove}>
        <Picture name="trash" size={20} />
      </PressBase>
    </View>
  );
}

/**
 * The mark and the bin measure 44 although their pictures are 24 and 20, which leaves room for a
 * finger. flex on the bill and flexShrink on its code make a long code give way instead of pushing
 * the photo and the bin out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.divider,
    backgroundColor: ColorPalette.white,
  },
  bill: { flex: 1, gap: 2 },
  code: { flexDirection: 'row', alignItems: 'center' },
  codeText: { ...FONTS.font, ...FONTS.fontMedium, flexShrink: 1, color: ColorPalette.black },
  mark: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  reason: { maxWidth: 260, padding: 12 },
  done: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  doneText: textStyle(13, 'regular', 500, ColorPalette.success),
  remove: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: ColorPalette.badPale,
  },
});
