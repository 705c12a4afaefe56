import { StyleSheet, View } from 'react-native';

import type { BillLocation } from '@/api/courier/bills';
import { Timeline } from '@/components/rows/Timeline';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = { places?: BillLocation[] | null };

/** The way of a bill, from the last place back to the first. */
export function Journey({ places }: Props) {
  const stops = [...(places ?? [])].reverse();

  return (
    <View style={styles.journey}>
      <Timeline
        markSize={18}
        entries={stops.map(({ LocTime, District = '', City = '', Operation }) => ({
          icon: <View style={styles.ring} />,
          content: (
            <View style={styles.stop}>
              <Text style={styles.time}>{LocTime}</Text>
              <Text style={styles.place}>{`${District} - ${City}`}</Text>
              <Text>{Operation}</Text>
            </View>
          ),
        }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  journey: { paddingLeft: 11 },
  ring: { width: 12, height: 12, borderWidth: 2, borderRadius: 6, borderColor: ColorPalette.white },
  stop: { gap: 2, minHeight: 80 },
  time: { color: ColorPalette.secondaryText },
  place: { fontSize: 16, fontWeight: '700', color: ColorPalette.black },
});
