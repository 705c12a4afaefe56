/*
 * Wraps its content in a card with even gaps and puts a heading above it, which a missing or empty
 * title leaves out altogether.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';

/** One block of a pickup's form. */
export function TitledCard({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Card style={styles.card}>
      {!!title && (
        <Text role="heading" style={FONTS.h6}>
          {title}
        </Text>
      )}
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 8 } });
