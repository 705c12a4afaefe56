import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import {
  KeyboardAwareScrollView,
  KeyboardStickyView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Footer, Screen, type ScreenFrameProps } from './Screen';

type Props = ScreenFrameProps & { scrollRef?: Ref<KeyboardAwareScrollViewRef> };

/** A screen to fill in: the footer and the field that is edited stay above the keyboard, and a press acts at once. */
export function FormScreen({ scrollRef, footer, footerBackground, children, ...screen }: Props) {
  const { bottom } = useSafeAreaInsets();
  const belowFooter = useContext(BottomTabBarHeightContext) || bottom;
  const [footerHeight, setFooterHeight] = useState(0);

  return (
    <Screen {...screen}>
      <KeyboardAwareScrollView
        ref={scrollRef}
        tabIndex={0}
        bottomOffset={24 + (footer ? footerHeight : 0)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        {children}
      </KeyboardAwareScrollView>
      {!!footer && (
        // The keyboard covers the window, and makes it no smaller.
        <KeyboardStickyView
          offset={{ opened: belowFooter }}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <Footer background={footerBackground}>{footer}</Footer>
        </KeyboardStickyView>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10, padding: 15 },
});
