import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type TimelineEntry = {
  /** Stands in a column of its own, before the marks. */
  time?: string;
  colour?: string;
  icon?: ReactNode;
  /** The colour of the line down to the next entry. */
  lineColour?: string;
  content: ReactNode;
};

type Props = { entries: TimelineEntry[]; markSize?: number };

/** What happened to a record, or what is still to come, from top to bottom. */
export function Timeline({ entries, markSize = 12 }: Props) {
  const hasTimes = entries.some((entry) => entry.time);
  const mark = { width: markSize, height: markSize, borderRadius: markSize / 2 };

  return entries.map(({ time, colour = ColorPalette.primary, icon, lineColour = colour, content }, index) => (
    <View key={index} style={styles.entry}>
      {hasTimes && <Text style={styles.time}>{time}</Text>}
      <View style={styles.marks}>
        <View style={[styles.mark, mark, { backgroundColor: colour }]}>{icon}</View>
        {index < entries.length - 1 && <View style={[styles.line, { backgroundColor: lineColour }]} />}
      </View>
      <View style={styles.content}>{content}</View>
    </View>
  ));
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row' },
  time: {
    alignSelf: 'flex-start',
    width: 76,
    marginRight: 8,
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderRadius: 13,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 12,
    lineHeight: 16,
    color: '#FBE2A0',
    backgroundColor: ColorPalette.Neutral_2_1,
  },
  marks: { alignItems: 'center', paddingTop: 3 },
  mark: { alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, width: 2, marginTop: 3 },
  content: { flex: 1, paddingLeft: 10, paddingBottom: 16 },
});
