/*
 * Wraps a page's content in a scroll view and lays a button over its corner that fades in as the
 * reader scrolls down. One animated offset links the two: scrolling writes it, and the button's
 * opacity and position are derived from it without a render.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, type ScrollView } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { DashboardStyles } from '../shared/DashboardStyles';

/** A long page, with a way back to its top that comes into sight on the way down. */
export function LongPage({ children }: { children: ReactNode }) {
  const page = useRef<ScrollView>(null);
  // Kept in state with an initialiser, so that one Animated.Value lasts as long as the page; a new
  // one on each render would lose the scroll position.
  const [offset] = useState(() => new Animated.Value(0));

  return (
    <>
      <Animated.ScrollView
        ref={page}
        tabIndex={0}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: Platform.OS !== 'web',
        })}
        contentContainerStyle={[DashboardStyles.page, styles.page]}
      >
        {children}
      </Animated.ScrollView>
      <BackToTopButton
        visible={offset.interpolate({ inputRange: [100, 200], outputRange: [0, 1], extrapolate: 'clamp' })}
        onPress={() => page.current?.scrollTo({ y: 0 })}
      />
    </>
  );
}

type Props = { visible: Animated.AnimatedInterpolation<number>; onPress: () => void };

/**
 * Between offsets 100 and 200 visible runs from 0 to 1. At 150 it is 0.5, which puts the button 10
 * points below its place at half opacity; at 100 or less it is 200 points down.
 */
function BackToTopButton({ visible, onPress }: Props) {
  // Unseen, it lies below the screen, where it catches no press.
  const translateY = visible.interpolate({ inputRange: [0, 0.01, 1], outputRange: [200, 19.8, 0] });

  return (
    <Animated.View style={styles.corner}>
      <Animated.View style={{ opacity: visible, transform: [{ translateY }] }}>
        <PressBase style={[DashboardStyles.inline, styles.button]} onPress={onPress}>
          <Feather name="chevron-up" size={20} color={ColorPalette.white} />
          <Text style={styles.text}>Lên đầu</Text>
        </PressBase>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The 76 below the content equals the corner's height, 16 + 44 + 16, so the last row can be
 * scrolled clear of the button. With box-none the corner's padding lets presses through to the
 * page.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 76 },
  corner: { position: 'absolute', right: 0, bottom: 0, padding: 16, overflow: 'hidden', pointerEvents: 'box-none' },
  button: { minHeight: 44, paddingHorizontal: 14, borderRadius: 22, backgroundColor: '#2196F3' },
  text: { fontSize: 14, fontWeight: '600', color: ColorPalette.white },
});
