/*
 * Shows the photo at one address in a dashed frame, or a placeholder when there is no address or
 * it could not be loaded. A press on the picture opens `PhotoViewer` with that one photo. Local
 * state covers only the viewer and the failed address. The badges merely report to `onPress` and
 * `onClear`, and the sheet follows `visibleAttach`, so a change shows only when the caller passes
 * new props.
 */
import { Image, type ImageStyle } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { IconButtonCustom } from './IconButtonCustom';
import { PhotoDay } from './PhotoDay';
import { PhotoViewer } from './PhotoViewer';

type Props = {
  url?: string;
  titleNoImage?: string;
  /** Stands alone in the place of a missing photo, such as a drawing of the side to photograph. */
  IconImage?: ReactNode;
  /**
   * Applies to the picture and to the placeholder, so the box can keep its size when one replaces
   * the other.
   */
  imageStyle?: StyleProp<ImageStyle & ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Shows the badge that calls `onPress`. */
  editable?: boolean;
  onPress?: () => void;
  /** Shows the badge that calls `onClear`. */
  clearImg?: boolean;
  onClear?: () => void;
  /** The sheet for a new photo: the caller owns what it holds and whether it is open. */
  visibleAttach?: boolean;
  renderAttach?: ReactNode;
  onClose?: () => void;
};

const grey = ColorPalette.Neutral_2_3;

/** A dashed box for one photo, which opens on the whole screen. Its address belongs to the caller. */
export function ImageCustom({
  url,
  titleNoImage,
  IconImage,
  imageStyle,
  containerStyle,
  editable = true,
  onPress,
  clearImg,
  onClear,
  visibleAttach,
  renderAttach,
  onClose,
}: Props) {
  const [isOpen, setOpen] = useState(false);
  // Holds the address that failed instead of a yes or no, so a new `url` is tried at once without
  // a reset. If "a.jpg" fails, `hasFailed` is true for it; when `url` becomes "b.jpg" the two
  // differ and the picture is drawn again.
  const [failedUrl, setFailedUrl] = useState<string>();
  // Without `!!url`, a box that never had a photo would count as failed, since both values start
  // as undefined.
  const hasFailed = !!url && url === failedUrl;

  // A failed photo shows its own text even where `IconImage` is given, so that it does not look
  // like one never taken. Without a failure the order is `IconImage`, then `titleNoImage`, then
  // the default words. The badges stand outside this choice and show with or without a photo.
  return (
    <View style={[styles.frame, containerStyle]}>
      {url && !hasFailed ? (
        <PressBase label={`Xem ảnh ${titleNoImage ?? ''}`.trim()} onPress={() => setOpen(true)}>
          <Image
            accessibilityLabel=""
            source={url}
            contentFit="cover"
            style={imageStyle}
            onError={() => setFailedUrl(url)}
          />
          <PhotoDay photo={url} />
        </PressBase>
      ) : (
        <View style={[styles.missing, imageStyle]}>
          {(!hasFailed && IconImage) || (
            <>
              <MaterialCommunityIcons name="folder-multiple-image" size={24} color={grey} />
              <Text style={styles.caption}>
                {hasFailed ? 'Không tải được ảnh' : titleNoImage || 'Chưa cập nhật ảnh'}
              </Text>
            </>
          )}
        </View>
      )}
      <ModalBottom visible={visibleAttach} label="Chọn ảnh" onClose={onClose}>
        <View style={styles.attach}>{renderAttach}</View>
      </ModalBottom>
      {clearImg && (
        <IconButtonCustom
          label="Xoá ảnh"
          icon={<MaterialCommunityIcons name="close-thick" size={16} color="white" />}
          style={[styles.badge, styles.clear]}
          onPress={onClear}
        />
      )}
      {editable && (
        <IconButtonCustom
          label="Đổi ảnh"
          icon={<MaterialCommunityIcons name="circle-edit-outline" size={16} color="white" />}
          style={[styles.badge, styles.edit]}
          onPress={onPress}
        />
      )}
      {isOpen && url && <PhotoViewer photos={[url]} onClose={() => setOpen(false)} />}
    </View>
  );
}

/**
 * The negative offsets let the clear badge hang over the upper right corner of the frame.
 */
const styles = StyleSheet.create({
  frame: {
    flex: 1,
    justifyContent: 'center',
    padding: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 1,
    borderColor: grey,
  },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: ColorPalette.grayLight },
  caption: { marginLeft: 8, marginRight: 10, textAlign: 'center', color: grey },
  attach: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', padding: 3, borderRadius: 50 },
  clear: { top: -10, right: -5, backgroundColor: 'red' },
  edit: { bottom: 10, right: 10, backgroundColor: 'rgba(52, 52, 52, 0.2)' },
});
