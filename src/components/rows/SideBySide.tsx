import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fields, tiles or buttons that share a line evenly. */
export const SideBySide = ({ children }: { children: ReactNode }) => (
  <View style={styles.columns}>
    {Children.map(children, (child) => child && <View style={styles.column}>{child}</View>)}
  </View>
);

const styles = StyleSheet.create({ columns: { flexDirection: 'row', gap: 8 }, column: { flex: 1, minWidth: 0 } });
