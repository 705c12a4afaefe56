/*
 * Draws an avatar and beside it the name, the role and an optional chip. Avatar and texts share
 * onPress, while the chip lies outside both pressable areas, so that it can answer a press on its
 * own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { ExpressAvatarIcon } from '@/components/icons/ExpressAvatarIcon';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

/**
 * Everything may be missing: with neither name nor role the pressable text is left out, and the
 * avatar still takes the press.
 */
export type PeopleInfoProps = {
  userName?: string;
  /** Stands in a chip below the name. */
  userRole?: string;
  /** Below the name, and pressed on its own: a choice of roles. */
  chip?: ReactNode;
  /** In the colours of the express brand. */
  isExpress?: boolean;
};

/** Who is logged in. */
export function PeopleInfo({
  userName,
  userRole,
  chip,
  isExpress,
  onPress,
}: PeopleInfoProps & { onPress: () => void }) {
  const Avatar = isExpress ? ExpressAvatarIcon : AvatarIcon;
  // Turns only the name white; the role keeps its black, as it stands on a background of its own.
  const isDark = useDarkTheme();

  return (
    <View style={styles.row}>
      <IconPress label="Menu" onPress={onPress}>
        <Avatar width={40} height={40} viewBox="0 0 56 56" />
      </IconPress>
      <View style={styles.texts}>
        {!!(userName || userRole) && (
          <PressBase style={[styles.person, !chip && styles.tall]} onPress={onPress}>
            {!!userName && (
              <Text numberOfLines={1} style={[styles.name, isDark && styles.onDark]}>
                {userName}
              </Text>
            )}
            {!!userRole && (
              <Text numberOfLines={1} style={styles.role}>
                {userRole}
              </Text>
            )}
          </PressBase>
        )}
        {chip}
      </View>
    </View>
  );
}

/**
 * The height of 44 in `tall` is for texts without a chip, where a lone name would be a low target;
 * with a chip below, they take only the height they need.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 8, paddingVertical: 6 },
  texts: { flex: 1 },
  person: { justifyContent: 'center', gap: 2 },
  tall: { minHeight: 44 },
  name: textStyle(15, 'semibold', 600, ColorPalette.black),
  onDark: { color: ColorPalette.white },
  role: {
    ...textStyle(13, 'regular', 400, ColorPalette.black),
    alignSelf: 'flex-start',
    maxWidth: '100%',
    overflow: 'hidden',
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: ColorPalette.Primary_Color_2_3,
  },
});
