/*
 * Draws a fixed page with an animation, a short message, a button that goes back, and a footer
 * with two localized words and the app version. It loads nothing and keeps no state.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import building from '@/assets/animations/building.json';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Text } from '@/components/text';
import { VERSION } from '@/constants/settings';
import { ColorPalette } from '@/constants/tokens';
import { navigationGoBack } from '@/navigation/ref';
import { Animation } from '@/platform/lottie';
import { localize } from '@/utils/localize';

/** Stands in for what transport cannot do yet. */
export default function InComingDriverV2() {
  // The page pads its own top: an inset of 44 makes the content begin at 64.
  const { top } = useSafeAreaInsets();

  return (
    <ScrollView style={styles.screen} contentContainerStyle={[styles.page, { paddingTop: top + 20 }]}>
      <Animation source={building} size={200} />
      <Text style={styles.text}>{'Tính năng đang được xây dựng.\n Vui lòng quay lại sau'}</Text>
      <PrimaryButton title="Về trang trước" style={styles.button} textStyle={styles.text} onPress={navigationGoBack} />
      <Text style={styles.foot}>{`${localize('lienhe')} | ${localize('huongdan')}\nVersion: ${VERSION}`}</Text>
    </ScrollView>
  );
}

/**
 * `flexGrow` stretches a short page to the full height, which gives the automatic top margin of
 * the footer room to push it to the bottom. When the content is taller, the page scrolls instead.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: ColorPalette.white },
  page: { flexGrow: 1, alignItems: 'center', paddingBottom: 40 },
  text: { fontSize: 16, textAlign: 'center', color: ColorPalette.black },
  button: { backgroundColor: ColorPalette.kavora },
  foot: { marginTop: 'auto', paddingTop: 20, textAlign: 'center', color: ColorPalette.secondaryText },
});
