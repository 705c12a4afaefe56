/*
 * Fills the screen with a swipeable, zoomable viewer and lays a bar with a close button and a
 * counter over it. The page in view is not kept here but read from the gesture library's own
 * state. The button, the swipe and the FullScreen wrapper all report to the same onClose. The
 * wrapper is permanently visible, so the caller closes the viewer by no longer rendering it.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { GestureViewer, useGestureViewerState } from 'react-native-gesture-image-viewer';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconPress } from '@/components/buttons/IconPress';
import { Feather } from '@/components/icons/Feather';
import { FullScreen } from '@/components/overlay/FullScreen';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth } from '@/constants/tokens';

/**
 * A string is an image's address, a number an asset as require gives it; the image component takes
 * both. start counts from 0.
 */
type Props = { photos: (string | number)[]; start?: number; onClose: () => void };

/** Photos on the whole screen: pinch to look closer, swipe sideways for the next one, downwards to close. */
export function PhotoViewer({ photos, start = 0, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  // Counts from 0, hence the + 1 below: the second of three photos reads 2/3. A single photo has
  // no counter.
  const { currentIndex } = useGestureViewerState();

  return (
    <FullScreen visible label="Xem ảnh" onClose={onClose}>
      <GestureViewer
        data={photos}
        initialIndex={start}
        width={deviceWidth()}
        maxZoomScale={4}
        onDismiss={onClose}
        renderItem={(photo) => (
          // A browser would drag the picture away, in place of the page.
          <View style={styles.photo}>
            <Image accessibilityLabel="" source={photo} contentFit="contain" style={styles.picture} />
          </View>
        )}
      />
      <View style={[styles.bar, { paddingTop: top }]}>
        <IconPress label="Đóng" onPress={onClose}>
          <Feather name="x" size={26} color={ColorPalette.white} />
        </IconPress>
        {photos.length > 1 && (
          <Text style={styles.count}>
            {currentIndex + 1}/{photos.length}
          </Text>
        )}
      </View>
    </FullScreen>
  );
}

/**
 * The picture takes no touches itself, so they reach the viewer around it. The bar lies over the
 * viewer, and box-none lets touches on its empty parts through while its button still works.
 */
const styles = StyleSheet.create({
  photo: { width: '100%', height: '100%', pointerEvents: 'none' },
  picture: { flex: 1 },
  bar: {
    position: 'absolute',
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
  },
  count: { marginRight: 12, fontSize: 16, color: ColorPalette.white },
});
