/*
 * Draws the raised scan button of the courier's tab bar and opens `ScanScreen` when pressed. It
 * calls the imported `navigate`, so it needs no navigation prop.
 */
import ScanLine from 'lucide-react-native/icons/scan-line';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { ColorPalette, SIZES } from '@/constants/tokens';
import { navigate } from '../../ref';

/** The courier's way to the scanner, raised above the bar. */
export function CustomTabBarButton() {
  // The icon has no text, so the role and the label are what a screen reader can announce.
  return (
    <View style={styles.place}>
      <View style={styles.shadow}>
        <PressBase role="tab" label="Quét" style={styles.button} onPress={() => navigate('ScanScreen')}>
          <ScanLine color={ColorPalette.black} />
        </PressBase>
      </View>
    </View>
  );
}

/**
 * `top: -12` lifts the button 12 units above its laid-out place without changing the room it takes
 * in the bar. With a zero offset the shadow spreads evenly to all sides.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  shadow: {
    top: -12,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.15,
    shadowRadius: 10,
    borderRadius: SIZES.radius,
  },
  button: {
    width: 50,
    height: 50,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.kavora,
  },
});
