import { useEffect, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { later, useLater } from '@/app/later';
import { LoginIndex } from '@/screen/Login/LoginIndex';

const opened: Partial<Record<string, ComponentType>> = { AuthScreen: LoginIndex };

/** A browser begins with the couriers' login. The file with every other screen comes while the user still types. */
export const screenOf = (name: string) => (opened[name] ??= awaited(name));

function awaited(name: string) {
  return function Awaited(props: object) {
    const Screen = useLater()?.screenOf(name);
    const [, setState] = useState();

    useEffect(() => {
      // Thrown while drawing, it shows the way to start again.
      later().catch((error) =>
        setState(() => {
          throw error;
        }),
      );
    }, []);

    return Screen ? <Screen {...props} /> : <ActivityIndicator size="large" style={styles.waiting} />;
  };
}

const styles = StyleSheet.create({ waiting: { flex: 1 } });
