import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useId, useLayoutEffect, useSyncExternalStore } from 'react';

import { holdKeys, leaveFocus } from '@/platform/focus';
import { covers, LayersContext, type Layer } from './OverlayHost';

/**
 * Shows its children above the screens while it is mounted and its own screen is in front. They see what surrounds the
 * host and their screen's navigation (so they may load), not its route. Without `onClose`, a layer that covers the screens keeps Back.
 */
export function Overlay({ level, onClose, leavesBack, onTouch, children }: Omit<Layer, 'id'>) {
  const id = useId();
  const setLayers = useContext(LayersContext);
  const isInFront = useIsInFront();

  const navigation = useContext(NavigationContext);

  useLayoutEffect(() => {
    if (isInFront && covers({ level })) return leaveFocus();
  }, [isInFront, level]);

  // What closes the window to touch closes it to keys too.
  useLayoutEffect(() => {
    if (isInFront && level === 'loading') return holdKeys(() => navigation?.isFocused() ?? true);
  }, [isInFront, level, navigation]);

  useLayoutEffect(() => {
    if (!isInFront) return;
    const layer = {
      id,
      level,
      onClose,
      leavesBack,
      onTouch,
      children: <NavigationContext value={navigation}>{children}</NavigationContext>,
    };
    setLayers((layers) =>
      layers.some((other) => other.id === id)
        ? layers.map((other) => (other.id === id ? layer : other))
        : [...layers, layer],
    );
  }, [setLayers, isInFront, id, level, onClose, leavesBack, onTouch, children, navigation]);

  useLayoutEffect(
    () => () => setLayers((layers) => layers.filter((layer) => layer.id !== id)),
    [setLayers, isInFront, id],
  );

  return null;
}

/** Whether the screen around a component is in front. Outside of every screen the answer is yes. */
export function useIsInFront() {
  const navigation = useContext(NavigationContext);

  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscriptions = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, onChange));
      return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
    },
    [navigation],
  );

  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
