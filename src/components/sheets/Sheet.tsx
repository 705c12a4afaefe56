import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isTooEarly } from '@/components/buttons/meant';
import { PressBase } from '@/components/buttons/PressBase';
import { hearStarts, PressContext } from '@/components/buttons/started';
import { MarksContext } from '@/components/fields/marks';
import { Appear } from '@/components/motion';
import { PullDown } from '@/components/motion/PullDown';
import { Overlay } from '@/components/overlay/Overlay';
import { useMarksInSight } from '@/components/screen/useMarksInSight';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';

export type SheetProps = {
  visible?: boolean;
  /** The user asks to close: with Back, a press beside the sheet or a pull on it. The screen then clears `visible`. */
  onClose?: () => void;
  /** How a screen reader calls the sheet. */
  label?: string;
  /** Stays in place above the body. The sheet is pulled down by it, or by its body if there is none. */
  header?: ReactNode;
  place?: 'bottom' | 'middle';
  /** Without it, the sheet is as high as its content. */
  height?: DimensionValue;
  /** False for a body that scrolls by itself, as long lists do. */
  scrolls?: boolean;
  drags?: boolean;
  /** What it lies above. From "blocking" on it has no `onClose`: it ends by its own buttons alone. */
  level?: 'sheet' | 'dialog' | 'blocking' | 'update' | 'pledge';
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * The panel that every sheet is made of. It never closes by itself: its screen owns `visible`. While an action runs that
 * was started in it, the user can neither close it nor press anything else in it. Back then leaves the screen, as it
 * does under a loading layer: an answer may take a minute.
 */
export const Sheet = ({ visible, ...sheet }: SheetProps) => (visible ? <OpenSheet {...sheet} /> : null);

function OpenSheet({ level = 'sheet', onClose, ...panel }: Omit<SheetProps, 'visible'>) {
  const running = useRef(0); // at once: the next press may come before the next drawing

  function hold(ended: Promise<unknown>) {
    const free = () => void (running.current -= 1);
    running.current += 1;
    void ended.then(free, free);
  }
  const press = (carryOut: () => void) => {
    if (running.current === 0) hearStarts(hold, carryOut);
  };
  const close = onClose && (() => press(onClose));

  return (
    <Overlay level={level} onClose={close} leavesBack={() => !!close && running.current > 0}>
      <PressContext value={press}>
        <Panel onClose={close} {...panel} />
      </PressContext>
    </Overlay>
  );
}

function Panel({
  onClose,
  label,
  header,
  place = 'bottom',
  height,
  scrolls = true,
  drags = true,
  backdropColor = ColorPalette.black,
  style,
  children,
}: Omit<SheetProps, 'visible' | 'level'>) {
  const { top, bottom } = useSafeAreaInsets();
  const [isAtTop, setIsAtTop] = useState(true);
  const scroller = useRef<ScrollView & View>(null);
  const scrolled = useRef(0);
  const marks = useMarksInSight(scroller, (distance) =>
    scroller.current?.scrollTo({ y: Math.max(0, scrolled.current + distance) }),
  );

  const body = scrolls ? (
    <ScrollView
      ref={scroller}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        scrolled.current = nativeEvent.contentOffset.y;
        setIsAtTop(scrolled.current <= 0);
      }}
      style={styles.body}
      contentContainerStyle={style}
    >
      <MarksContext value={marks}>{children}</MarksContext>
    </ScrollView>
  ) : (
    <View style={[styles.body, style]}>{children}</View>
  );

  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.frame, { paddingTop: top }, places[place].frame]}>
      <Appear by="fading" style={StyleSheet.absoluteFill}>
        {/* Back and the buttons in the sheet serve those who don't see what lies beside it. */}
        <PressBase
          onlySeen
          testID="backdrop"
          style={[styles.shade, { backgroundColor: backdropColor }]}
          onPress={() => !isTooEarly() && onClose?.()}
        />
      </Appear>
      <Appear
        role="dialog"
        aria-modal
        aria-label={label}
        by="rising"
        lasting={220}
        onAccessibilityEscape={onClose}
        style={[styles.body, { height }]}
      >
        <PullDown
          onPull={drags && isAtTop ? onClose : undefined}
          handle={header ?? body}
          handleStyle={!header && styles.body}
          style={[styles.panel, places[place].panel, { paddingBottom: place === 'middle' ? 0 : bottom }]}
        >
          {header && body}
        </PullDown>
      </Appear>
    </KeyboardAvoidingView>
  );
}

const radius = SpacingsRW.x8;

const places = {
  bottom: {
    frame: { justifyContent: 'flex-end' },
    panel: { borderTopLeftRadius: radius, borderTopRightRadius: radius },
  },
  middle: {
    frame: { justifyContent: 'center', paddingHorizontal: SpacingsRW.x16 },
    panel: { borderRadius: radius },
  },
} as const;

const styles = StyleSheet.create({
  shade: { flex: 1, opacity: 0.4 },
  frame: { flex: 1 },
  panel: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', backgroundColor: ColorPalette.white },
  body: { flexShrink: 1 },
});
