/*
 * Makes a menu tile that opens a screen: it picks the colours for the theme, leaves the drawing to
 * `TileBase`, and navigates to `screen` with `params` on a press.
 */
import type { ReactNode } from 'react';

import type { RouteName } from '@/constants/ScreenNames';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useDarkTheme } from '@/store';
import { TileBase } from './TileBase';

type Props = { screen: RouteName; params?: object; title: string; url: ReactNode; bg?: string };

/** A feature that everybody may use. */
export function MenuTile({ screen, params, title, url, bg }: Props) {
  const dark = useDarkTheme();

  // The dark theme ignores `bg`. An undefined colour lets `TileBase` use its own, white behind a
  // black title.
  return (
    <TileBase
      title={title}
      picture={url}
      background={dark ? ColorPalette.subbgdark : bg}
      titleColour={dark ? ColorPalette.white : undefined}
      onPress={() => navigate(screen, params)}
    />
  );
}
