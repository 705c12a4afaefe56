import { Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { hidden } from '@/components/overlay/OverlayHost';

const forever = { then() {} };

type Props = { isPaused: boolean; children: ReactNode };

function Drawn({ isPaused, children }: Props) {
  if (isPaused) throw forever; // React waits for it, and leaves everything below as it is
  return children;
}

/**
 * Keeps what its children hold, such as a form that is being filled in, but neither shows them nor draws them anew: they
 * hear of no change until they go on.
 */
export function Paused({ isPaused, children }: Props) {
  return (
    <View style={[styles.whole, isPaused && styles.gone]} {...(isPaused && hidden)}>
      <Suspense>
        <Drawn isPaused={isPaused}>{children}</Drawn>
      </Suspense>
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 }, gone: { display: 'none' } });
