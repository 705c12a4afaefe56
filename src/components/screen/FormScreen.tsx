/*
 * Lays a scrolling form into `Screen`, with a footer that rides on the keyboard. The footer's
 * measured height feeds back into the room kept below the edited field. One `marks` object reaches
 * both the fields and the footer through context, and what it asks for comes back as a distance by
 * which the form scrolls.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  KeyboardAwareScrollView,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FormLock } from '@/components/fields/formLock';
import { MarksContext, SendsForm } from '@/components/fields/marks';
import { Footer, Screen, type ScreenFrameProps } from './Screen';
import { useMarksInSight } from './useMarksInSight';

/**
 * `footer` and `footerBackground` are taken out before the rest goes to `Screen`, which would
 * otherwise draw a second footer that does not follow the keyboard.
 */
type Props = ScreenFrameProps & {
  scrollRef?: Ref<KeyboardAwareScrollViewRef>;
  /** The record can only be read. */
  isLocked?: boolean;
};

/**
 * A screen to fill in: the footer and the field that is edited stay above the keyboard, a press acts at once, and what
 * is marked as missing comes into sight.
 */
export function FormScreen({ scrollRef, isLocked = false, footer, footerBackground, children, ...screen }: Props) {
  const { bottom } = useSafeAreaInsets();
  // The room already below the footer: the tab bar, or else the bottom inset. The opened footer is
  // moved down by this much, or a gap would stay between it and the keyboard.
  const belowFooter = useContext(BottomTabBarHeightContext) || bottom;
  // Is 0 until the footer's first layout. A footer 54 high makes the offset 24 + 54 = 78; without
  // a footer it is 24.
  const [footerHeight, setFooterHeight] = useState(0);
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  // The form needs the scroll view itself, so the caller's ref is given the same instance. The
  // inner ref is already set when this runs, because children attach theirs first.
  useImperativeHandle(scrollRef, () => scroll.current!);
  // Measured as the frame that the fields must lie in. It stands outside the scroll view, so it
  // does not move with the content, and `collapsable={false}` keeps a native view to measure.
  const page = useRef<View>(null);
  // A ref and not state, so that scrolling causes no render.
  const scrolled = useRef(0);
  // The distance is relative, but `scrollTo` wants an absolute offset. At 300 a distance of -120
  // leads to 180; at 50 it would lead to -70, which is held at 0.
  const marks = useMarksInSight(page, (distance) =>
    scroll.current?.scrollTo({ y: Math.max(0, scrolled.current + distance) }),
  );

  return (
    <Screen {...screen}>
      <View ref={page} collapsable={false} style={styles.page}>
        <KeyboardAwareScrollView
          ref={scroll}
          tabIndex={0}
          bottomOffset={24 + (footer ? footerHeight : 0)}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => void (scrolled.current = nativeEvent.contentOffset.y)}
          contentContainerStyle={styles.form}
        >
          <MarksContext value={marks}>
            <FormLock value={isLocked}>{children}</FormLock>
          </MarksContext>
        </KeyboardAwareScrollView>
      </View>
      {!!footer && (
        // The keyboard covers the window, and makes it no smaller.
        <KeyboardStickyView
          offset={{ opened: belowFooter }}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <MarksContext value={marks}>
            <SendsForm>
              <Footer background={footerBackground}>{footer}</Footer>
            </SendsForm>
          </MarksContext>
        </KeyboardStickyView>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { gap: 10, padding: 15 },
});
