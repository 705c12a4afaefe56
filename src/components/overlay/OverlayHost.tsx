import { createContext, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { tellTouch } from '@/components/buttons/meant';
import { ScannerEar } from '@/components/fields/ScannerEar';
import { Vanish } from '@/components/motion';
import { onBackInFront } from '@/platform/back';
import { keepsEar } from '@/platform/focus';

/** From back to front. */
const levels = ['sheet', 'dialog', 'loading', 'blocking', 'update', 'pledge', 'message'] as const;

export type Layer = {
  id: string;
  level: (typeof levels)[number];
  onClose?: () => void;
  /** Whether Back is for the screen beneath just now. */
  leavesBack?: () => boolean;
  /** Hears where the window is touched, whatever takes the touch. */
  onTouch?: (place: { pageX: number; pageY: number }) => void;
  children: ReactNode;
};

/** Whether a layer closes what lies beneath it to Back, to the keyboard and to screen readers. */
export const covers = ({ level }: Pick<Layer, 'level'>) => !['loading', 'message'].includes(level);

/** Closed to the keyboard and to screen readers. */
export const hidden = { 'aria-hidden': true, inert: true };

export const LayersContext = createContext<(change: (layers: Layer[]) => Layer[]) => void>(() => {});

/** Whether a code that a scanner types has to wait: something is loading, or lies above its field. */
export const CodesWaitContext = createContext(false);

/**
 * Draws everything that lies above the screens, in the app's own tree: native modal windows would hide messages and
 * one another. Back closes what is in front and reaches the screens only when nothing covers them.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [layers, setLayers] = useState<Layer[]>([]);
  const backToFront = levels.flatMap((level) => {
    const own = layers.filter((layer) => layer.level === level);
    return level === 'loading' ? own.slice(0, 1) : own;
  });
  const front = backToFront.findLastIndex(covers);
  const isCovered = front >= 0;
  const isLoading = layers.some(({ level }) => level === 'loading');
  const { onClose: close, leavesBack } = backToFront[front] ?? {};

  useEffect(
    () =>
      isCovered
        ? onBackInFront(() => {
            if (leavesBack?.()) return false;
            close?.();
          })
        : undefined,
    [isCovered, close, leavesBack],
  );

  return (
    <LayersContext value={setLayers}>
      <View
        {...keepsEar}
        style={styles.app}
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          tellTouch(nativeEvent);
          layers.forEach((layer) => layer.onTouch?.(nativeEvent));
          return false;
        }}
      >
        {/* A view of its own from the start: Android would else move all screens into it with the first sheet. */}
        <View collapsable={false} style={styles.app} {...(isCovered && hidden)}>
          <CodesWaitContext value={isLoading || isCovered}>{children}</CodesWaitContext>
        </View>
        <CodesWaitContext value={isLoading}>
          {backToFront.map((layer, index) => (
            <Vanish
              key={layer.level === 'loading' ? layer.level : layer.id}
              collapsable={false}
              style={layer.level === 'message' ? styles.top : StyleSheet.absoluteFill}
              {...(index < front && hidden)}
            >
              {layer.children}
            </Vanish>
          ))}
        </CodesWaitContext>
        <ScannerEar />
      </View>
    </LayersContext>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
});
