/*
 * Lays out a list of titled icons as pressable cards and hands the whole pressed tile back to the
 * caller, with whatever extra fields its type has.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { ScanText } from './ScanText';

type Props<Tile> = { tiles: readonly Tile[]; onPress: (tile: Tile) => void };

/** Two to a row. */
export function Tiles<Tile extends { title: string; icon: ComponentType }>({ tiles, onPress }: Props<Tile>) {
  // The title is also the React key, so two tiles of one list must not share it.
  return (
    <View style={styles.grid}>
      {tiles.map((tile) => (
        <Card key={tile.title} label={tile.title} style={styles.tile} onPress={() => onPress(tile)}>
          <tile.icon />
          <ScanText style={styles.title}>{tile.title}</ScanText>
        </Card>
      ))}
    </View>
  );
}

/**
 * Two tiles of 48% leave 4% between them; a last tile without a neighbour stays at the left.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 14 },
  // The pictures of a row stay level beside a title of two lines.
  tile: { width: '48%', minHeight: 104, gap: 10, alignItems: 'center', paddingTop: 22, borderRadius: 11 },
  title: { fontWeight: '500', textAlign: 'center' },
});
