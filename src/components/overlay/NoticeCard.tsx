/*
 * Draws a centred card with a Lottie animation, an optional heading, a text and one full-width
 * button for each action. It keeps no state of its own: the caller supplies the words, the button
 * colours and the running flags, and a press goes straight to that action's `onPress`. The dark
 * theme changes only the card's background and the colour of its two texts, so the button colours
 * have to be readable on both black and white.
 */
import { StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Text } from '@/components/text';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { useDarkTheme } from '@/store';

type Props = {
  animation: object;
  title?: string;
  text: string;
  /** What may be done about it, the better way first. */
  actions: { title: string; color: string; textColor?: string; isRunning?: boolean; onPress: () => void }[];
};

/** Says what keeps the user from going on. */
export function NoticeCard({ animation, title, text, actions }: Props) {
  const isDark = useDarkTheme();
  const color = isDark ? ColorPalette.white : ColorPalette.black;

  // The titles serve as keys for the buttons, so two actions on one card need different titles. An
  // action without `textColor` gets true white.
  return (
    <View style={[styles.card, isDark && styles.dark]}>
      <Animation source={animation} size={120} />
      {title && (
        <Text role="heading" style={[styles.title, { color }]}>
          {title}
        </Text>
      )}
      <Text style={[styles.text, { color }]}>{text}</Text>
      {actions.map((action) => (
        <PrimaryButton
          key={action.title}
          title={action.title}
          isLoading={action.isRunning}
          onPress={action.onPress}
          style={[styles.button, { backgroundColor: action.color }]}
          textStyle={{ color: action.textColor ?? ColorPalette.trueWhite }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: 20,
    gap: 12,
    borderRadius: SpacingsRW.x8,
    backgroundColor: ColorPalette.white,
  },
  dark: { backgroundColor: ColorPalette.black },
  title: { fontSize: 18, fontWeight: '700' },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center' },
  button: { width: '100%', marginTop: 0 },
});
