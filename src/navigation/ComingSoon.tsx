/*
 * Shows an animation, a notice and a back button, and adds a menu button when a drawer lies
 * somewhere above the screen. hasDrawer settles that during rendering, while leave chooses the way
 * back at the moment of the press.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import building from '@/assets/animations/building.json';
import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, SIZES } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { navigationGoBack, navigationRef, openDrawer, reset } from './ref';

/** Stands in for a screen that is still to come. One that is a sub-app's home has the way to its menu. */
export function ComingSoon() {
  const isInSubApp = hasDrawer(useNavigation());

  return (
    <View style={styles.screen}>
      <Animation source={building} size={200} />
      <Text style={styles.text}>Tính năng đang được phát triển</Text>
      <PressBase style={styles.button} onPress={leave}>
        <Text style={styles.buttonText}>Quay lại</Text>
      </PressBase>
      {isInSubApp && (
        <PressBase style={[styles.button, styles.quiet]} onPress={openDrawer}>
          <Text style={styles.buttonText}>Menu</Text>
        </PressBase>
      )}
    </View>
  );
}

/**
 * Climbs from navigator to parent until it meets a drawer or runs out of parents. A screen in a
 * stack inside a drawer gives true at the second step; one in the root stack alone ends at
 * undefined and gives false.
 */
const hasDrawer = (navigation?: NavigationProp<ParamListBase>): boolean =>
  !!navigation && (navigation.getState().type === 'drawer' || hasDrawer(navigation.getParent()));

/**
 * When there is nothing to go back to, as when this is the first route, a reset to AuthScreen
 * keeps the button from leading nowhere.
 */
function leave() {
  if (navigationRef.canGoBack()) navigationGoBack();
  else reset('AuthScreen');
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  text: { marginBottom: 8, fontSize: 16, textAlign: 'center', color: BrandColors.black },
  button: {
    alignItems: 'center',
    minWidth: 140,
    minHeight: 44,
    paddingHorizontal: 24,
    justifyContent: 'center',
    borderRadius: SIZES.radius,
    backgroundColor: ColorPalette.kavora,
  },
  quiet: { backgroundColor: ColorPalette.divider },
  buttonText: { fontSize: 16, fontWeight: '600', color: ColorPalette.black },
});
