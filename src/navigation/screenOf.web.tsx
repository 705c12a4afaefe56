import { useEffect, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { ComingSoon } from './ComingSoon';
import type { everyScreen } from './everyScreen';
import { LoginScreens } from './routes/Logins';

// A browser begins with the logins. The file with everything behind them comes while the user still types.
let file: Promise<void> | undefined;
let loaded: typeof everyScreen | undefined;
const load = () =>
  (file ??= import('./everyScreen').then(
    (screens) => void (loaded = screens.everyScreen),
    (error) => {
      file = undefined; // the next one to ask tries again
      throw error;
    },
  ));
requestIdleCallback(() => load().catch(() => {}));

const opened: Partial<Record<string, ComponentType>> = {};

/** A route keeps the component that it was first opened with. */
export const screenOf = (name: string) =>
  (opened[name] ??= (LoginScreens as typeof everyScreen)[name]?.() ?? (loaded ? found(name) : later(name)));

const found = (name: string) => loaded?.[name]?.() ?? ComingSoon;

function later(name: string) {
  return function Later(props: object) {
    const [Screen, setScreen] = useState(() => loaded && found(name));
    useEffect(() => {
      if (Screen) return;
      load().then(
        () => setScreen(() => found(name)),
        // Thrown while drawing, it shows the way to start again.
        (error) =>
          setScreen(() => {
            throw error;
          }),
      );
    }, [Screen]);
    return Screen ? <Screen {...props} /> : <ActivityIndicator size="large" style={styles.waiting} />;
  };
}

const styles = StyleSheet.create({ waiting: { flex: 1 } });
