/*
 * Draws the frame of one stop: a head row with caption, address help and state badge, then the
 * name, then whatever the caller nests inside. It keeps no state and knows nothing of trips, so
 * the live trip and the sample preview can both use it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Popover } from '@/components/overlay/Popover';
import { Card } from '@/components/rows/Card';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navy } from '../shared/ActionButton';
import { STATION_STATES } from '../shared/stops';

type Props = {
  name?: string;
  /** Why it is there, when it was not planned. */
  remark?: string;
  /**
   * Undefined and the empty string both leave out the help icon. The double negation matters,
   * since React Native fails on a bare empty string rendered directly inside a View.
   */
  address?: string;
  /**
   * Key into STATION_STATES, which supplies the badge.
   */
  state: number;
  children: ReactNode;
};

export function StopCard({ name, remark, address, state, children }: Props) {
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <MaterialCommunityIcons name="map-marker-outline" size={24} color={navy} />
        <Text style={styles.caption}>{remark ? `Trạm dừng (${remark})` : 'Trạm dừng'}</Text>
        {!!address && (
          <View>
            <Popover
              label="Xem địa chỉ"
              anchor={<MaterialCommunityIcons name="help-circle-outline" size={20} color={navy} />}
              anchorStyle={styles.help}
              style={styles.bubble}
            >
              <Text>{address}</Text>
            </Popover>
          </View>
        )}
        <View>
          <StatusBadge statuses={STATION_STATES} code={state} />
        </View>
      </View>
      <Text style={styles.name}>{name}</Text>
      {children}
    </Card>
  );
}

/**
 * The help icon has a touch area of 44 by 44, but its margins of -8 take 16 off, so it adds only
 * 28 to the height of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  caption: { ...textStyle(13, 'regular', 400, ColorPalette.secondaryText), flex: 1 },
  name: textStyle(15, 'semibold', 600, ColorPalette.black),
  help: { width: 44, height: 44, marginVertical: -8, alignItems: 'center', justifyContent: 'center' },
  bubble: { width: 250, padding: 10 },
});
