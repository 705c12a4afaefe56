import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import loading from '@/assets/animations/loading.json';
import parcel from '@/assets/animations/parcel.json';
import truck from '@/assets/animations/truck.json';
import { tellChange } from '@/components/buttons/meant';
import { Appear } from '@/components/motion';
import { Picture } from '@/components/Picture';
import { Text } from '@/components/text';
import { ColorPalette, responsiveWidth } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { useDarkTheme } from '@/store';
import { Overlay } from './Overlay';

type Props = {
  isLoading: boolean;
  isPackage?: boolean;
  isOther?: boolean;
  /** A line under the logo. */
  textcustom?: string;
  /** What is being waited for, read aloud. */
  text?: string;
};

/**
 * Closes the window to touch and keys while something runs; Back still leaves the screen. However many are on at the same time,
 * one shows, until the last of them has ended.
 */
export function LoadingOverlay({ isLoading, ...card }: Props) {
  return isLoading ? (
    <Overlay level="loading">
      <Card {...card} />
    </Overlay>
  ) : null;
}

function Card({ isPackage, isOther, textcustom, text = 'Đang tải' }: Omit<Props, 'isLoading'>) {
  const isDark = useDarkTheme();
  useEffect(() => tellChange, []); // what it has covered comes into sight when it goes
  const [source, size] = isOther ? [truck, 200] : isPackage ? [parcel, 150] : [loading, 100];

  return (
    <Appear
      by="fading"
      after={100} // a short wait does not flash
      accessible
      role="progressbar"
      aria-live="polite"
      aria-label={textcustom || text}
      style={styles.window}
    >
      <View style={styles.veil} />
      <View style={[styles.card, isDark && styles.darkCard]}>
        <Animation source={source} size={responsiveWidth(size)} />
        <Picture name="loadinglogoqov" style={styles.logo} />
        {!!textcustom && <Text style={[styles.text, isDark && styles.darkText]}>{textcustom}</Text>}
      </View>
    </Appear>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 100 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: ColorPalette.backDrop, opacity: 0.5 },
  card: {
    alignItems: 'center',
    maxWidth: '80%',
    padding: 15,
    borderRadius: 10,
    backgroundColor: ColorPalette.white,
  },
  darkCard: { backgroundColor: ColorPalette.black },
  logo: { width: 141, height: 30 },
  text: { marginTop: 6, fontSize: 13, fontWeight: '600', textAlign: 'center', color: ColorPalette.black },
  darkText: { color: ColorPalette.white },
});
