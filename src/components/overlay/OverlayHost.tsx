import { createContext, useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { tellTouch } from '@/components/buttons/meant';
import { Vanish } from '@/components/motion';
import { onBackInFront } from '@/platform/back';

/** From back to front. "codes" closes the screen to touch between codes that wait for one another. */
const levels = ['codes', 'sheet', 'dialog', 'loading', 'blocking', 'update', 'pledge', 'message'] as const;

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
export const covers = ({ level }: Pick<Layer, 'level'>) => !['codes', 'loading', 'message'].includes(level);

/** Closed to the keyboard and to screen readers. */
export const hidden = { 'aria-hidden': true, inert: true };

export const LayersContext = createContext<(change: (layers: Layer[]) => Layer[]) => void>(() => {});

/** Whether something covers the screens, at once. */
export const CoverContext = createContext({ current: false });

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
  const cover = useRef(false);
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

  useLayoutEffect(() => {
    cover.current = isCovered;
  }, [isCovered]);

  return (
    <LayersContext value={setLayers}>
      <View
        style={styles.app}
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          tellTouch(nativeEvent);
          layers.forEach((layer) => layer.onTouch?.(nativeEvent));
          return false;
        }}
      >
        {/* A view of its own from the start: Android would else move all screens into it with the first sheet. */}
        <View collapsable={false} style={styles.app} {...(isCovered && hidden)}>
          <CoverContext value={cover}>
            <CodesWaitContext value={isLoading || isCovered}>{children}</CodesWaitContext>
          </CoverContext>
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
      </View>
    </LayersContext>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
});
