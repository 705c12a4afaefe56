import ScanLine from 'lucide-react-native/icons/scan-line';
import { Pressable, StyleSheet, View } from 'react-native';

import { ColorPalette, SIZES } from '@/constants/tokens';
import { navigate } from '../../ref';

/** The courier's way to the scanner, raised above the bar. */
export function CustomTabBarButton() {
  return (
    <View style={styles.place}>
      <View style={styles.shadow}>
        <Pressable role="tab" aria-label="Quét" style={styles.button} onPress={() => navigate('ScanScreen')}>
          <ScanLine color={ColorPalette.black} />
        </Pressable>
      </View>
    </View>
  );
}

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
