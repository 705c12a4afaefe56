import { useEffect, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { ComingSoon } from './ComingSoon';
import { hasArrived, later } from './later';
import { LoginScreens } from './routes/Logins';

const opened: Partial<Record<string, ComponentType>> = {};

/** A route keeps the component that it was first opened with. The logins are there from the start. */
export const screenOf = (name: string) =>
  (opened[name] ??=
    (LoginScreens as Partial<Record<string, () => ComponentType>>)[name]?.() ?? found(name) ?? awaited(name));

function found(name: string) {
  const all = hasArrived()?.everyScreen;
  return all && (all[name]?.() ?? ComingSoon);
}

function awaited(name: string) {
  return function Awaited(props: object) {
    const [Screen, setScreen] = useState(() => found(name));
    useEffect(() => {
      if (Screen) return;
      later().then(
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
