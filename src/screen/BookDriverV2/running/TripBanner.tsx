/*
 * Draws a full-width pressable strip with the news on the left and the action and an arrow on the
 * right. It keeps no state, so the caller decides whether it is there.
 */
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = { news: string; action: string; onPress: () => void };

/** Stands above the footer of a trip until its driver has seen to it. */
export const TripBanner = ({ news, action, onPress }: Props) => (
  <PressBase style={styles.banner} onPress={onPress}>
    <Text style={[styles.text, styles.news]}>{news}</Text>
    <Text style={styles.text}>{action}</Text>
    <MaterialCommunityIcons name="arrow-right" size={18} color="white" />
  </PressBase>
);

/**
 * Since news takes the free width, long news wraps and the strip grows beyond its minimum of 44.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    marginTop: 1, // one may follow another
    paddingHorizontal: 15,
    backgroundColor: ColorPalette.badSoft,
  },
  text: { fontWeight: '600', color: 'white' },
  news: { flex: 1 },
});
