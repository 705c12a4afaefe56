import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { BrandColors, ColorPalette, SIZES } from '@/constants/tokens';
import { navigationGoBack, navigationRef, reset } from './ref';

/** Stands in for a screen that is still to come. */
export function ComingSoon() {
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>Tính năng đang được phát triển</Text>
      <Pressable role="button" style={styles.button} onPress={leave}>
        <Text style={styles.buttonText}>Quay lại</Text>
      </Pressable>
    </View>
  );
}

function leave() {
  if (navigationRef.canGoBack()) navigationGoBack();
  else reset('AuthScreen');
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 24 },
  text: { fontSize: 16, textAlign: 'center', color: BrandColors.black },
  button: {
    minHeight: 44,
    paddingHorizontal: 32,
    justifyContent: 'center',
    borderRadius: SIZES.radius,
    backgroundColor: ColorPalette.kavora,
  },
  buttonText: { fontSize: 16, fontWeight: '600', color: ColorPalette.black },
});
