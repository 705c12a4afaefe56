import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';

import { Appear } from '@/components/motion';
import { ColorPalette } from '@/constants/tokens';
import { Overlay } from './Overlay';

type Props = { visible: boolean; onClose: () => void; label: string; children: ReactNode };

/** Up to the edges of the screen: a camera, a photo, a search. A button in it, or Back, closes it. */
export function FullScreen({ visible, onClose, label, children }: Props) {
  if (!visible) return null;
  return (
    <Overlay level="dialog" onClose={onClose}>
      <Appear
        role="dialog"
        aria-modal
        aria-label={label}
        by="rising"
        lasting={220}
        onAccessibilityEscape={onClose}
        style={styles.box}
      >
        <StatusBar barStyle="light-content" />
        {children}
      </Appear>
    </Overlay>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, backgroundColor: ColorPalette.black } });
