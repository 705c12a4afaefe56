/*
 * Shows pictures in a paged horizontal scroller that moves on every four seconds and runs round
 * without an end. Scroll events drive everything: they feed the shared offset that scales the
 * slides, and once a page has settled they set the place, which moves the dots and restarts the
 * timer. Landing on a copy at either end is answered by a jump to its original. A press opens the
 * picture in a viewer and stops the turning meanwhile.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';

import { PressBase } from '@/components/buttons/PressBase';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { ColorPalette, deviceWidth, responsiveHeight } from '@/constants/tokens';
import { Thumbnail, type Pictures } from '../shared/parts';

const width = deviceWidth();

/** A product's pictures, turning by themselves. A copy of the last stands before the first, and the other way round. */
export function ImageBannerCarousel({ img }: { img: Pictures }) {
  const scroller = useRef<ScrollView>(null);
  // Counts from 1, since slide 0 is the copy of the last picture; the dots therefore compare with
  // place - 1.
  const [place, setPlace] = useState(1);
  const offset = useSharedValue(0);
  const [opened, setOpened] = useState<string>();
  const loops = img.length > 1;
  // useIsFocused has to stand first: behind a false operand the hook would be skipped, and the
  // order of hooks would change between renders.
  const turns = useIsFocused() && loops && !opened;
  // Pictures A, B, C become C, A, B, C, A, so the originals have the indexes 1 to 3.
  const slides = loops ? [...img.slice(-1), ...img, ...img.slice(0, 1)] : img;

  // Depends on the place, so that each settled page gets its full four seconds, also after a swipe
  // by hand. From the last picture it scrolls on to the copy of the first, and follow does the
  // rest.
  useEffect(() => {
    if (!turns) return;
    const timer = setInterval(() => scroller.current?.scrollTo({ x: (place + 1) * width }), 4000);
    return () => clearInterval(timer);
  }, [turns, place]);

  const jump = (to: number) => scroller.current?.scrollTo({ x: to * width, animated: false });

  function follow(x: number) {
    offset.set(x);
    const nearest = Math.round(x / width);
    // Acts only within 0.02 of a page, about 7 points at a width of 360. Jumping earlier would cut
    // the movement off in sight.
    if (!loops || Math.abs(x / width - nearest) > 0.02) return;
    // With three pictures, slide 0 stands for 3 and slide 4 for 1. The jump goes unseen because
    // both slides show the same picture.
    const original = nearest < 1 ? img.length : nearest > img.length ? 1 : nearest;
    if (original !== nearest) jump(original);
    setPlace(original);
  }

  if (img.length === 0) return <Thumbnail style={styles.slide} />;

  return (
    <View>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onContentSizeChange={() => loops && jump(place)}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      >
        {slides.map((picture, index) => (
          <Slide key={index} index={index} offset={offset}>
            <PressBase label="Xem ảnh" onPress={() => setOpened(picture.linkimg)}>
              <Thumbnail img={[picture]} style={styles.slide} />
            </PressBase>
          </Slide>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {img.map((_, index) => (
          <View key={index} style={[styles.dot, index === place - 1 && styles.current]} />
        ))}
      </View>
      {!!opened && <PhotoViewer photos={[opened]} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

/** Shrinks to nine tenths on its way out of the middle. */
function Slide({ index, offset, children }: { index: number; offset: SharedValue<number>; children: ReactNode }) {
  // Half a page away the scale is 0.95, and from a whole page on it stays at 0.9.
  const size = useAnimatedStyle(() => ({
    transform: [{ scale: 1 - 0.1 * Math.min(1, Math.abs(offset.get() / width - index)) }],
  }));
  return <Animated.View style={size}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  slide: { width, height: responsiveHeight(200) },
  dots: { position: 'absolute', bottom: 8, alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 4, opacity: 0.6, backgroundColor: ColorPalette.white },
  current: { width: 20, height: 8, opacity: 1 },
});
