import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';

import { Overlay } from '@/components/overlay/Overlay';
import { ColorPalette } from '@/constants/tokens';

type Props = { visible: boolean; onClose: () => void; label: string; children: ReactNode };

/** The box of a camera or a photo, up to the edges of the screen. A button in it, or Back, closes it. */
export function FullScreen({ visible, onClose, label, children }: Props) {
  if (!visible) return null;
  return (
    <Overlay level="dialog" onClose={onClose}>
      <Animated.View
        role="dialog"
        aria-modal
        aria-label={label}
        entering={SlideInDown.duration(220)}
        onAccessibilityEscape={onClose}
        style={styles.box}
      >
        {children}
      </Animated.View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, backgroundColor: ColorPalette.black } });
