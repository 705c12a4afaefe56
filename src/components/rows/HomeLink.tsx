import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { trackingEventAll } from '@/platform/analytics';
import { useDarkTheme } from '@/store';

type Props = {
  title: string;
  icon: ReactNode;
  /** The name under which presses are counted. */
  event: string;
  onPress: () => void;
};

/** "Xem chi tiết ›" at the end of a heading. Presses are counted, as those of the tiles are. */
export function HomeLink({ title, icon, event, onPress }: Props) {
  const isDark = useDarkTheme();

  function open() {
    trackingEventAll({ name: event });
    onPress();
  }

  return (
    <PressBase style={styles.link} onPress={open}>
      <Text numberOfLines={1} style={[styles.text, isDark && styles.darkText]}>
        {title}
      </Text>
      {icon}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 6 },
  text: { ...FONTS.font, color: ColorPalette.blueText },
  darkText: { color: ColorPalette.Accent_5_2 },
});
