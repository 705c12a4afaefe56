/*
 * Draws a track with a bar as wide as the share of `done` in `total`, and gives the same whole
 * percent to screen readers.
 */
import { StyleSheet, View } from 'react-native';

import { ColorPalette } from '@/constants/tokens';

type Props = { done: number; total: number; label: string; colour?: string };

/** How much of something is done, filled from the left. */
export function ProgressBar({ done, total, label, colour = ColorPalette.primary }: Props) {
  // A total of 0 or less gives 0 instead of a division by zero. 1 of 3 gives 33, and 5 of 4 is
  // held at 100 so that the bar stays within its track.
  const percent = total > 0 ? Math.min(Math.max(Math.round((done / total) * 100), 0), 100) : 0;
  return (
    <View accessible role="progressbar" aria-label={label} aria-valuenow={percent} style={styles.track}>
      <View style={[styles.bar, { width: `${percent}%`, backgroundColor: colour }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { alignSelf: 'stretch', height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: ColorPalette.gray },
  bar: { height: '100%', borderRadius: 5 },
});
