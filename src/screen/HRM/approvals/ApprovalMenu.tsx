/*
 * Shows a form screen with one pressable tile per entry, each leading to the route that the entry
 * names. The caller supplies all titles, icons and routes.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import type { RouteName } from '@/constants/ScreenNames';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';

export type ApprovalTile = {
  title: string;
  subtitle: string;
  /**
   * The component itself, not an element, because Tile renders it and sets its size to 44.
   */
  icon: ComponentType<{ size?: number }>;
  screen: RouteName;
};

/**
 * Titles double as React keys, so they must differ within one menu.
 */
export const ApprovalMenu = ({ title, tiles }: { title: string; tiles: ApprovalTile[] }) => (
  <FormScreen title={title} background={ColorPalette.background}>
    {tiles.map((tile) => (
      <Tile key={tile.title} {...tile} />
    ))}
  </FormScreen>
);

/**
 * The icon is renamed with a capital because JSX reads a lowercase tag as a built-in element. The
 * route is opened with empty params.
 */
const Tile = ({ title, subtitle, icon: Icon, screen }: ApprovalTile) => (
  <PressBase testID="ApproveWorkingday" style={styles.tile} onPress={() => navigate(screen, {})}>
    <Icon size={44} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
    </View>
  </PressBase>
);

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    padding: 16,
    borderRadius: 11,
    backgroundColor: ColorPalette.white,
  },
  texts: { flex: 1, gap: 2 },
  title: textStyle(17, 'semibold', 600, ColorPalette.black),
  subtitle: textStyle(13, 'regular', 400, ColorPalette.secondaryText),
});
