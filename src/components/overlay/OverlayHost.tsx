import { createContext, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Vanish } from '@/components/motion';
import { onBackInFront } from '@/platform/back';

/** From back to front. */
const levels = ['sheet', 'dialog', 'loading', 'blocking', 'update', 'pledge', 'message'] as const;

export type Layer = { id: string; level: (typeof levels)[number]; onClose?: () => void; children: ReactNode };

/** These take the place of what lies beneath: it is closed to Back, to the keyboard and to screen readers. */
export const covers = ({ level }: Pick<Layer, 'level'>) => level !== 'loading' && level !== 'message';

/** Closed to the keyboard and to screen readers. */
export const hidden = { 'aria-hidden': true, inert: true };

export const LayersContext = createContext<(change: (layers: Layer[]) => Layer[]) => void>(() => {});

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
  const close = backToFront[front]?.onClose;

  useEffect(() => (isCovered ? onBackInFront(() => close?.()) : undefined), [isCovered, close]);

  return (
    <LayersContext value={setLayers}>
      <View style={styles.app}>
        {/* A view of its own from the start: Android would else move all screens into it with the first sheet. */}
        <View collapsable={false} style={styles.app} {...(isCovered && hidden)}>
          {children}
        </View>
        {backToFront.map((layer, index) => (
          <Vanish
            key={layer.level === 'loading' ? layer.level : layer.id}
            style={layer.level === 'message' ? styles.top : StyleSheet.absoluteFill}
            {...(index < front && hidden)}
          >
            {layer.children}
          </Vanish>
        ))}
      </View>
    </LayersContext>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
});
