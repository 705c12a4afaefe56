/*
 * Lays out a page with an optional header and picture above a white card that holds the heading,
 * fields, button, links and foot. It keeps no state of the form: the fields, the press handler and
 * the busy flag come from the caller, and the props that are not about the look are gathered in
 * `form`. `LoginScreen` spreads its whole login into it, while `PasswordScreen` passes its own
 * header and button text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Appear } from '@/components/motion';
import { Text } from '@/components/text';
import { VERSION } from '@/constants/settings';
import { BrandColors, ColorPalette } from '@/constants/tokens';

export type Look = {
  /**
   * Called with the `onBack` of the page. Without a header, an empty view as high as the top inset
   * keeps the content clear of the status bar.
   */
  header?: (onBack?: () => void) => ReactNode;
  /** Stands on the colour of the brand, above the form. */
  picture?: ReactNode;
  heading?: string;
  button: string;
  /** At the foot: where to find help, and the version. */
  help?: string;
  hasVersion?: boolean;
  /** The card comes up first, then the form appears in it. It can be used at once. */
  arrives?: boolean;
};

type Props = Look & {
  onBack?: () => void;
  /** The fields. */
  children: ReactNode;
  /** Stands above the button. */
  choice?: ReactNode;
  onPress: () => void;
  isBusy: boolean;
  /** Stand below the button. */
  links?: ReactNode;
};

/**
 * The fields wait 1200, past the card's 1000, and the rest follows at 1500. Whoever lengthens the
 * card's time has to move the other two along.
 */
const arrival = {
  card: { by: 'rising', lasting: 1000 },
  fields: { by: 'fading', after: 1200 },
  rest: { by: 'fading', after: 1500 },
} as const;

/** What the logins and their password screens look like. */
export function LoginPage({ header, picture, heading, button, help, hasVersion, arrives, ...form }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // Spreading an undefined entry adds no props, so a page without `arrives` hands `Appear` no
  // timing at all.
  const entering: Partial<typeof arrival> = arrives ? arrival : {};

  return (
    <View style={styles.page}>
      {header ? header(form.onBack) : <View style={{ height: top }} />}
      <KeyboardAwareScrollView
        bottomOffset={180} // the button stays in sight, too
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {picture && <View style={styles.picture}>{picture}</View>}
        <Appear {...entering.card} style={[styles.card, !picture && styles.whole, { paddingBottom: bottom + 20 }]}>
          {heading && (
            <Text role="heading" style={styles.heading}>
              {heading}
            </Text>
          )}
          <Appear {...entering.fields}>{form.children}</Appear>
          <Appear {...entering.rest}>
            {form.choice}
            <PrimaryButton
              testID="LoginButton"
              title={button}
              isLoading={form.isBusy}
              onPress={form.onPress}
              style={styles.button}
              textStyle={styles.buttonText}
            />
          </Appear>
          {form.links}
          <View style={styles.foot}>
            {help && <Text style={styles.help}>{help}</Text>}
            {hasVersion && <Text style={styles.version}>Version: {VERSION}</Text>}
          </View>
        </Appear>
      </KeyboardAwareScrollView>
    </View>
  );
}

/**
 * The picture takes the spare height and pushes the card down. Without a picture the card gets
 * `whole` and grows itself, and then its foot moves to the lower edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorPalette.Primary_Color_2_3 },
  content: { flexGrow: 1 },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 18 },
  card: {
    padding: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: ColorPalette.trueWhite,
  },
  whole: { flexGrow: 1 },
  heading: { fontSize: 24, fontWeight: '500', color: BrandColors.black },
  button: { width: '100%', minHeight: 56, backgroundColor: ColorPalette.kavora },
  buttonText: { color: BrandColors.black },
  foot: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', minHeight: 64, gap: 4 },
  help: { fontSize: 13, color: ColorPalette.blackText },
  version: { fontSize: 12, color: ColorPalette.secondaryText },
});
