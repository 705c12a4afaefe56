import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { ColorPalette } from '@/constants/tokens';
import { CardHead } from './CardHead';

type Props = { title?: string; right?: ReactNode; children?: ReactNode };

/** A card of a form or a detail, under its heading. */
export const Section = ({ title, right, children }: Props) => (
  <Card style={styles.section}>
    <CardHead title={title}>{right}</CardHead>
    {children}
  </Card>
);

/** One of several stops or trips in a section. */
export const Block = ({ tint, children }: { tint?: string; children: ReactNode }) => (
  <View style={[styles.block, { backgroundColor: tint }]}>{children}</View>
);

/** Its parts are as wide as they like. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

export const half = { flex: 1 };

const styles = StyleSheet.create({
  section: { gap: 10 },
  block: { gap: 6, padding: 10, borderWidth: 1, borderRadius: 8, borderColor: ColorPalette.borderDCE0E4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
