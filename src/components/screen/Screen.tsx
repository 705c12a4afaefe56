/*
 * Frames a screen from top to bottom: header, body, optional footer, and an overlay while `busy`.
 * It takes its colour from the theme and its bottom padding from the safe area. When `onBack` is
 * given, the header's button and the Back key both call it, and the swipe back is switched off as
 * long as it is there.
 */
import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';
import { useContext, useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BackButton } from '@/components/headers/BackButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useBackKey } from '@/components/headers/useBackKey';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ColorPalette } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

export type ScreenFrameProps = {
  /**
   * Reaches the usual header only, as does `right`; a `header` of the caller's own shows neither.
   */
  title?: string;
  /** What stands at the right end of the header. */
  right?: ReactNode;
  /** What going back does instead, with the button and with the Back key. */
  onBack?: () => void;
  /** Replaces the usual header. */
  header?: ReactNode;
  /** Actions that stay at the foot of the screen. */
  footer?: ReactNode;
  footerBackground?: string;
  /**
   * For the light theme only: the dark theme puts its own colour in its place, though not in place
   * of `footerBackground`.
   */
  background?: string;
  /** Closes the screen to touch while a request runs. */
  busy?: boolean;
  children?: ReactNode;
};

export function Screen({
  title,
  right,
  onBack,
  header,
  footer,
  footerBackground,
  background = ColorPalette.white,
  busy = false,
  children,
}: ScreenFrameProps) {
  const isDark = useDarkTheme();
  const { bottom } = useSafeAreaInsets();
  // The context has no value outside a tab navigator. Above a tab bar the inset is left out, since
  // the bar already fills the bottom edge and the space would count twice.
  const isAboveTabs = !!useContext(BottomTabBarHeightContext);

  // Only an undefined `header` brings the usual one, so null gives a screen without a header. The
  // overlay comes last and therefore lies over everything before it.
  return (
    <View
      style={[
        styles.screen,
        { backgroundColor: isDark ? ColorPalette.darkmode : background, paddingBottom: isAboveTabs ? 0 : bottom },
      ]}
    >
      {header === undefined ? (
        <HeaderFilterDriver title={title} left={<BackButton onPress={onBack} />} right={right} />
      ) : (
        header
      )}
      {onBack && <BackKey onPress={onBack} />}
      <View style={styles.body}>{children}</View>
      {footer && <Footer background={footerBackground}>{footer}</Footer>}
      <LoadingOverlay isLoading={busy} />
    </View>
  );
}

/**
 * Exported because `FormScreen` draws it inside its own sticky view instead of handing a footer to
 * `Screen`.
 */
export const Footer = ({ background = ColorPalette.white, children }: { background?: string; children: ReactNode }) => (
  <View style={[styles.footer, { backgroundColor: background }]}>{children}</View>
);

/**
 * A component that draws nothing, because hooks cannot be called conditionally: mounting it only
 * with `onBack` switches the key handler and the gesture lock on and off together.
 */
function BackKey({ onPress }: { onPress: () => void }) {
  const navigation = useNavigation();
  useBackKey(onPress);

  // An iPhone's swipe would leave without asking.
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
    // Runs on unmounting, so the swipe works again if `onBack` is taken away while the screen
    // stays open.
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation]);

  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: { flex: 1 },
  footer: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 15,
    paddingVertical: 5,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ColorPalette.borderNew,
  },
});
